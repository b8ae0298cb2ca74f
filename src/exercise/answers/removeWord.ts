type LessonMap = Readonly<Record<string, unknown>>;

/** Leaves one item out of every lesson. */
export const removeSpecificWord = <Items extends LessonMap>(
  lessons: readonly Items[],
  contentId: string,
): Items[] =>
  lessons.map(items => {
    const {[contentId]: _, ...others} = items;
    return others as Items;
  });

/** The same for learners of one language pair only. */
export const removeWordForTargetAndNativeLanguage = <Items extends LessonMap>(
  lessons: Items[],
  native: string,
  target: string,
  affectedNative: string,
  affectedTarget: string,
  contentId: string,
): Items[] =>
  native === affectedNative && target === affectedTarget
    ? removeSpecificWord(lessons, contentId)
    : lessons;
