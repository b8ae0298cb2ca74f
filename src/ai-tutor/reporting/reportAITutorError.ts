import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {stringifyUnknown} from '@/lib/stringifyUnknown';

type Context =
  | 'fetchLessons'
  | 'downloadLesson'
  | 'startLesson'
  | 'completeLesson'
  | 'syncProgress'
  | 'lessonListStart'
  | 'onboardingPrefetch'
  | 'onboardingPermission'
  | 'roomTokenFetch'
  | 'roomDataMessage'
  | 'roomDisconnect'
  | 'roomMicrophoneStart'
  | 'roomMicrophoneMute'
  | 'practiceControl'
  | 'practiceTypedAnswer'
  | 'practicePacket'
  | 'practiceAsset'
  | 'liveKitTranscription';

/** Reports what went wrong in the tutor. `context` says where. */
export function reportAITutorError(
  value: unknown,
  context: Context,
  metadata: Record<string, unknown> = {},
): void {
  const error = value instanceof Error ? value : new Error(stringifyUnknown(value));
  // Without internet no report goes out, but the next one tells of this.
  leaveBreadcrumb(
    `AI Tutor error: ${context}`,
    {
      source: 'BugsnagAITutorBreadcrumbUtilities',
      context,
      errorMessage: error.message,
      ...metadata,
    },
    'error',
  );
  void BugTracker.notify(error);
}
