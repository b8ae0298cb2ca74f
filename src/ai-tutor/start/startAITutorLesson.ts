import {selectAITutorLessonUnitNumber} from '@/ai-tutor/lessons/selectors';
import {trackAITutorLessonStarted} from '@/ai-tutor/lessons/trackLesson';
import {getAITutorUnitText} from '@/ai-tutor/lessons/unitValues';
import {
  leaveAITutorLessonStartRequested,
  leaveAITutorLessonStartSuccess,
} from '@/ai-tutor/reporting/breadcrumbs';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {getHttpsCallableFunctionName} from '@/backend/firebase/callables';
import type {AppThunk} from '@/store/rootReducer';
import {
  type AITutorLesson,
  aiTutorLessonStarted,
  aiTutorLessonStartFailed,
  aiTutorLessonStartRequested,
} from '@/store/slices/aiTutor';
import {
  selectCurrentUserID,
  selectNativeLanguageCode,
  selectTargetLanguage,
} from '@/store/slices/auth';
import {tellFailure} from '@/ui/texts/tellFailure';

const CALLABLE = 'generateAITutorLiveKitToken';

/** What opens the room of a lesson. */
export type AITutorRoomAccess = {serverUrl: string; token: string};
type TokenAnswer = AITutorRoomAccess & {roomName?: string};

/**
 * Asks for a room where the tutor gives the lesson; null when there is none. A learner who waits for
 * it is told so. When they have left meanwhile, the caller has to drop the answer.
 */
export const startAITutorLesson =
  (
    lesson: AITutorLesson,
    isAwaited: () => boolean = () => true,
  ): AppThunk<Promise<AITutorRoomAccess | null>> =>
  async (dispatch, getState) => {
    dispatch(aiTutorLessonStartRequested());
    const {lessonId} = lesson;
    const state = getState();
    const nativeLanguage = selectNativeLanguageCode(state);
    const targetLanguage = selectTargetLanguage(state);
    const unitNumber = selectAITutorLessonUnitNumber(lessonId)(state);
    const unitId = getAITutorUnitText(lessonId, unitNumber);
    leaveAITutorLessonStartRequested({lessonId, nativeLanguage, targetLanguage, unitId});
    try {
      const {roomName, serverUrl, token} = await generateLiveKitToken(
        selectCurrentUserID(state) ?? '',
        lesson,
        nativeLanguage,
        targetLanguage,
        unitNumber,
      );
      dispatch(aiTutorLessonStarted({lesson}));
      trackAITutorLessonStarted(lessonId, unitNumber);
      leaveAITutorLessonStartSuccess({lessonId, roomName, unitId});
      return {serverUrl, token};
    } catch (error) {
      reportAITutorError(error, 'startLesson', {lessonId, unitId});
      dispatch(aiTutorLessonStartFailed(error));
      if (isAwaited()) await dispatch(tellFailure('txt_ai_tutor_no_room'));
      return null;
    }
  };

export async function generateLiveKitToken(
  userId: string,
  {lessonId}: AITutorLesson,
  nativeLanguage: string,
  targetLanguage: string,
  unitNumber: number | undefined,
): Promise<TokenAnswer> {
  const lessonMetadata = {
    micStaysOn: true,
    nativeLanguage,
    showsSttError: true,
    targetLanguage,
    ...(unitNumber && {unitId: unitNumber}),
  };
  try {
    const request = getHttpsCallableFunctionName<unknown, Partial<TokenAnswer> | null>(CALLABLE);
    const {data} = await request({lessonId, lessonMetadata, userId});
    if (!data?.token) throw new Error('Invalid response - no token received');
    if (!data.serverUrl) throw new Error('Invalid response - no server address received');
    return {...data, serverUrl: data.serverUrl, token: data.token};
  } catch (error) {
    const cause = error instanceof Error ? error.message : 'Unknown error occurred';
    throw new Error(`${CALLABLE}: ${cause}`, {cause: error});
  }
}
