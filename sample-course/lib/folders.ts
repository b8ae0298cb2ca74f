import {join} from 'node:path';

export const SOURCES = join(__dirname, '..');
/** The files that the app downloads, at the paths at which it asks for them. */
export const CONTENT = join(SOURCES, 'content');
