import {type TranscriptionSegment, toTranscriptLines} from './transcriptionSegments';
import type {TranscriptLine} from './transcriptLine';

/** What was said, as lines of the conversation. */
export const useTranscriptionManager = ({
  segments,
  localParticipantIdentity,
}: {
  segments: TranscriptionSegment[];
  localParticipantIdentity: string;
}): {allTranscriptions: TranscriptLine[]} => ({
  allTranscriptions: toTranscriptLines(segments, localParticipantIdentity),
});
