import type {View} from 'react-native';
import {isSafari} from '../browser/isSafari.web';
import {randomId} from '../device/randomId';
import {cacheDirectory, writeFile} from '../storage/files';
import type {Size} from '../types';
import {screenView} from './screenView';

export async function captureView(view: View, {width, height}: Size): Promise<string> {
  const {getFontEmbedCSS, toBlob} = await import('html-to-image');
  const element = view as unknown as HTMLElement;
  const options = {
    width: element.offsetWidth,
    height: element.offsetHeight,
    canvasWidth: width,
    canvasHeight: height,
    pixelRatio: 1,
    fontEmbedCSS: await getFontEmbedCSS(namingFontsOf(element)),
    // The preview on the screen may be scaled down.
    style: {transform: 'none'},
  };
  const blob = await withPictures(() => toBlob(element, options));
  if (!blob) throw new Error('The picture could not be drawn');
  return keep(blob, 'png');
}

export async function captureScreen({quality}: {quality: number}): Promise<string> {
  const {getFontEmbedCSS, toCanvas} = await import('html-to-image');
  const element = screenView.current as unknown as HTMLElement;
  const options = {
    pixelRatio: 1,
    backgroundColor: 'white',
    fontEmbedCSS: await getFontEmbedCSS(namingFontsOf(element)),
    // The screens below stay in the page, hidden.
    filter: (node: Node) => !(node instanceof Element) || getComputedStyle(node).display !== 'none',
  };
  const canvas = await withPictures(() => toCanvas(element, options));
  const blob = await new Promise<Blob | null>(resolve =>
    canvas.toBlob(resolve, 'image/jpeg', quality),
  );
  if (!blob) throw new Error('The picture could not be drawn');
  return keep(blob, 'jpeg');
}

/** Safari draws before it has read the pictures, and has them ready for the next time. */
async function withPictures<Drawing>(draw: () => Promise<Drawing>): Promise<Drawing> {
  if (isSafari) await draw();
  return draw();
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
