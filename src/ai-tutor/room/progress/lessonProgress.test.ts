import {getAITutorLessonProgress} from './lessonProgress';

const started = {
  isEnabled: true,
  hasStarted: true,
  offeredAt: null,
  offerClosedAt: null,
  phase: 'idle',
  isConversationEnded: false,
} as const;
const closed = {offeredAt: 1, offerClosedAt: 2} as const;

test.each([
  ['before the first words', {hasStarted: false}, 0],
  ['in conversation', {}, 10],
  ['with an offer', {offeredAt: 1, phase: 'offered'}, 50],
  ['in the practice', {...closed, phase: 'running'}, 50],
  ['after it', {...closed, phase: 'idle'}, 90],
  ['at the end', {isConversationEnded: true}, 100],
  ['without practices', {isEnabled: false, isConversationEnded: true}, 0],
] as const)('%s: %#', (_, change, expected) => {
  expect(getAITutorLessonProgress({...started, ...change})).toBe(expected);
});
