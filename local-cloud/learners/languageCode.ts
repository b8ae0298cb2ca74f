import {z} from 'zod';

/** Becomes part of a document's or a file's path. */
export const languageCode = z.string().regex(/^[A-Za-z]{2,4}(-[A-Za-z]+)?$/);
