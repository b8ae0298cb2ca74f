import {useEffect, useState} from 'react';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import type {AgentState, LocalParticipant} from '@/platform/live-room/types';
import {createPhraseMute} from './phraseMute';

/** Mutes the learner while the tutor says what they asked to hear. */
export function useAITutorPhraseMicMute({
  agentState,
  isRecording,
  lessonId,
  localParticipant,
  tappedAts,
}: {
  agentState: AgentState;
  isRecording: boolean;
  lessonId: string;
  localParticipant: LocalParticipant;
  /** When the learner last asked, in each of the places where they can. */
  tappedAts: (number | null)[];
}): void {
  const [phraseMute] = useState(() =>
    createPhraseMute(
      () => localParticipant.getMicrophone(),
      error => reportAITutorError(error, 'roomMicrophoneMute', {lessonId}),
    ),
  );
  const isSpeaking = agentState === 'speaking';
  const latestTap = Math.max(0, ...tappedAts.map(tappedAt => tappedAt ?? 0));
  useEffect(() => {
    phraseMute.update({isSpeaking, isRecording, latestTap});
  }, [phraseMute, isSpeaking, isRecording, latestTap]);
  useEffect(() => phraseMute.release, [phraseMute]);
}
