import {chooseOption} from './chooseOption';
import {
  getConstructedMotivationalScreen,
  getConstructedSurveyOptions,
  SCREEN,
} from './surveyContent';

const optionsOf = (screen: SCREEN) => getConstructedSurveyOptions({})[screen] ?? [];
const tap = (screen: SCREEN, ...ids: string[]) =>
  ids.reduce<string[]>((selected, id) => chooseOption(screen, optionsOf(screen), selected, id), []);

const SINGLE_SKILLS = [
  'vocabulary',
  'speaking',
  'writing',
  'listening',
  'grammar',
  'pronunciation',
];

test.each([
  ['another answer takes the place of the first', SCREEN.ZERO, ['beginner', 'expert'], ['expert']],
  ['a second tap takes an answer back', SCREEN.TWO, ['5_min', '5_min'], []],
  ['some questions take several answers', SCREEN.FIVE, ['Ads', 'TikTok', 'Ads'], ['TikTok']],
  ['all skills select every one', SCREEN.SEVEN, ['all_skills'], ['all_skills', ...SINGLE_SKILLS]],
  [
    'without one of them it is no longer all',
    SCREEN.SEVEN,
    ['all_skills', 'vocabulary'],
    SINGLE_SKILLS.slice(1),
  ],
  [
    'the last single one makes it all',
    SCREEN.SEVEN,
    SINGLE_SKILLS,
    [...SINGLE_SKILLS, 'all_skills'],
  ],
])('%s', (_, screen, taps, selected) => {
  expect(tap(screen, ...taps)).toEqual(selected);
});

test('an unknown level leaves the mascot without words', () => {
  const labels = {txt_motivation_expert_level: 'Inspiring!'};
  const said = (index: number) =>
    getConstructedMotivationalScreen(index, labels)[SCREEN.ZERO]?.text;
  expect([said(2), said(-1)]).toEqual(['Inspiring!', undefined]);
});
