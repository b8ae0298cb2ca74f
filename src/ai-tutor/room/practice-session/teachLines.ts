/*
 * Works out what the teaching part of the room shows: the line the learner should say now, and
 * Latin spellings for lines already said. Both are computed afresh from arrival times compared
 * with transcript timestamps, and nothing is stored here.
 */
import type {ExpectedLine} from '@/ai-tutor/room/packets/aiTutorRoomPacket';
import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';
import type {AgentState} from '@/platform/live-room/types';
import type {RoomPracticeView, TeachLines} from './practiceTypes';

type TeachContext = {
  allTranscriptions: TranscriptLine[];
  agentState: AgentState;
  isConversationEnded: boolean;
  roomPractice: Pick<
    RoomPracticeView,
    'isEnabled' | 'isPracticeScreenVisible' | 'isStartSheetOpen'
  >;
};

/**
 * With no line from that speaker, Math.max gets no arguments and returns -Infinity, so any real
 * time counts as later and an empty transcript hides nothing.
 */
const lastTimeOf = (lines: TranscriptLine[], isUser: boolean): number =>
  Math.max(...lines.filter(line => line.isUser === isUser).map(({timestamp}) => timestamp));

/**
 * The line to say now. It goes once the learner has said something, and stays while the tutor says
 * it at the learner's wish.
 */
export function getSayChipLine(
  {
    expectedLine,
    expectedReceivedAt,
    sayTappedAt,
  }: Pick<TeachLines, 'expectedLine' | 'expectedReceivedAt' | 'sayTappedAt'>,
  {allTranscriptions, agentState, isConversationEnded, roomPractice}: TeachContext,
): ExpectedLine | null {
  if (!expectedLine || expectedReceivedAt === null) return null;
  const isCovered = roomPractice.isPracticeScreenVisible || roomPractice.isStartSheetOpen;
  if (!roomPractice.isEnabled || isCovered || isConversationEnded) return null;
  // Equal times count as answered: a line received at 20 goes with a learner's line at 20 or
  // later.
  if (expectedReceivedAt <= lastTimeOf(allTranscriptions, true)) return null;

  // The tap must belong to the current expected line and be newer than the tutor's last written
  // line. Received at 20 and tapped at 30, it shows until a tutor's line from 30 or later appears.
  const isSaidOnWish =
    agentState === 'speaking' &&
    sayTappedAt !== null &&
    sayTappedAt >= expectedReceivedAt &&
    sayTappedAt > lastTimeOf(allTranscriptions, false);
  return agentState === 'listening' || isSaidOnWish ? expectedLine : null;
}

/** By the id of the learner's line that was the latest when the Latin letters came. */
export function getLearnerRomanisations(
  lines: TranscriptLine[],
  learnerRos: TeachLines['learnerRos'],
): ReadonlyMap<string, string> {
  const romanisations = new Map<string, string>();
  for (const {ro, receivedAt} of learnerRos) {
    let latest: TranscriptLine | undefined;
    for (const line of lines) {
      if (!line.isUser || line.timestamp > receivedAt) continue;
      if (!latest || line.timestamp > latest.timestamp) latest = line;
    }
    // Several spellings can fall on one line; the last in the list wins.
    if (latest) romanisations.set(latest.id, ro);
  }
  return romanisations;
}

export const getAITutorTeachView = (teachLines: TeachLines, context: TeachContext) => ({
  sayChipLine: getSayChipLine(teachLines, context),
  learnerRomanisations: getLearnerRomanisations(context.allTranscriptions, teachLines.learnerRos),
});
