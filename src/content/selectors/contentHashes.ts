import {CONTENT_INDEXES} from '@/lib/constants';
import {padToTwoDigits} from '@/lib/unitIds';
import type {RootState} from '@/store/rootReducer';
import type {ContentDataState} from '@/store/slices/contentData';

/** The hash of each part of a unit, by the part's position in `CONTENT_INDEXES`. */
export type ContentHashRecord = Record<string, string | null | undefined>;

const MAP_OF_PART = {
  [CONTENT_INDEXES.TARGET_WORDS]: 'targetWords',
  [CONTENT_INDEXES.TARGET_SENTENCES]: 'targetSentences',
  [CONTENT_INDEXES.TARGET_DIALOGUES]: 'targetDialogues',
  [CONTENT_INDEXES.TARGET_WRITTEN_NUMBERS]: 'writtenNumbers',
  [CONTENT_INDEXES.NATIVE_WORDS]: 'localeWords',
  [CONTENT_INDEXES.NATIVE_SENTENCES]: 'localeSentences',
  [CONTENT_INDEXES.NATIVE_DIALOGUES]: 'localeDialogues',
  [CONTENT_INDEXES.NATIVE_WRITTEN_NUMBERS]: 'localeWrittenNumbers',
} as const;

const readHash = ({contentData}: RootState, map: keyof ContentDataState, unit: string) =>
  contentData[map][unit]?.hash;

const hashOf =
  (targetMap: keyof ContentDataState, nativeMap: keyof ContentDataState) =>
  (unit: string, isNative: boolean) =>
  (state: RootState): string | null =>
    readHash(state, isNative ? nativeMap : targetMap, unit) ?? null;

export const getUnitWordsHash = hashOf('targetWords', 'localeWords');
export const getUnitSentencesHash = hashOf('targetSentences', 'localeSentences');
export const getUnitDialoguesHash = hashOf('targetDialogues', 'localeDialogues');
export const selectWrittenNumbersHash = hashOf('writtenNumbers', 'localeWrittenNumbers');

export const selectUnitCharactersHash = (state: RootState, unit: string): string | undefined =>
  readHash(state, 'characters', unit);

/** Without the sounds of the characters, which belong to no unit. */
export const getUnitContentHashes =
  (unit: string, hasWriting: boolean) =>
  (state: RootState): ContentHashRecord => {
    const hashes: ContentHashRecord = {};
    for (const [part, map] of Object.entries(MAP_OF_PART)) {
      hashes[part] = readHash(state, map, unit) ?? null;
    }
    hashes[CONTENT_INDEXES.UNIT_SOUNDS] =
      readHash(state, 'unitSounds', unit) ??
      readHash(state, 'unitSounds', padToTwoDigits(unit)) ??
      null;
    if (hasWriting) {
      hashes[CONTENT_INDEXES.UNIT_CHARACTER] = selectUnitCharactersHash(state, unit);
    }
    return hashes;
  };
