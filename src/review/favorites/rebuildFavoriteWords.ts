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
 * texts. Words saved from a list without sentences get theirs.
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

  const hasAllTexts = (wordId: string, entry: FavoriteWordEntry) =>
    entry !== true && (!!entry.assets.two.name || !findItem(texts.targetWords, wordId));

  return Object.fromEntries(
    Object.entries(favorites).map(([wordId, entry]) => {
      if (hasAllTexts(wordId, entry)) return [wordId, entry];
      const id = parseContentId(wordId);
      const isOfUnit = id?.unit === unit && isUniqueCourseId(id) === isUniqueCourse;
      return [wordId, isOfUnit ? describe(wordId, id.lesson) : entry];
    }),
  );
}

const findItem = (lessons: LessonContentList, id: string) =>
  lessons.find(lesson => lesson?.[id])?.[id];
