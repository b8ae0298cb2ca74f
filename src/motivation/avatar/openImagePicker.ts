import {BugTracker} from '@/backend/errors/bugTracker';
import {hasCamera, pickPhoto, takePhoto} from '@/platform/media/imagePicker';
import {showAlert} from '@/platform/system/alert';
import {requestPermission} from '@/platform/system/permissions';

const CAMERA_QUALITY = 0.5;

/** Lets the learner take or choose a photo; the callback gets its address on the device. */
export async function openImagePicker(onPicked: (address: string) => void): Promise<void> {
  const run = (pick: () => Promise<string | null>) => () => {
    pick().then(address => address && onPicked(address), tellFailure);
  };
  const camera = {
    text: 'Camera',
    onPress: run(async () => {
      if (await isCameraAllowed()) return takePhoto({quality: CAMERA_QUALITY});
      showAlert('Camera permission needed to take pictures.');
      return null;
    }),
  };
  const gallery = {text: 'Gallery', onPress: run(pickPhoto)};
  try {
    const isCameraThere = await hasCamera().catch(() => true);
    showAlert('Select Image', '', isCameraThere ? [camera, gallery] : [gallery], {
      cancelable: true,
    });
  } catch (error) {
    BugTracker.notify(error);
  }
}

async function isCameraAllowed(): Promise<boolean> {
  try {
    const answer = await requestPermission('android.permission.CAMERA', {
      title: 'Camera Permission',
      message: 'This app needs camera access to take pictures.',
      buttonNeutral: 'Ask Me Later',
      buttonNegative: 'Cancel',
      buttonPositive: 'OK',
    });
    return answer === 'granted';
  } catch (error) {
    BugTracker.notify(error);
    return false;
  }
}

function tellFailure(error: unknown) {
  BugTracker.notify(error);
  showAlert(error instanceof Error ? error.message : String(error));
}
