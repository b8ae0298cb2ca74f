/*
 * Prepares one function for each moment of the tutor that is worth a breadcrumb. `step` fixes
 * message, type and source when the module loads; the caller adds metadata, if there is any, at
 * the moment of the event. The constants between the groups are the source names their functions
 * share.
 */
import {type BreadcrumbType, leaveBreadcrumb} from '@/backend/errors/breadcrumbs';

type Metadata = Record<string, unknown>;

/**
 * The metadata is spread after `source`, so a `source` among it replaces the fixed one. Without
 * metadata the spread of undefined adds nothing, and `source` goes out alone.
 */
const step = (message: string, type: BreadcrumbType, source: string) => (metadata?: Metadata) =>
  leaveBreadcrumb(message, {source, ...metadata}, type);

// What the tutor notes for error reports. `unitId` among the metadata is the text of `getAITutorUnitText`.

const ONBOARDING = 'AITutorOnboardingScreen';
/**
 * Called with `{unitId: 'a'}`, this passes on `{source: 'AITutorOnboardingScreen', unitId: 'a'}`
 * under the type 'navigation'.
 */
export const leaveAITutorOnboardingStarted = step(
  'AI Tutor onboarding started',
  'navigation',
  ONBOARDING,
);
export const leaveAITutorOnboardingStepViewed = step(
  'AI Tutor onboarding step viewed',
  'navigation',
  ONBOARDING,
);
export const leaveAITutorOnboardingStepCompleted = step(
  'AI Tutor onboarding step completed',
  'state',
  ONBOARDING,
);
export const leaveAITutorOnboardingCompleted = step(
  'AI Tutor onboarding completed',
  'state',
  ONBOARDING,
);

const LESSON_LIST = 'AITutorLessonListScreen';
export const leaveAITutorLessonPressed = step('AI Tutor lesson pressed', 'navigation', LESSON_LIST);
export const leaveAITutorLessonBlockedMic = step(
  'AI Tutor lesson blocked: microphone permission',
  'state',
  LESSON_LIST,
);

const START = 'AITutorActionCreators';
export const leaveAITutorLessonStartRequested = step(
  'AI Tutor lesson start requested',
  'process',
  START,
);
export const leaveAITutorLessonStartSuccess = step(
  'AI Tutor lesson start succeeded',
  'process',
  START,
);

export const leaveAITutorLessonStartFailed = step('AI Tutor lesson start failed', 'error', START);

const ROOM = 'AITutorRoomScreen';
export const leaveAITutorRoomEntered = step('AI Tutor room entered', 'navigation', ROOM);
export const leaveAITutorRoomConnectionStateChanged = step(
  'AI Tutor room connection state changed',
  'state',
  ROOM,
);
export const leaveAITutorRoomConversationEnded = step(
  'AI Tutor room conversation ended',
  'state',
  ROOM,
);
export const leaveAITutorRoomQuit = step('AI Tutor room quit by user', 'navigation', ROOM);
export const leaveAITutorRoomCompleted = step('AI Tutor room completed', 'state', ROOM);

const DOWNLOAD = 'AITutorDownloadActions';
export const leaveAITutorDownloadFailed = step('AI Tutor download: failed', 'error', DOWNLOAD);
export const leaveAITutorDownloadNotFound = step(
  'AI Tutor download: lesson not found',
  'error',
  DOWNLOAD,
);
/**
 * Noted as 'state' and not as 'error', unlike the other two of this source: the list that was
 * stored stays in use.
 */
export const leaveAITutorLessonListKept = step(
  'AI Tutor lesson list: kept the stored list, index not reachable',
  'state',
  DOWNLOAD,
);

/**
 * The source is written in place, as no other breadcrumb here shares it.
 */
export const leaveAITutorMicPermissionCheckFailed = step(
  'AI Tutor mic permission check failed',
  'error',
  'PermissionUtils',
);
