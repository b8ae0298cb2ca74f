import {PixelRatio, Platform, type View} from 'react-native';
import type {Size} from '../types';
import {screenView} from './screenView';

/** Draws a view into a PNG of the given size in pixels; gives the file's path. */
export async function captureView(view: View, {width, height}: Size): Promise<string> {
  const {captureRef} = await import('react-native-view-shot');
  // An iPhone counts in points.
  const scale = Platform.OS === 'ios' ? PixelRatio.get() : 1;
  const uri = await captureRef(view, {
    format: 'png',
    result: 'tmpfile',
    width: width / scale,
    height: height / scale,
  });
  return toPath(uri);
}

/** Draws what the screen shows, without windows over it, into a JPEG; gives the file's path. */
export async function captureScreen({quality}: {quality: number}): Promise<string> {
  const {captureRef} = await import('react-native-view-shot');
  return toPath(await captureRef(screenView, {format: 'jpg', quality, result: 'tmpfile'}));
}

const toPath = (uri: string) => decodeURIComponent(uri.replace(/^file:\/\//, ''));
