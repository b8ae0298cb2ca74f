import {getFilteredUnitSentences, getWordByWord} from '@/content/game-content/lessonItems';
import type {LessonContentList} from '@/content/selectors/contentItems';
import {parseContentId} from '@/lib/contentIds';
import type {FavoriteWord, FavoriteWordEntry, FavoriteWords} from '@/store/slices/saveToFavorite';
import {isUniqueCourseId} from './savedWordLists';

type UnitTexts = {
  targetWords: LessonContentList;
  nativeWords: LessonContentList;
  targetSentences: LessonContentList;
  nativeSentences: LessonContentList;
};

/**
 * The backend only knows which words are saved: once their unit is on the device, they get their
 * texts. So do those that have some, for the course may have been corrected, and lists of single words
 * know no sentences.
 */
export function updatedFavoriteWords(
  favorites: FavoriteWords,
  unit: string,
  isUniqueCourse: boolean,
  targetLanguage: string,
  nativeLanguage: string,
  texts: UnitTexts,
): FavoriteWords {
  const describe = (wordId: string, lesson: string): FavoriteWord => {
    const isAboutWord = ({word}: {word?: string}) => word === wordId;
    const word = findItem(texts.targetWords, wordId);
    const sentence = getFilteredUnitSentences(texts.targetSentences, lesson).find(isAboutWord);
    const translation = getFilteredUnitSentences(texts.nativeSentences, lesson).find(isAboutWord);
    const sentenceId = sentence?.id ?? '';
    const original = sentence?.original ?? '';
    return {
      assets: {
        one: {
          name: wordId,
          original: word?.original ?? '',
          transcript: word?.transcript ?? '',
          translated: findItem(texts.nativeWords, wordId)?.original ?? '',
        },
        two: {
          name: sentenceId,
          original: original && getWordByWord(targetLanguage, nativeLanguage, original),
          transcript: sentence?.transcript ?? '',
          translated: translation?.original ?? '',
        },
      },
      soundFiles: {soundFileOne: wordId, soundFileTwo: sentenceId},
    };
  };

  return Object.fromEntries(
    Object.entries(favorites).map(([wordId, entry]) => {
      const id = parseContentId(wordId);
      const isOfUnit = id?.unit === unit && isUniqueCourseId(id) === isUniqueCourse;
      return [wordId, isOfUnit ? complete(describe(wordId, id.lesson), entry) : entry];
    }),
  );
}

/** What the unit doesn't have stays as it was. */
function complete(described: FavoriteWord, known: FavoriteWordEntry): FavoriteWord {
  if (known === true) return described;
  const {one, two} = described.assets;
  const {assets, soundFiles} = two.name ? described : known;
  return {assets: {one: one.original ? one : known.assets.one, two: assets.two}, soundFiles};
}

const findItem = (lessons: LessonContentList, id: string) =>
  lessons.find(lesson => lesson?.[id])?.[id];
