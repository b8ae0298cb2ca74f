import type {ContentDataState} from '@/store/slices/contentData';

const TEXT_TABLES = [
  'localeWords',
  'targetWords',
  'localeSentences',
  'targetSentences',
  'localeDialogues',
  'targetDialogues',
] as const;
const NUMBER_TABLES = ['localeWrittenNumbers', 'writtenNumbers'] as const;

/** Whether stored content, or the JSON text of it, holds anything. */
export function isContentValid(value: unknown): boolean {
  let content = value;
  if (typeof content === 'string') {
    try {
      content = JSON.parse(content);
    } catch {
      return false;
    }
  }
  if (typeof content === 'string') return content !== '';
  return typeof content === 'object' && content !== null && Object.keys(content).length > 0;
}
export const isUnitContentDataValid = isContentValid;

/** Whether all that a unit's lessons need is on the device. */
export const isUnitContentComplete = (
  contentData: ContentDataState,
  unit: string,
  hasWriting: boolean,
): boolean =>
  hasNeededContent(contentData, unit, hasWriting) &&
  NUMBER_TABLES.every(table => isContentValid(contentData[table][unit]?.content));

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
    (!hasWriting || !characters || isContentValid(characters.content))
  );
}
