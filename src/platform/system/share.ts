import {Share} from 'react-native';
import type {ShareOptions} from 'react-native-share';
import {wait} from '@/lib/wait';
import {isIOS} from '../platformConstant';
import type {ShareResult} from '../types';

export type {ShareResult};

/**
 * Opens the system's share sheet with a text.
 * @param _copied says that the text was copied, where there is no such sheet
 */
export async function shareText(message: string, _copied: string): Promise<void> {
  // React Native's own sheet ends the app on an unfolded iPhone, which is as wide as an iPad.
  await (isIOS ? openSheet({message}) : Share.share({message}));
}

/** The same with a picture (a PNG on the device); `title` also names the file. */
export async function shareImage(image: {
  path: string;
  title: string;
  message: string;
  /** Says that the picture was downloaded, where there is no sheet. */
  downloaded: string;
}): Promise<ShareResult> {
  const {path, title, message} = image;
  return openSheet({url: `file://${path}`, type: 'image/png', filename: title, title, message});
}

/** An iPhone answers while the sheet still moves out, and ignores what is to close or open meanwhile. */
const SHEET_LEAVING_MS = 600;

async function openSheet(content: ShareOptions): Promise<ShareResult> {
  const {default: sheet} = await import('react-native-share');
  const result = await sheet.open({...content, failOnCancel: false});
  if (isIOS) await wait(SHEET_LEAVING_MS);
  return {dismissedAction: false, ...result};
}
