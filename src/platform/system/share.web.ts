import {readBytes} from '../storage/files';
import type {ShareResult} from '../types';
import {showToast} from './toast';

export type {ShareResult};

const SHARED: ShareResult = {success: true, dismissedAction: false, message: 'OK'};
const DISMISSED: ShareResult = {success: false, dismissedAction: true, message: 'CANCELED'};

export async function shareText(message: string, copied: string): Promise<void> {
  if (navigator.canShare?.({text: message})) {
    await openSheet({text: message});
  } else {
    await navigator.clipboard.writeText(message);
    showToast(copied);
  }
}

export async function shareImage(image: {
  path: string;
  title: string;
  message: string;
  downloaded: string;
}): Promise<ShareResult> {
  const {path, title, message, downloaded} = image;
  const bytes = (await readBytes(path)) as Uint8Array<ArrayBuffer>;
  const name = title.endsWith('.png') ? title : `${title}.png`;
  const file = new File([bytes], name, {type: 'image/png'});
  if (navigator.canShare?.({files: [file]})) return openSheet({files: [file], text: message});

  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000);
  showToast(downloaded);
  return SHARED;
}

async function openSheet(content: ShareData): Promise<ShareResult> {
  try {
    await navigator.share(content);
    return SHARED;
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return DISMISSED;
    throw error;
  }
}
