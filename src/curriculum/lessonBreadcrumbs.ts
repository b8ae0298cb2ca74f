import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import type {PlayedRecipeName} from '@/lesson/recipes/chooseRecipe';

// The trail that a lesson leaves for error reports.

type Trail = Parameters<typeof leaveBreadcrumb>[2];

const breadcrumb =
  <const Fields extends readonly string[]>(message: string, type: Trail, fields: Fields) =>
  (record: Partial<Record<Fields[number], unknown>>): void => {
    const known = Object.fromEntries(fields.map(field => [field, record[field as Fields[number]]]));
    leaveBreadcrumb(message, known, type);
  };

const LESSON = [
  'gameType',
  'isUniqueCourse',
  'lesson',
  'nativeLanguage',
  'targetLanguage',
  'unit',
] as const;

export const leaveLessonPressed = breadcrumb('Lesson pressed', 'navigation', LESSON);
export const leaveLessonStarted = breadcrumb('Lesson started', 'navigation', LESSON);

const leaveBlocked = breadcrumb('Lesson blocked: offline', 'state', [
  'gameType',
  'lesson',
  'requiredFeature',
  'unit',
]);
export const leaveLessonBlockedOffline = (record: Parameters<typeof leaveBlocked>[0]): void =>
  leaveBlocked({...record, requiredFeature: record.requiredFeature ?? 'internet'});

export const leaveLessonQuitByUser = breadcrumb('Lesson ended by user (quit)', 'navigation', [
  'currentGameIndex',
  'currentLives',
  'isAnonymous',
  'isCorrectMistakes',
  'isCultureNote',
  'isGrammar',
  'isReviewExam',
  'isUniqueCourse',
  'isUserLoggedIn',
  'gameType',
  'lesson',
  'lessonName',
  'lessonType',
  'progressPercent',
  'totalGames',
  'unit',
]);

export const leaveLessonCompleted = breadcrumb('Lesson completed', 'state', [
  'bananaPoints',
  'coinPoints',
  'correctAnswersCount',
  'crowns',
  'currentFluency',
  'currentPoints',
  'currentStreak',
  'gameType',
  'incorrectAnswersCount',
  'isAnonymous',
  'isCultureNoteCompleted',
  'isGrammarCompleted',
  'isModeChatbot',
  'isModeExamFail',
  'isModeExamSuccess',
  'isUserLoggedIn',
  'lesson',
  'lessonType',
  'longestStreak',
  'mode',
  'nativeLanguage',
  'mistakes',
  'targetLanguage',
  'unit',
]);

/** What the recipe adds to an event; nothing for lessons without one. */
export const lessonRecipeAnalytics = (recipe?: PlayedRecipeName) =>
  recipe && {recipe_id: recipe.id, recipe_source: recipe.source};
