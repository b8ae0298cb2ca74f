import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';
import {
  type PracticeSessionState,
  type PracticeWidgetStatus,
  type PracticeWindow,
  WIDGET_ANCHOR_TOP,
} from './practiceTypes';

/** Both in the order in which they were said; spoken lines come first at the same time. */
export const mergeTypedLines = (
  lines: TranscriptLine[],
  typedLines: TranscriptLine[],
): TranscriptLine[] =>
  typedLines.length > 0
    ? [...lines, ...typedLines].sort((one, other) => one.timestamp - other.timestamp)
    : lines;

const covers = ({start, end}: PracticeWindow, time: number) =>
  time >= start && (end === null || time < end);

/** What was said outside of practices. */
export const getChatMessages = (
  lines: TranscriptLine[],
  windows: PracticeWindow[],
): TranscriptLine[] =>
  windows.length > 0
    ? lines.filter(({timestamp}) => !windows.some(window => covers(window, timestamp)))
    : lines;

export const getPracticeMessages = (
  lines: TranscriptLine[],
  startedAt: number | null,
): TranscriptLine[] =>
  startedAt === null ? [] : lines.filter(({timestamp}) => timestamp >= startedAt);

export function getPracticeWidgetStatus({
  phase,
  outcome,
}: Pick<PracticeSessionState, 'phase' | 'outcome'>): PracticeWidgetStatus {
  if (phase === 'completed' || outcome === 'goal_reached' || outcome === 'turn_limit') {
    return 'completed';
  }
  return phase === 'skipped' || outcome ? 'skipped' : 'start';
}

/** The line after which the practice's card stands: the one in which the tutor offered it. */
export function getWidgetAnchorId(
  chatLines: TranscriptLine[],
  offeredAt: number | null,
  offerClosedAt: number | null,
): string | null {
  if (offeredAt === null) return null;
  const offer = chatLines.find(
    ({isUser, timestamp}) =>
      !isUser && timestamp >= offeredAt && (offerClosedAt === null || timestamp < offerClosedAt),
  );
  if (offer) return offer.id;
  if (offerClosedAt === null) return null;
  return chatLines.findLast(({timestamp}) => timestamp < offeredAt)?.id ?? WIDGET_ANCHOR_TOP;
}
