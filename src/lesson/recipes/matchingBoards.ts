/** The boards of the matching game by the positions of the words on them. */
export const MATCHING_BOARDS: Readonly<Record<string, number>> = {'0,1,2': 0, '0,1,3': 1};

export const matchingBoardOf = (options: readonly number[]): number | undefined =>
  MATCHING_BOARDS[options.join(',')];

export const isMatchingBoard = (options: readonly number[]): boolean =>
  matchingBoardOf(options) !== undefined;
