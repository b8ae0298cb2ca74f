/*
 * Shows an alert with up to two picture sources, and hands the chosen picture's address to the
 * caller's callback. The promise ends once the alert has been requested, not once a picture is
 * there: the buttons start their own work later through `run`. The camera path asks for permission
 * before it opens the camera. Errors while picking go to `tellFailure`, which also informs the
 * learner, while errors in building the alert are only reported.
 */
import {BugTracker} from '@/backend/errors/bugTracker';
import {hasCamera, pickPhoto, takePhoto} from '@/platform/media/imagePicker';
import {isIOS} from '@/platform/platformConstant';
import {type AlertButton, showAlert} from '@/platform/system/alert';
import {requestPermission} from '@/platform/system/permissions';
import type {useText} from '@/ui/texts/useLabels';

type Text = ReturnType<typeof useText>;

const CAMERA_QUALITY = 0.5;

/** Lets the learner take or choose a photo; the callback gets its address on the device. */
export async function openImagePicker(
  onPicked: (address: string) => void,
  text: Text,
): Promise<void> {
  // Turns a picker into a button handler. A null or empty address, as after a refused permission,
  // ends quietly without calling `onPicked`.
  const run = (pick: () => Promise<string | null>) => () => {
    pick().then(address => address && onPicked(address), tellFailure);
  };
  const camera: AlertButton = {
    text: text('txt_photo_camera'),
    onPress: run(async () => {
      if (await isCameraAllowed(text)) return takePhoto({quality: CAMERA_QUALITY});
      showAlert(text('txt_photo_camera_denied'));
      return null;
    }),
  };
  const gallery: AlertButton = {text: text('txt_photo_gallery'), onPress: run(pickPhoto)};
  try {
    // A check that fails counts as a camera being there, so the learner can still try it.
    const isCameraThere = await hasCamera().catch(() => true);
    const buttons = isCameraThere ? [camera, gallery] : [gallery];
    // Only there can't it be cancelled by a tap beside it.
    if (isIOS) buttons.push({text: text('btn_cancel'), style: 'cancel'});
    showAlert(text('txt_photo_select'), '', buttons, {cancelable: true});
  } catch (error) {
    BugTracker.notify(error);
  }
}

async function isCameraAllowed(text: Text): Promise<boolean> {
  try {
    const answer = await requestPermission('android.permission.CAMERA', {
      title: text('txt_photo_permission'),
      message: text('txt_photo_permission_desc'),
      buttonNeutral: text('txt_photo_permission_later'),
      buttonNegative: text('btn_cancel'),
      buttonPositive: 'OK',
    });
    // Any answer but 'granted' counts as a refusal, as does an error, so `openImagePicker` then
    // shows the denied message.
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
