/** The words that have a picture of their own, by content id. */
export const wordPictures: Readonly<Record<string, number>> = {}; // PENDING the pictures
