import {Dimensions, useWindowDimensions, type View} from 'react-native';
import type {Frame, Size} from '../types';

export type {Frame, Size};

export function getWindowSize(): Size {
  return Dimensions.get('window');
}

/** The size of the app's window, kept up to date. */
export function useWindowSize(): Size {
  return useWindowDimensions();
}

/** Where a view stands in the app's window. */
export function measureInWindow(view: View): Promise<Frame> {
  return new Promise(resolve => {
    view.measureInWindow((x, y, width, height) => resolve({x, y, width, height}));
  });
}
