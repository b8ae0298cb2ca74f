import type {TextStream} from '@/platform/live-room/types';
import type {TranscriptLine} from './transcriptLine';

/** One piece of speech, as far as it is written down. */
export type TranscriptionSegment = {
  id: string;
  isFinal: boolean;
  participantIdentity: string;
  /** As the room names it; another participant can use the same. */
  segmentId: string;
  /** Of the stream that wrote it last. */
  streamInfo: TextStream['info'];
  text: string;
  /** In ms: when the tutor began with it, or the learner's latest words in it. */
  timestamp: number;
  /** The sound that was written down. */
  transcribedTrackId: string | undefined;
};

/** Keeps a long conversation from growing without end. */
export const SEGMENT_LIMIT = 200;

export const isTrue = (value: unknown): boolean =>
  value === true || value === 'true' || value === '1';

/** What a stream says about itself. Several streams can write the same segment. */
export function describeSegment(
  streamInfo: TextStream['info'],
  participantIdentity: string,
): Omit<TranscriptionSegment, 'text' | 'timestamp'> {
  const {id, attributes} = streamInfo;
  const segmentId = attributes?.['lk.segment_id'] || id;
  const transcribedTrackId = attributes?.['lk.transcribed_track_id'];
  return {
    segmentId,
    id: `${participantIdentity}-${segmentId}-${transcribedTrackId ?? ''}`,
    isFinal: isTrue(attributes?.['lk.transcription_final']),
    participantIdentity,
    streamInfo,
    transcribedTrackId,
  };
}

const sortByTime = (segments: Iterable<TranscriptionSegment>) =>
  [...segments].sort((one, other) => one.timestamp - other.timestamp);

/** Writes a segment into the map and gives them all, the oldest first. */
export function updateSegment(
  segments: Map<string, TranscriptionSegment>,
  segment: Omit<TranscriptionSegment, 'timestamp'>,
  isLearner: boolean,
  now: number,
): TranscriptionSegment[] {
  const known = isLearner ? undefined : segments.get(segment.id);
  segments.set(segment.id, {...segment, timestamp: known?.timestamp ?? now});
  const sorted = sortByTime(segments.values());
  if (sorted.length > SEGMENT_LIMIT) {
    const [oldest] = sorted.splice(0, 1);
    if (oldest) segments.delete(oldest.id);
  }
  return sorted;
}

/** The learner's unfinished words show only while nothing newer was said. */
export const toTranscriptLines = (
  segments: TranscriptionSegment[],
  learnerIdentity: string,
): TranscriptLine[] =>
  sortByTime(segments)
    .filter(
      ({isFinal, participantIdentity}, index) =>
        isFinal || participantIdentity !== learnerIdentity || index === segments.length - 1,
    )
    .map(({id, participantIdentity, text, timestamp}, index) => ({
      id,
      index,
      isUser: participantIdentity === learnerIdentity,
      message: text,
      timestamp,
    }));
