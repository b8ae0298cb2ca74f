import {BugTracker} from '@/backend/errors/bugTracker';
import {namedImages} from '@/images/namedImages';
import {openAlarmsAndReminderSetting} from '@/platform/system/settingsPages';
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
        source={namedImages.ICON_NOTIFICATION_BELL}
        alt="notification bell icon"
        resizeMode="contain"
        style={{alignSelf: 'center', width: 96, height: 96}}
      />
      <VUText variant="body.md.default" color={common[700]}>
        {text('txt_desc_alarm_permission')}
      </VUText>
      <ButtonLarge
        variant="primary"
        testID={testID && `${testID}.EnableButton`}
        style={{width: '99%', alignSelf: 'center'}}
        onPress={() => {
          openAlarmsAndReminderSetting().catch(BugTracker.notify);
          finish();
        }}
      >
        <VUText variant="label.lg" color={common[50]}>
          {text('btn_enable_reminders')}
        </VUText>
      </ButtonLarge>
      <ButtonLarge
        testID={testID && `${testID}.LaterButton`}
        style={{backgroundColor: primary[50]}}
        onPress={finish}
      >
        <VUText variant="label.lg" color={neutralsDark[400]}>
          {text('rateApp_txt_later')}
        </VUText>
      </ButtonLarge>
    </VUBottomSheet>
  );
}
