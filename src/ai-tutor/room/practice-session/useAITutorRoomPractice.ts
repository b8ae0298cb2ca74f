/*
 * Turns the practice session and the room's transcript into the values the room draws: two message
 * lists, the card and its place, the start sheet and the status text. Nearly everything is derived
 * on each render; the only state kept here is which offer's sheet was closed.
 */
import {useState} from 'react';
import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';
import {useText} from '@/ui/texts/useLabels';
import {PRACTICE_SCREEN_PHASES} from './practiceTimes';
import type {PracticeSession, RoomPracticeView} from './practiceTypes';
import {
  getChatMessages,
  getPracticeMessages,
  getPracticeWidgetStatus,
  getWidgetAnchorId,
} from './roomPractice';

/** Divides the room's lines between conversation and practice, and says what of the practice shows. */
export function useAITutorRoomPractice({
  practice,
  allTranscriptions,
  isAISpeaking,
  isInputLocked,
  isRecording,
}: {
  practice: PracticeSession;
  allTranscriptions: TranscriptLine[];
  isAISpeaking: boolean;
  isInputLocked: boolean;
  isRecording: boolean;
}): RoomPracticeView {
  const text = useText();
  const {state, isEnabled, startedAt, offeredAt, offerClosedAt, practiceWindows} = practice;
  const isOffered = isEnabled && state.phase === 'offered';
  // Of which offer the learner closed the sheet; the next one opens it again.
  const [hiddenOfferAt, setHiddenOfferAt] = useState<number | null>(null);

  // Has no upper limit: lines said after the practice stay in this list until a new offer resets
  // startedAt, and appear in the chat as well.
  const practiceMessages = getPracticeMessages(allTranscriptions, startedAt);
  const chatMessages = getChatMessages(allTranscriptions, practiceWindows);
  const lastMessage = practiceMessages.at(-1);
  // Waiting means nothing has been said yet, or the learner spoke last and the tutor is still
  // silent.
  const isWaitingForTutor = !lastMessage || (!isAISpeaking && lastMessage.isUser);

  return {
    isEnabled,
    isWidgetVisible: isEnabled && state.offer !== null,
    widgetStatus: getPracticeWidgetStatus(state),
    isStartSheetOpen: isOffered && hiddenOfferAt !== offeredAt,
    isPracticeScreenVisible: isEnabled && PRACTICE_SCREEN_PHASES.includes(state.phase),
    openStartSheet: () => setHiddenOfferAt(null),
    // The offer's time serves as its identity. Closing the sheet of an offer made at 20 hides only
    // that one; an offer at 90 no longer matches and opens its own.
    hideStartSheet: () => setHiddenOfferAt(offeredAt),
    zuliState: isAISpeaking ? 'speaking' : isRecording ? 'listening' : 'idle',
    latestAgentLine: practiceMessages.findLast(({isUser}) => !isUser)?.message ?? '',
    practiceMessages,
    chatMessages,
    widgetAnchorId: getWidgetAnchorId(chatMessages, offeredAt, offerClosedAt),
    isLoading: allTranscriptions.length === 0 || (isInputLocked && !isRecording),
    statusText: text(isWaitingForTutor ? 'txt_zuli_thinking' : 'txt_press_mic_button'),
  };
}
