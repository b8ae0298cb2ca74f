import {useEffect} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {THAI_LANGUAGE_CODE} from '@/lib/appConstants';
import {openAppSettings} from '@/platform/system/settingsPages';
import {useAppStore} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import {
  requestMicrophoneAndStoragePermissions,
  requestMicrophoneAndStoragePermissionsAzure,
} from './microphonePermission';

/**
 * Leads to the system's settings when the microphone is blocked. It asks for the microphone as soon
 * as it is placed on a screen, also while it is closed.
 */
export function SpeakingPermissionModal({
  isPermissionGranted,
  setIsPermissionGranted,
}: {
  /** The sheet is open. */
  isPermissionGranted: boolean;
  setIsPermissionGranted: (isOpen: boolean) => void;
}) {
  const text = useText();
  const store = useAppStore();
  const close = () => setIsPermissionGranted(false);

  useEffect(() => {
    const isThai = selectTargetLanguage(store.getState()) === THAI_LANGUAGE_CODE;
    void (isThai
      ? requestMicrophoneAndStoragePermissionsAzure()
      : requestMicrophoneAndStoragePermissions());
  }, [store]);

  return (
    <BottomSheetOptions
      testID="SpeakingPermissionModal"
      variant="basic"
      isOpen={isPermissionGranted}
      onClose={close}
      title={text('txt_speaking_permission')}
      content={text('modal_txt_mic_permission_description')}
      primaryBtnText={text('btn_allow')}
      onPrimaryBtnPress={() => {
        close();
        openAppSettings().catch(BugTracker.notify);
      }}
    />
  );
}
