/*
 * Feeds the current tutor and transcript count into a handshake that announces practice support,
 * and reports failed sends.
 */
import {useEffect, useState} from 'react';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {sendPracticeControl} from '@/ai-tutor/room/packets/practiceControl';
import type {LocalParticipant} from '@/platform/live-room/types';
import {createSupportHandshake} from './supportHandshake';

const CONTROL = 'supported';

/** Lets the tutor know that it may offer practices. */
export function useAITutorPracticeSupport({
  isEnabled,
  agentId,
  transcriptCount,
  localParticipant,
}: {
  isEnabled: boolean;
  agentId: string | undefined;
  transcriptCount: number;
  localParticipant: LocalParticipant;
}): void {
  // Created once per mount, because it remembers which tutor was told; a new one on each render
  // would announce again.
  const [shakeHands] = useState(() =>
    createSupportHandshake(
      () => sendPracticeControl(localParticipant, CONTROL),
      error => reportAITutorError(error, 'practiceControl', {control: CONTROL}),
    ),
  );
  // Runs again when the count changes, which is also what triggers another try after a failure.
  useEffect(() => {
    if (isEnabled) shakeHands({agentId, transcriptCount});
  }, [isEnabled, agentId, transcriptCount, shakeHands]);
}
