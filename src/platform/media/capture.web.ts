import type {View} from 'react-native';
import {randomId} from '../device/randomId';
import {cacheDirectory, writeFile} from '../storage/files';
import type {Size} from '../types';
import {screenView} from './screenView';

export async function captureView(view: View, {width, height}: Size): Promise<string> {
  const {getFontEmbedCSS, toBlob} = await import('html-to-image');
  const element = view as unknown as HTMLElement;
  const blob = await toBlob(element, {
    width: element.offsetWidth,
    height: element.offsetHeight,
    canvasWidth: width,
    canvasHeight: height,
    pixelRatio: 1,
    fontEmbedCSS: await getFontEmbedCSS(namingFontsOf(element)),
    // The preview on the screen may be scaled down.
    style: {transform: 'none'},
  });
  if (!blob) throw new Error('The picture could not be drawn');
  return keep(blob, 'png');
}

export async function captureScreen({quality}: {quality: number}): Promise<string> {
  const {getFontEmbedCSS, toCanvas} = await import('html-to-image');
  const element = screenView.current as unknown as HTMLElement;
  const canvas = await toCanvas(element, {
    pixelRatio: 1,
    backgroundColor: 'white',
    fontEmbedCSS: await getFontEmbedCSS(namingFontsOf(element)),
    // The screens below stay in the page, hidden.
    filter: node => !(node instanceof Element) || getComputedStyle(node).display !== 'none',
  });
  const blob = await new Promise<Blob | null>(resolve =>
    canvas.toBlob(resolve, 'image/jpeg', quality),
  );
  if (!blob) throw new Error('The picture could not be drawn');
  return keep(blob, 'jpeg');
}

async function keep(blob: Blob, extension: string): Promise<string> {
  const path = `${cacheDirectory}/${randomId()}.${extension}`;
  await writeFile(path, new Uint8Array(await blob.arrayBuffer()));
  return path;
}

/** The library looks for fonts in elements only and would miss those of texts in drawings. */
function namingFontsOf(element: HTMLElement): HTMLElement {
  const names = document.createElement('div');
  names.style.fontFamily = [...element.querySelectorAll('*')]
    .map(part => getComputedStyle(part).fontFamily)
    .join();
  return names;
}
