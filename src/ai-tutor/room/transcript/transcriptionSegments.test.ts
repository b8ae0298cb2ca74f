import {
  describeSegment,
  isTrue,
  SEGMENT_LIMIT,
  type TranscriptionSegment,
  toTranscriptLines,
  updateSegment,
} from './transcriptionSegments';

/** Writes each entry at its time and gives the lines after the last one. */
function hear(
  ...entries: [time: number, who: 'ann' | 'tutor', segment: string, isFinal?: boolean][]
) {
  const segments = new Map<string, TranscriptionSegment>();
  let all: TranscriptionSegment[] = [];
  for (const [time, who, segment, isFinal = true] of entries) {
    const attributes = {'lk.segment_id': segment, 'lk.transcription_final': String(isFinal)};
    const description = describeSegment({id: 'stream', attributes}, who);
    all = updateSegment(
      segments,
      {...description, text: `${segment}@${time}`},
      who === 'ann',
      time,
    );
  }
  return {count: segments.size, messages: toTranscriptLines(all, 'ann').map(line => line.message)};
}

test('the learner’s line moves to its latest words, the tutor’s keeps its place', () => {
  expect(hear([1, 'ann', 'a'], [2, 'tutor', 'b'], [3, 'ann', 'a']).messages).toEqual([
    'b@2',
    'a@3',
  ]);
  expect(hear([1, 'tutor', 'a'], [2, 'ann', 'b'], [3, 'tutor', 'a']).messages).toEqual([
    'a@3',
    'b@2',
  ]);
});

test('the learner’s unfinished words give way to anything newer', () => {
  expect(hear([1, 'ann', 'a', false]).messages).toEqual(['a@1']);
  expect(hear([1, 'ann', 'a', false], [2, 'tutor', 'b', false]).messages).toEqual(['b@2']);
});

test('the oldest goes when there are too many', () => {
  const entries = Array.from({length: SEGMENT_LIMIT + 1}, (_, time) => [time, 'tutor', `${time}`]);
  const {count, messages} = hear(...(entries as [number, 'tutor', string][]));
  expect(count).toBe(SEGMENT_LIMIT);
  expect(messages[0]).toBe('1@1');
});

test('only the exact words mean true', () => {
  expect([true, 'true', '1', 'TRUE', 'yes', 1].map(isTrue)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
  ]);
});
