import {createSelector} from '@reduxjs/toolkit';
import {selectUniqueCourseLanguages} from '@/config/remote/selectors';
import {type ContentIdParts, parseContentId} from '@/lib/contentIds';
import {unitNumber} from '@/lib/unitIds';
import {
  type FavoriteAssets,
  type FavoriteWords,
  selectFavoriteWords,
} from '@/store/slices/saveToFavorite';

const {compare: byName} = new Intl.Collator();

/** Words of the general course have one letter before their unit, the others a pair of languages. */
export const isUniqueCourseId = ({prefix}: ContentIdParts): boolean => prefix.length > 1;

export const isUniqueCourseWordId = (wordId: string, prefixes: readonly string[]): boolean =>
  prefixes.some(prefix => wordId.startsWith(prefix));

/** How many words are saved of each unit, by its number; those of unique courses count under 0. */
export function savedWordByUnit(
  favorites: FavoriteWords,
  uniqueCoursePairs: readonly string[] = [],
): Record<number, number> {
  const counts: Record<number, number> = {};
  for (const wordId of Object.keys(favorites)) {
    const id = parseContentId(wordId);
    const isUnique = isUniqueCourseWordId(wordId, uniqueCoursePairs);
    if (!isUnique && id?.prefix !== 'a') continue;
    const unit = isUnique ? 0 : unitNumber(id?.unit ?? '');
    counts[unit] = (counts[unit] ?? 0) + 1;
  }
  return counts;
}

export const selectSavedWordsByUnit = createSelector(
  [selectFavoriteWords, selectUniqueCourseLanguages],
  savedWordByUnit,
);

export const selectSavedWordCount = createSelector(
  [selectFavoriteWords],
  favorites => Object.keys(favorites).length,
);

/** Units of saved words. Those that wait have at least one word without its texts. */
export type FavoriteDownloadStatus = {
  unitsNeedToDownload: string[];
  unitsAlreadyDownloaded: string[];
  coursesNeedToDownload: string[];
  coursesAlreadyDownloaded: string[];
};

export function getDownloadStatusForCoursesAndUnits(
  favorites: FavoriteWords,
): FavoriteDownloadStatus {
  const words = Object.entries(favorites).flatMap(([wordId, entry]) => {
    const id = parseContentId(wordId);
    return id ? [{unit: id.unit, isUnique: isUniqueCourseId(id), hasTexts: entry !== true}] : [];
  });
  const unitsOf = (isUnique: boolean, hasTexts: boolean) =>
    [
      ...new Set(
        words
          .filter(word => word.isUnique === isUnique && word.hasTexts === hasTexts)
          .map(({unit}) => unit),
      ),
    ].sort();
  return {
    unitsNeedToDownload: unitsOf(false, false),
    unitsAlreadyDownloaded: unitsOf(false, true),
    coursesNeedToDownload: unitsOf(true, false),
    coursesAlreadyDownloaded: unitsOf(true, true),
  };
}

/** What the list of saved words shows: unique courses first, each course by unit and lesson. */
export function getAssetsFromFavorites(favorites: FavoriteWords): FavoriteAssets[] {
  return Object.entries(favorites)
    .flatMap(([wordId, entry]) => {
      const isOfGeneralCourse = /^[a-z]\d/i.test(wordId);
      return entry === true ? [] : [{wordId, isOfGeneralCourse, assets: entry.assets}];
    })
    .sort(
      (a, b) =>
        Number(a.isOfGeneralCourse) - Number(b.isOfGeneralCourse) || byName(a.wordId, b.wordId),
    )
    .map(({assets}) => assets);
}
