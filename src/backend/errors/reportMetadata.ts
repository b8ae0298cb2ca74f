/*
 * Gathers what an error report tells about the learner and the app. The app hands in a state
 * reader once; each later call that attaches metadata reads the tree afresh, derives an "app" tab
 * and a "store" tab from it, and passes both to the error reporter together with the user. Slices
 * that are missing from the tree become empty values, so a report can also be filled before the
 * store is complete.
 */
import {deviceUnitIdAt} from '@/lib/unitIds';
import {authCurrentUser} from '../firebase/currentUser';
import {errorReporter} from './errorReporter';

type ContentPart = Record<string, {content?: unknown} | undefined>;

/** The slices of the state tree that a report shows; the tree may hold more, or not yet all. */
export type ReportState = {
  aiTutor?: {
    completedLessons?: unknown[];
    currentSession?: {connectionState?: unknown; lessonId?: unknown; roomName?: unknown} | null;
    hasCompletedOnboarding?: unknown;
    isFetchingLessons?: unknown;
    learningPreference?: unknown;
  };
  auth?: {
    currentUser?: {uid?: string; email?: string | null; displayName?: string | null};
    nativeLanguage?: string;
    targetLanguage?: string;
    userName?: string;
  };
  configs?: {remoteConfigs?: object};
  contentData?: object;
  currentStreak?: object;
  localSettings?: object;
  profile?: object;
  ui?: {currentUnit?: string | number | null; currentLesson?: string | null};
  userPreference?: object;
};

/**
 * Until `configureErrorReporting` has run, reports see an empty tree, and every field takes its
 * fallback.
 */
let readState = (): ReportState => ({});

/** The reporter stands below the store, so the app tells it at start where to read. */
export function configureErrorReporting(settings: {readState: () => ReportState}) {
  readState = settings.readState;
}

const LESSON_PARTS = [
  'localeWords',
  'targetWords',
  'localeSentences',
  'targetSentences',
  'localeDialogues',
  'targetDialogues',
];
/**
 * The three extra names are read only when no lesson is open, because their records are taken per
 * unit and not narrowed to a lesson.
 */
const UNIT_PARTS = [...LESSON_PARTS, 'characters', 'localeWrittenNumbers', 'writtenNumbers'];

/** Attaches the learner and a snapshot of the store to the next report. */
export function applyBugsnagReportMetadata() {
  const state = readState();
  const app = appTab(state.auth);
  errorReporter.setUser(app.userId, app.email, app.name);
  errorReporter.addMetadata('app', app);
  errorReporter.addMetadata('store', storeTab(state));
}

export function clearReportMetadata() {
  errorReporter.clearMetadata('app');
  errorReporter.clearMetadata('store');
}

function appTab(auth: ReportState['auth']) {
  // Read from Firebase and not from the state, so that a report shows both ids,
  // `firebaseSDKUserID` and `userId`, even when they differ. With nobody signed in, `isAnonymous`
  // is an empty string, not "false".
  const user = authCurrentUser();
  return {
    email: auth?.currentUser?.email ?? '',
    firebaseSDKUserID: user?.uid ?? '',
    isAnonymous: String(user?.isAnonymous ?? ''),
    name: auth?.currentUser?.displayName ?? '',
    nativeLanguage: auth?.nativeLanguage ?? '',
    targetLanguage: auth?.targetLanguage ?? '',
    userId: auth?.currentUser?.uid ?? '',
    userName: auth?.userName ?? '',
  };
}

function storeTab(state: ReportState): Record<string, unknown> {
  const {currentUnit: unitIndex, currentLesson: lesson} = state.ui ?? {};
  // Index 0 is a valid unit, so a plain truthiness test would lose it.
  const isUnitKnown = unitIndex !== undefined && unitIndex !== null && unitIndex !== '';
  const currentUnit = isUnitKnown ? deviceUnitIdAt(unitIndex) : undefined;
  // The lesson "00" counts as no lesson: the tab then leaves out `currentLesson` and shows the
  // content of the whole unit.
  const currentLesson = lesson && lesson !== '00' ? lesson : undefined;
  return {
    aiTutor: aiTutorSummary(state.aiTutor),
    auth: state.auth ?? {},
    configs: state.configs?.remoteConfigs ?? {},
    contentData: currentContent(state.contentData, currentUnit, currentLesson),
    currentStreak: state.currentStreak ?? {},
    localSettings: state.localSettings ?? {},
    profile: state.profile ?? {},
    ui: state.ui ?? {},
    userPreference: state.userPreference ?? {},
    ...(currentUnit && {currentUnit}),
    ...(currentLesson && {currentLesson}),
  };
}

/**
 * Reduces the completed lessons to their number and the session to three fields, which are null
 * without a session.
 */
function aiTutorSummary(aiTutor: ReportState['aiTutor']) {
  if (!aiTutor) return {};
  const session = aiTutor.currentSession;
  return {
    completedLessonsCount: aiTutor.completedLessons?.length ?? 0,
    connectionState: session?.connectionState ?? null,
    currentLessonId: session?.lessonId ?? null,
    roomName: session?.roomName ?? null,
    hasCompletedOnboarding: aiTutor.hasCompletedOnboarding,
    isFetchingLessons: aiTutor.isFetchingLessons,
    learningPreference: aiTutor.learningPreference,
  };
}

/** Only what the learner had on screen: the whole content would be megabytes. */
function currentContent(contentData: object | undefined, unit?: string, lesson?: string) {
  const found: Record<string, unknown> = {};
  if (!contentData || !unit) return found;
  const parts = contentData as Record<string, ContentPart | undefined>;
  for (const name of lesson ? LESSON_PARTS : UNIT_PARTS) {
    const record = parts[name]?.[unit];
    // Content keys carry plain numbers, so unit "05" and lesson "03" are looked up as "5,3".
    // Without a lesson the unit's record goes in unparsed.
    const part = lesson ? lessonContent(record?.content, Number(unit), Number(lesson)) : record;
    if (part !== undefined) found[name] = part;
  }
  return found;
}

/**
 * Takes content as JSON text or already parsed. Broken JSON, an array or an id that is no number
 * gives undefined, and the caller then omits that part, so bad content never stops a report.
 */
function lessonContent(content: unknown, unit: number, lesson: number): unknown {
  if (!Number.isFinite(unit) || !Number.isFinite(lesson)) return;
  try {
    const parsed: unknown = typeof content === 'string' ? JSON.parse(content) : content;
    if (typeof parsed !== 'object' || parsed === null || Array.isArray(parsed)) return;
    return (parsed as Record<string, unknown>)[`${unit},${lesson}`];
  } catch {
    return;
  }
}
