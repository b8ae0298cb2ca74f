import {weakMapMemoize} from '@reduxjs/toolkit';
import type {z} from 'zod';
import type {ContentDataState} from '@/store/slices/contentData';
import {CHARACTERS, LESSONS, NUMBERS} from '../download/contentSchemas';
import {parsed} from './contentItems';

const TEXT_TABLES = [
  'localeWords',
  'targetWords',
  'localeSentences',
  'targetSentences',
  'localeDialogues',
  'targetDialogues',
] as const;
const NUMBER_TABLES = ['localeWrittenNumbers', 'writtenNumbers'] as const;

/** Whether stored content holds anything, and nothing that screens could stumble over. */
const holds = (schema: z.ZodType) =>
  weakMapMemoize((stored: unknown): boolean => {
    const content = parsed(stored);
    const isEmpty = typeof content !== 'object' || !content || Object.keys(content).length === 0;
    return !isEmpty && schema.safeParse(content).success;
  });

/** For words, sentences and dialogues. */
export const isContentValid = holds(LESSONS);
const areNumbersValid = holds(NUMBERS);
const areCharactersValid = holds(CHARACTERS);

/** Whether all that a unit's lessons need is on the device. */
export const isUnitContentComplete = (
  contentData: ContentDataState,
  unit: string,
  hasWriting: boolean,
): boolean =>
  hasNeededContent(contentData, unit, hasWriting) &&
  NUMBER_TABLES.every(table => areNumbersValid(contentData[table][unit]?.content));

/** The same, but a unit without any written numbers passes. */
export const isCourseProgressionUnitContentComplete = (
  contentData: ContentDataState,
  unit: string,
  hasWriting: boolean,
): boolean =>
  hasNeededContent(contentData, unit, hasWriting) &&
  NUMBER_TABLES.every(table => !!contentData[table][unit]);

function hasNeededContent(contentData: ContentDataState, unit: string, hasWriting: boolean) {
  const characters = contentData.characters[unit];
  return (
    TEXT_TABLES.every(table => isContentValid(contentData[table][unit]?.content)) &&
    !!contentData.unitSounds[unit]?.hash?.trim() &&
    (!hasWriting || !characters || areCharactersValid(characters.content))
  );
}
