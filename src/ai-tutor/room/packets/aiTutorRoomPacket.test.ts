/*
 * Checks which packets the two readers let through, and which of the dropped ones are reported as
 * errors. Payloads are encoded as JSON bytes first, so decoding, parsing and the schemas are
 * tested together.
 */
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {parseAITutorRoomPacket, parseTeachPacket} from './aiTutorRoomPacket';

jest.mock('@/ai-tutor/reporting/reportAITutorError', () => ({reportAITutorError: jest.fn()}));

const bytes = (text: string) => new TextEncoder().encode(text);
const phrase = {th: 'สวัสดี', ro: 'sawatdee', en: 'hello'};
const offer = {
  type: 'practice_offered',
  lesson_id: 'th-u01',
  scene_id: 'cafe',
  title: 'At the café',
  place: 'A café',
  goal: 'Order a drink',
  steps: ['Greet', 'Order', 'Pay'],
  phrases: [phrase, phrase, phrase],
};

beforeEach(() => jest.clearAllMocks());

test('a packet keeps only the fields that are known', () => {
  // The schema doesn't know price, so it is stripped and doesn't make the packet fail.
  const payload = bytes(JSON.stringify({...offer, price: 3}));
  expect(parseAITutorRoomPacket(payload, 'th-u01')).toEqual(offer);
});

// The last column is the context of the expected report, or undefined for a silent drop. Only a
// known type with wrong fields is reported: a valid offer of another lesson and an unknown type
// are no errors.
test.each([
  ['another lesson', {...offer, lesson_id: 'th-u02'}, undefined],
  ['two steps only', {...offer, steps: ['Greet', 'Order']}, 'practicePacket'],
  ['a fourth step', {type: 'practice_step_done', step: 3}, 'practicePacket'],
  ['half a step', {type: 'practice_ended', outcome: 'stopped', steps_done: 1.5}, 'practicePacket'],
  ['a packet for somebody else', {type: 'visemes'}, undefined],
  ['no record', 7, undefined],
])('%s is dropped', (_, packet, context) => {
  expect(parseAITutorRoomPacket(bytes(JSON.stringify(packet)), 'th-u01')).toBeUndefined();
  // The second argument of the reporter is the context; an empty list means that nothing was
  // reported.
  expect(jest.mocked(reportAITutorError).mock.calls.map(call => call[1])).toEqual(
    context ? [context] : [],
  );
});

test('only the reader of the room reports what is no JSON', () => {
  // A lone brace makes JSON.parse throw, which teach packets swallow.
  expect(parseTeachPacket(bytes('{'))).toBeUndefined();
  expect(reportAITutorError).not.toHaveBeenCalled();
  expect(parseAITutorRoomPacket(bytes('{'), 'th-u01')).toBeUndefined();
  expect(reportAITutorError).toHaveBeenCalledWith(expect.any(Error), 'roomDataMessage', {
    lessonId: 'th-u01',
  });
});

test('a line to say needs its words', () => {
  const line = {type: 'expected_line', th: 'สวัสดี', ro: 'sawatdee'};
  expect(parseTeachPacket(bytes(JSON.stringify(line)))).toEqual(line);
  // The empty string breaks the minimum length of 1.
  expect(parseTeachPacket(bytes(JSON.stringify({...line, th: ''})))).toBeUndefined();
});
