import {PixelRatio} from 'react-native';

/** The size in which to fetch remote pictures: as sharp as the screen, "3" at most. */
export function getFirebaseImageScale(pixelRatio = PixelRatio.get()): '1' | '2' | '3' {
  if (pixelRatio <= 1) return '1';
  return pixelRatio <= 2 ? '2' : '3';
}
