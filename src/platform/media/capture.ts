import type {View} from 'react-native';
import type {Size} from '../types';

/** Draws a view into a PNG of the given size in pixels; gives the file's path. */
export async function captureView(view: View, {width, height}: Size): Promise<string> {
  const {captureRef} = await import('react-native-view-shot');
  const uri = await captureRef(view, {format: 'png', result: 'tmpfile', width, height});
  return decodeURIComponent(uri.replace(/^file:\/\//, ''));
}
