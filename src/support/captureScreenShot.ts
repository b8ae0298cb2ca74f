import {BugTracker} from '@/backend/errors/bugTracker';
import {captureScreen} from '@/platform/media/capture';

const JPEG_QUALITY = 0.8;

export type ScreenShot = {
  /** The picture's path on the device, "" without one. */
  uri: string;
  errorMessage?: string;
};

/** Never fails: a report can go without its picture. */
export async function captureScreenShot(): Promise<ScreenShot> {
  try {
    return {uri: await captureScreen({quality: JPEG_QUALITY})};
  } catch (error) {
    BugTracker.notify(error);
    return {uri: '', errorMessage: error instanceof Error ? error.message : 'Unknown error'};
  }
}
