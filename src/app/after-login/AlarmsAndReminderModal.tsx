import {BugTracker} from '@/backend/errors/bugTracker';
import {ImageAssets} from '@/images/imageAssets';
import {openAlarmsAndReminderSetting} from '@/platform/system/settingsPages';
import {useAppDispatch} from '@/store/hooks';
import {updateAlarmsAndReminderPermission} from '@/store/slices/reminder';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';

/** Explains once why reminders at the exact minute need a permission, and leads to it. */
export function AlarmsAndReminderModal({testID}: {testID?: string}) {
  const dispatch = useAppDispatch();
  const text = useText();

  const finish = () => dispatch(updateAlarmsAndReminderPermission(true));

  return (
    <BottomSheetOptions
      isOpen
      variant="basic"
      onClose={finish}
      testID={testID}
      title={text('txt_alarm_permission')}
      picture={
        <ImageBase
          source={ImageAssets.ICON_NOTIFICATION_BELL}
          alt="notification bell icon"
          resizeMode="contain"
          style={{width: 96, height: 96}}
        />
      }
      content={text('txt_desc_alarm_permission')}
      primaryBtnText={text('btn_enable_reminders')}
      primaryTestID={testID && `${testID}.EnableButton`}
      onPrimaryBtnPress={() => {
        openAlarmsAndReminderSetting().catch(BugTracker.notify);
        finish();
      }}
      secondaryBtnText={text('rateApp_txt_later')}
      secondaryTestID={testID && `${testID}.LaterButton`}
    />
  );
}
