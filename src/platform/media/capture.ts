import {PixelRatio, Platform, type View} from 'react-native';
import {cacheDirectory, move} from '../storage/files';
import type {Size} from '../types';
import {screenView} from './screenView';

/** Draws a view into a PNG of the given size in pixels; gives the file's path. */
export async function captureView(view: View, size: Size): Promise<string> {
  const {captureRef} = await import('react-native-view-shot');
  const measured = getCaptureSize(size, Platform.OS, PixelRatio.get());
  const drawn = toPath(await captureRef(view, {format: 'png', result: 'tmpfile', ...measured}));
  if (Platform.OS !== 'android') return drawn;
  // The library writes to whichever storage has more room. Other apps can be given files of one alone.
  const path = `${cacheDirectory}/${drawn.slice(drawn.lastIndexOf('/') + 1)}`;
  if (path !== drawn) await move(drawn, path);
  return path;
}

/** An iPhone counts in points. */
export function getCaptureSize({width, height}: Size, platform: string, pixelRatio: number): Size {
  const scale = platform === 'ios' ? pixelRatio : 1;
  return {width: width / scale, height: height / scale};
}

/** Draws what the screen shows, without windows over it, into a JPEG; gives the file's path. */
export async function captureScreen({quality}: {quality: number}): Promise<string> {
  const {captureRef} = await import('react-native-view-shot');
  return toPath(await captureRef(screenView, {format: 'jpg', quality, result: 'tmpfile'}));
}

const toPath = (uri: string) => decodeURIComponent(uri.replace(/^file:\/\//, ''));
