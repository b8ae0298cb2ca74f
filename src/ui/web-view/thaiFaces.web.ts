import {thaiFace} from './noteStyles';

const FACES = ['400', '700']
  .map(weight => thaiFace(weight, `/fonts/noto-sans-thai-looped-thai-${weight}-normal.woff2`))
  .join('');

/** The lessons' letters as style rules. */
export const useThaiFaces = (): string | undefined => FACES;
