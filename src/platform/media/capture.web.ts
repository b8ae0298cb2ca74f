import type {View} from 'react-native';
import {randomId} from '../device/randomId';
import {cacheDirectory, writeFile} from '../storage/files';
import type {Size} from '../types';

export async function captureView(view: View, {width, height}: Size): Promise<string> {
  const {toBlob} = await import('html-to-image');
  const element = view as unknown as HTMLElement;
  const blob = await toBlob(element, {
    width: element.offsetWidth,
    height: element.offsetHeight,
    canvasWidth: width,
    canvasHeight: height,
    pixelRatio: 1,
    // The preview on the screen may be scaled down.
    style: {transform: 'none'},
  });
  if (!blob) throw new Error('The picture could not be drawn');
  const path = `${cacheDirectory}/${randomId()}.png`;
  await writeFile(path, new Uint8Array(await blob.arrayBuffer()));
  return path;
}
