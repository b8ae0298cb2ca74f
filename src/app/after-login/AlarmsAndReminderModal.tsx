import {ImageAssets} from '@/images/imageAssets';
import {openAlarmsAndReminderSetting} from '@/notifications/schedule/exactAlarms';
import {useAppDispatch} from '@/store/hooks';
import {updateAlarmsAndReminderPermission} from '@/store/slices/reminder';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** Explains once why reminders at the exact minute need a permission, and leads to it. */
export function AlarmsAndReminderModal({testID}: {testID?: string}) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {common, neutralsDark, primary} = useTheme().colors;

  const finish = () => dispatch(updateAlarmsAndReminderPermission(true));

  return (
    <VUBottomSheet
      isOpen
      onClose={finish}
      testID={testID}
      contentBackgroundColor={common[50]}
      contentStyle={{padding: spacing.md, gap: spacing.md}}
    >
      <VUText variant="title.sm" color={common[700]} accessibilityRole="header">
        {text('txt_alarm_permission')}
      </VUText>
      <ImageBase
        source={ImageAssets.ICON_NOTIFICATION_BELL}
        alt="notification bell icon"
        resizeMode="contain"
        style={{alignSelf: 'center', width: 96, height: 96}}
      />
      <VUText variant="body.md.default" color={common[700]}>
        {text('txt_desc_alarm_permission')}
      </VUText>
      <ButtonLarge
        variant="primary"
        labelVariant="label.lg"
        testID={testID && `${testID}.EnableButton`}
        style={{width: '99%', alignSelf: 'center'}}
        onPress={() => {
          void openAlarmsAndReminderSetting();
          finish();
        }}
      >
        {text('btn_enable_reminders')}
      </ButtonLarge>
      <ButtonLarge
        labelVariant="label.lg"
        testID={testID && `${testID}.LaterButton`}
        style={{backgroundColor: primary[50]}}
        textStyle={{color: neutralsDark[400]}}
        onPress={finish}
      >
        {text('rateApp_txt_later')}
      </ButtonLarge>
    </VUBottomSheet>
  );
}
