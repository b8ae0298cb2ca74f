import {useEffect, useState} from 'react';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {useLiveRoom} from '@/platform/live-room/LiveRoomProvider';
import type {TextStream} from '@/platform/live-room/types';
import {describeSegment, type TranscriptionSegment, updateSegment} from './transcriptionSegments';

const TOPIC = 'lk.transcription';

/** Everything that is said in the room, the oldest first. */
export function useLiveKitTranscriptions(): {
  segments: TranscriptionSegment[];
  finalSegments: TranscriptionSegment[];
} {
  const room = useLiveRoom();
  const [shown, setShown] = useState<TranscriptionSegment[]>([]);

  useEffect(() => {
    const segments = new Map<string, TranscriptionSegment>();
    let isListening = true;

    async function read(stream: TextStream, participantIdentity: string) {
      const description = describeSegment(stream.info, participantIdentity);
      const isLearner = participantIdentity === room.localParticipant.identity;
      const write = (text: string) => {
        if (!isListening) return;
        setShown(updateSegment(segments, {...description, text}, isLearner, Date.now()));
      };
      let text = '';
      try {
        for await (const chunk of stream) {
          text += chunk;
          write(text);
        }
        if (!text && description.isFinal) write('');
      } catch (error) {
        // With the room ends what is being said in it.
        if (room.getConnectionState() === 'disconnected') return;
        reportAITutorError(error, 'liveKitTranscription', {
          participantIdentity,
          segmentId: description.segmentId,
        });
      }
    }

    const stop = room.onTextStream(TOPIC, read);
    return () => {
      isListening = false;
      stop();
      setShown([]);
    };
  }, [room]);

  return {segments: shown, finalSegments: shown.filter(({isFinal}) => isFinal)};
}
