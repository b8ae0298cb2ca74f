/** Of the sentence and of the tiles that fit into it. */
export const WORD_SIZE = {fontSize: 18, lineHeight: 28.8} as const;
