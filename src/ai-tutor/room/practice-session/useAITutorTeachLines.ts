/*
 * Collects teaching packets from the tutor, stamped with their arrival time, and records when the
 * learner asked to hear the expected line. Those times let the view decide what is still current.
 */
import {useState} from 'react';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {type ExpectedLine, parseTeachPacket} from '@/ai-tutor/room/packets/aiTutorRoomPacket';
import {sendPracticeControl} from '@/ai-tutor/room/packets/practiceControl';
import type {AgentState, LocalParticipant} from '@/platform/live-room/types';
import type {TeachLines} from './practiceTypes';

const CONTROL = 'say_expected';

/** Keeps what the tutor wants to hear next, and how the learner's words are written. */
export function useAITutorTeachLines({
  agentState,
  agentId,
  isEnabled,
  lessonId,
  localParticipant,
}: {
  agentState: AgentState;
  agentId: string | undefined;
  isEnabled: boolean;
  lessonId: string;
  localParticipant: LocalParticipant;
}): TeachLines {
  const [expected, setExpected] = useState<{line: ExpectedLine; receivedAt: number} | null>(null);
  const [sayTappedAt, setSayTappedAt] = useState<number | null>(null);
  const [learnerRos, setLearnerRos] = useState<TeachLines['learnerRos']>([]);

  const [lastAgentState, setLastAgentState] = useState(agentState);
  // State is set during render, so React renders again before showing outdated values; storing the
  // new agent state first keeps this from looping.
  if (agentState !== lastAgentState) {
    setLastAgentState(agentState);
    // A tap lasts for one stretch of speech. Moving from "listening" to "speaking" keeps it, and
    // the end of the speech clears it.
    if (lastAgentState === 'speaking') setSayTappedAt(null);
  }

  // Another tutor starts afresh.
  const [lastAgentId, setLastAgentId] = useState(agentId);
  // A missing id is passed over, so the same tutor can drop out and return without losing
  // anything.
  if (agentId && agentId !== lastAgentId) {
    setLastAgentId(agentId);
    // The first known tutor replaces nobody, so lines received before her id was known are kept.
    // The learner's spellings survive a change of tutor too.
    if (lastAgentId) {
      setExpected(null);
      setSayTappedAt(null);
    }
  }

  return {
    expectedLine: expected?.line ?? null,
    expectedReceivedAt: expected?.receivedAt ?? null,
    sayTappedAt,
    learnerRos,
    handleData(payload) {
      const packet = isEnabled ? parseTeachPacket(payload) : undefined;
      const receivedAt = Date.now();
      if (packet?.type === 'expected_line') {
        const {type: _, ...line} = packet;
        setExpected({line, receivedAt});
      } else if (packet?.type === 'learner_ro') {
        // Builds on the latest list, so packets arriving before the next render do not overwrite
        // each other.
        setLearnerRos(known => [...known, {ro: packet.ro, receivedAt}]);
      }
    },
    sayExpected() {
      if (!isEnabled || !expected) return;
      setSayTappedAt(Date.now());
      sendPracticeControl(localParticipant, CONTROL).catch(error =>
        reportAITutorError(error, 'practiceControl', {lessonId, control: CONTROL}),
      );
    },
  };
}
