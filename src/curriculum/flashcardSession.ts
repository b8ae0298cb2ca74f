/** How analytics names a flashcard review of one unit or of several. */
export const flashcardSessionProperties = (
  unitIds: readonly string[] | undefined,
  isShuffled: boolean,
  unitId?: number,
) => ({
  review_type: 'flashcard_flip',
  setting: isShuffled ? 'shuffled' : 'sequential',
  ...(unitIds && unitIds.length > 1 ? {deck_count: unitIds.length} : {unit_id: unitId}),
});
