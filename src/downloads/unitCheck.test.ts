import type {DownloadParams} from '@/navigation/routeParams';
import {readDownloadParams} from './downloadParams';
import {checkUnits, type UnitCheckState} from './unitCheck';

const LEARNER: UnitCheckState = {
  downloadedUnits: ['01'],
  downloadedCourses: [],
  nativeLanguage: 'en',
  targetLanguage: 'th',
  isUserLoggedIn: true,
  isBusy: false,
  isStartFirstLesson: false,
  recommended: true,
};

/** "games/games" or "review-root/…" with the parameters that tell the cases apart, or what is fetched. */
function decide(params: DownloadParams, state: Partial<UnitCheckState> = {}) {
  const step = checkUnits(readDownloadParams(params), {...LEARNER, ...state});
  if (step?.type === 'download') return `download ${[...step.units, ...step.courseUnits].join()}`;
  if (step?.type !== 'open') return step?.type;
  const {name, params: target} = step.next;
  const {screen, params: nested} = target as {screen?: string; params?: {gameType?: string}};
  return [name, screen, nested?.gameType].filter(Boolean).join('/');
}

const SAVED = {isSavedWord: true, favoriteWordsUnits: ['02', '03', '04']};
const CARDS = {isFlashCard: true, flashcardUnits: [{unit: '01'}, {unit: '02'}]};

type Case = [what: string, expected: string | undefined, DownloadParams, Partial<UnitCheckState>?];
const CASES: Case[] = [
  ['texts only', undefined, {}],
  ['a lesson', 'games/games/exam', {unit: '01', lesson: '01', gameType: 'exam'}],
  ['a lesson of a missing unit', 'download 02', {unit: '02', lesson: '01'}],
  ['a download that is running', undefined, {unit: '02', lesson: '01'}, {isBusy: true}],
  ['an unknown recommendation', 'wait', {unit: '01', lesson: '01'}, {recommended: undefined}],
  ['a guest', 'games/games/tutorial', {unit: '01', lesson: '03'}, {isUserLoggedIn: false}],
  [
    'a guest before all reviews',
    'games/games/tutorial',
    {unit: '01', isGrammar: true},
    {isUserLoggedIn: false},
  ],
  [
    'terms to practice before a title',
    'games/games/terms_to_practice',
    {unit: '01', gameType: 'terms_to_practice', title: 'x'},
  ],
  [
    'flashcards on the path',
    'course-progression-flashcard-scene',
    {unit: '01', isFlashCard: true, returnToLearnPath: true},
  ],
  [
    'flashcards before grammar',
    'review-root/flash-card-review-scene',
    {unit: '01', isFlashCard: true, isGrammar: true},
  ],
  [
    'grammar before culture',
    'review-root/grammar-review-scene',
    {unit: '01', isGrammar: true, isCulture: true},
  ],
  [
    'culture before words',
    'review-root/culture-note-review-scene',
    {unit: '01', isCulture: true, isVocabulary: true},
  ],
  ['words', 'review-root/vocabulary-review-scene', {unit: '01', isVocabulary: true}],
  [
    'a title alone is a dialogue',
    'review-root/dialogue-review-scene',
    {unit: '01', title: 'In a taxi'},
  ],
  [
    'a flag from a link',
    'review-root/vocabulary-review-scene',
    {unit: '01', isVocabulary: 'true', isGrammar: 'false'},
  ],
  [
    'an exam fetches all its units again',
    'download 01,02',
    {isReviewExam: true, unit: '01', randomLearntExamUnits: ['01', '02']},
  ],
  [
    'an exam that is there',
    'games/games/review-exam',
    {isReviewExam: true, unit: '01', randomLearntExamUnits: ['01']},
  ],
  ['a flashcard review fetches what is missing', 'download 02', CARDS],
  [
    'a flashcard review that is there',
    'review-root/flash-card-review-scene',
    CARDS,
    {downloadedUnits: ['01', '02']},
  ],
  ['saved words need few units', 'download 02,03', SAVED, {downloadedUnits: ['07', '08', '09']}],
  [
    'saved words after a failure',
    'download 03',
    SAVED,
    {downloadedUnits: ['02', '07', '08', '09']},
  ],
  ['saved words on their way', undefined, SAVED, {isBusy: true}],
  [
    'saved words with five units',
    'review-root/vocabulary-review-scene',
    SAVED,
    {downloadedUnits: ['05', '06', '07', '08'], downloadedCourses: ['01']},
  ],
  [
    'saved words of the unique course',
    'download 02,01',
    {isSavedWord: true, favoriteWordsUnits: ['02'], favoriteWordsCourses: ['en_th01']},
  ],
  ['a missing unit of the unique course', 'download 01', {unit: 'en_th01', isUniqueCourse: true}],
  [
    'a unit of the unique course',
    'games/games',
    {unit: '01', isLessonRelated: true, isUniqueCourse: true},
    {downloadedCourses: ['01']},
  ],
  ['a unit that leads elsewhere', 'refuse', {unit: '../../secret'}],
];

test.each(CASES.map(([what, expected, ...given]) => ({what, expected, given})))(
  '$what: $expected',
  ({expected, given: [params, state]}) => {
    expect(decide(params, state)).toBe(expected);
  },
);

test('the first lesson after the sign-up is marked', () => {
  const params = readDownloadParams({unit: '01', lesson: '01'});
  expect(checkUnits(params, {...LEARNER, isStartFirstLesson: true})).toEqual({
    type: 'open',
    startsLesson: true,
    next: {
      name: 'games',
      params: {
        screen: 'games',
        params: {lesson: '01', isPostSignupFirstLesson: true, recommended: true, unit: '01'},
      },
    },
  });
});
