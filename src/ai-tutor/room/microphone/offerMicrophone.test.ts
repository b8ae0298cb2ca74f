/*
 * Plays series of changes through the function that decides when the microphone has to be toggled,
 * starting from a quiet room. A case names just what becomes different, and the numbers it expects
 * are indexes into its list of changes, counted from 0.
 */
import {createOfferMicrophone, type OfferMicrophoneInput} from './offerMicrophone';

const QUIET: OfferMicrophoneInput = {
  isOfferSheetOpen: false,
  isAISpeaking: false,
  isRecording: false,
  isMicStarting: false,
  isPracticeStarted: false,
  isPracticeCompleted: false,
  isPracticeSkipped: false,
  offeredAt: null,
};
/**
 * Keeping offeredAt at 1 makes a reopened sheet the same offer, which must not open the microphone
 * again.
 */
const offer = {isOfferSheetOpen: true, offeredAt: 1};
const recording = {isRecording: true};

/** Each change adds to those before; gives the places where the microphone was toggled. */
function toggles(...changes: Partial<OfferMicrophoneInput>[]): number[] {
  // The function remembers earlier inputs, so a case needs its own.
  const needsToggle = createOfferMicrophone();
  let input = QUIET;
  return changes.flatMap((change, index) => {
    input = {...input, ...change};
    return needsToggle(input) ? [index] : [];
  });
}

const spoken = [{...offer, isAISpeaking: true}, {isAISpeaking: false}];

// In the case that opens into a practice, the practice begins at index 3 while the microphone is
// still starting. The close has to wait for index 4, when it records.
test.each<[string, Partial<OfferMicrophoneInput>[], number[]]>([
  ['opens once for a spoken offer', [...spoken, {...recording}, {isRecording: false}], [1]],
  [
    'not again when the sheet is reopened',
    [
      offer,
      {isOfferSheetOpen: false},
      {isOfferSheetOpen: true, isAISpeaking: true},
      {isAISpeaking: false},
    ],
    [],
  ],
  ['closes when the practice starts', [...spoken, recording, {isPracticeStarted: true}], [1, 3]],
  [
    'closes as soon as it has opened into a practice',
    [
      ...spoken,
      {isMicStarting: true},
      {isPracticeStarted: true},
      {isMicStarting: false, ...recording},
    ],
    [1, 4],
  ],
  [
    'closes after a skipped offer when it opened by itself',
    [...spoken, recording, {isOfferSheetOpen: false, isPracticeSkipped: true}],
    [1, 3],
  ],
  [
    'stays open after a skipped offer when the learner opened it',
    [offer, recording, {isOfferSheetOpen: false, isPracticeSkipped: true}],
    [],
  ],
  ['closes when the practice is completed', [recording, {isPracticeCompleted: true}], [1]],
])('%s', (_, changes, expected) => {
  expect(toggles(...changes)).toEqual(expected);
});
