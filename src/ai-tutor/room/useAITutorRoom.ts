import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {selectCurrentAITutorSession} from '@/ai-tutor/lessons/selectors';
import {
  leaveAITutorRoomConnectionStateChanged,
  leaveAITutorRoomConversationEnded,
} from '@/ai-tutor/reporting/breadcrumbs';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {
  useIsRoomConnected,
  useLiveRoom,
  useRoomData,
  useVoiceAgent,
} from '@/platform/live-room/LiveRoomProvider';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {updateSessionState} from '@/store/slices/aiTutor';
import {uiSelectors} from '@/store/slices/ui';
import {useAITutorInputLock} from './microphone/useAITutorInputLock';
import {useAITutorMicrophone} from './microphone/useAITutorMicrophone';
import {useAITutorOfferMic} from './microphone/useAITutorOfferMic';
import {useAITutorPhraseMicMute} from './microphone/useAITutorPhraseMicMute';
import {parseAITutorRoomPacket} from './packets/aiTutorRoomPacket';
import {mergeTypedLines} from './practice-session/roomPractice';
import {getAITutorTeachView} from './practice-session/teachLines';
import {useAITutorPracticeSession} from './practice-session/useAITutorPracticeSession';
import {useAITutorPracticeSupport} from './practice-session/useAITutorPracticeSupport';
import {useAITutorRoomPractice} from './practice-session/useAITutorRoomPractice';
import {useAITutorTeachLines} from './practice-session/useAITutorTeachLines';
import {useAITutorLessonProgress} from './progress/useAITutorLessonProgress';
import {useLiveKitTranscriptions} from './transcript/useLiveKitTranscriptions';
import {useTranscriptionManager} from './transcript/useTranscriptionManager';

/** A connection that is away for longer has lost what the learner says. */
const LONGEST_GAP_MS = 2000;

/** All that goes on in the joined room. */
export function useAITutorRoom(lessonId: string) {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  const room = useLiveRoom();
  const {localParticipant} = room;
  const {state: agentState, sid: agentId, audioTrack} = useVoiceAgent();
  const isAISpeaking = agentState === 'speaking';
  const [isConversationEnded, setIsConversationEnded] = useState(false);
  const [hearTappedAt, setHearTappedAt] = useState<number | null>(null);

  const {isInputLocked, lockInput} = useAITutorInputLock();
  const microphone = useAITutorMicrophone({lessonId, localParticipant, lockInput});
  const {isRecording, isMicStarting, endMicrophone} = microphone;
  const practice = useAITutorPracticeSession({lessonId, localParticipant});
  const {isEnabled, state: practiceState} = practice;
  const teachLines = useAITutorTeachLines({
    agentState,
    agentId,
    isEnabled,
    lessonId,
    localParticipant,
  });
  useAITutorPhraseMicMute({
    agentState,
    isRecording,
    lessonId,
    localParticipant,
    tappedAts: [hearTappedAt, teachLines.sayTappedAt],
  });

  const {segments} = useLiveKitTranscriptions();
  const {allTranscriptions} = useTranscriptionManager({
    segments,
    localParticipantIdentity: localParticipant.identity,
  });
  const lines = mergeTypedLines(allTranscriptions, practice.typedLines);
  const hasStarted = lines.length > 0;
  const practiceView = useAITutorRoomPractice({
    practice,
    allTranscriptions: lines,
    isAISpeaking,
    isInputLocked,
    isRecording,
  });
  useAITutorOfferMic({
    isOfferSheetOpen: practiceView.isStartSheetOpen,
    isAISpeaking,
    isRecording,
    isMicStarting,
    isPracticeStarted: practiceState.phase === 'running',
    isPracticeCompleted: practiceState.phase === 'completed',
    isPracticeSkipped: practiceState.phase === 'skipped',
    offeredAt: practice.offeredAt,
    onToggleMic: microphone.toggleMicrophone,
  });
  useAITutorPracticeSupport({
    isEnabled,
    agentId,
    transcriptCount: segments.length,
    localParticipant,
  });

  // The tutor's next words show that she hears again.
  const [hasSTTError, setHasSTTError] = useState(false);
  const [wasAISpeaking, setWasAISpeaking] = useState(isAISpeaking);
  if (isAISpeaking !== wasAISpeaking) {
    setWasAISpeaking(isAISpeaking);
    if (isAISpeaking) setHasSTTError(false);
  }

  const handlePacket = (payload: Uint8Array) => {
    const packet = parseAITutorRoomPacket(payload, lessonId);
    if (packet?.type === 'conversation_ended') {
      leaveAITutorRoomConversationEnded({lessonId});
      setIsConversationEnded(true);
      setHasSTTError(false);
      endMicrophone();
    }
    if (packet?.type === 'stt_unavailable') setHasSTTError(true);
    practice.handlePacket(packet);
    teachLines.handleData(payload);
  };
  useRoomData(payload => {
    try {
      handlePacket(payload);
    } catch (error) {
      reportAITutorError(error, 'roomDataMessage', {lessonId});
    }
  });

  useEffect(() => {
    let connectionState = room.getConnectionState();
    return room.subscribe(() => {
      if (room.getConnectionState() === connectionState) return;
      connectionState = room.getConnectionState();
      leaveAITutorRoomConnectionStateChanged({connectionState, lessonId});
      if (selectCurrentAITutorSession(getState())) dispatch(updateSessionState({connectionState}));
    });
  }, [room, lessonId, dispatch, getState]);

  // A link can open another screen above the room, and Android would listen on in the background.
  const appState = useAppSelector(uiSelectors.selectAppState);
  const isInFront = useIsFocused() && appState !== 'background';
  const isMicrophoneInUse = isRecording || isMicStarting;
  useEffect(() => {
    if (!isInFront && isMicrophoneInUse) endMicrophone();
  }, [isInFront, isMicrophoneInUse, endMicrophone]);

  const isConnected = useIsRoomConnected();
  useEffect(() => {
    if (isConnected || !isMicrophoneInUse) return;
    const timer = setTimeout(endMicrophone, LONGEST_GAP_MS);
    return () => clearTimeout(timer);
  }, [isConnected, isMicrophoneInUse, endMicrophone]);

  return {
    agentState,
    audioTrack,
    hasStarted,
    isConversationEnded,
    isInputLocked,
    isSTTErrorShown: hasSTTError && !isAISpeaking && !isConversationEnded && hasStarted,
    microphone,
    practice,
    practiceView,
    progress: useAITutorLessonProgress({practice, hasStarted, isConversationEnded}),
    sayExpected: teachLines.sayExpected,
    ...getAITutorTeachView(teachLines, {
      allTranscriptions: lines,
      agentState,
      isConversationEnded,
      roomPractice: practiceView,
    }),
    /** The learner asked to hear a phrase, and must not talk into it. */
    noteHearTap: () => setHearTappedAt(Date.now()),
  };
}
