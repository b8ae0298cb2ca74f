import type {ContentItem, LessonContentList} from '@/content/selectors/contentItems';
import {padUnitId} from '@/lib/unitIds';

export type FlashcardUnitEntry = {
  /** Two digits. */
  unit: string;
  learntLessonIDs?: readonly string[];
};

/** A word to remember; its id also names its sound and its picture. */
export type FlashcardCard = ContentItem & {
  id: string;
  /** The word in the learner's language. */
  translatedAsset: string;
  unit: string;
};

type WordsByUnit = Readonly<Record<string, LessonContentList | undefined>>;

/** One card for each word of the learnt lessons, unit after unit. */
export function buildFlashcardDeck(
  entries: readonly FlashcardUnitEntry[],
  targetWordsByUnit: WordsByUnit,
  nativeWordsByUnit: WordsByUnit,
): FlashcardCard[] {
  const lessonsOfUnit = new Map<string, readonly string[]>();
  for (const {unit, learntLessonIDs = []} of entries) {
    const id = padUnitId(unit);
    if (!lessonsOfUnit.has(id)) lessonsOfUnit.set(id, learntLessonIDs);
  }
  return [...lessonsOfUnit].flatMap(([unit, lessons]) => {
    const nativeLessons = nativeWordsByUnit[unit] ?? [];
    return lessons.flatMap(lesson => {
      const index = Number(lesson) - 1;
      const words = targetWordsByUnit[unit]?.[index] ?? {};
      const translations = translate(Object.keys(words), nativeLessons, index);
      return Object.entries(words).map(([id, word], place) => ({
        ...word,
        id,
        translatedAsset: translations[place] ?? '',
        unit,
      }));
    });
  });
}

/** Both languages name a word by the same id. Where they don't, its place in the lesson has to do. */
function translate(ids: readonly string[], nativeLessons: LessonContentList, index: number) {
  const byId: LessonContentList[number] = Object.assign({}, ...nativeLessons);
  const words = ids.some(id => id in byId)
    ? ids.map(id => byId[id])
    : Object.values(nativeLessons[index] ?? {});
  return words.map(word => word?.original);
}
