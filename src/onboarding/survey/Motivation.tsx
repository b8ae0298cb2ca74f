import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {formatClock} from '@/notifications/picker/clock';
import {useWindowSize} from '@/platform/device/windowSize';
import type {ReminderSchedule} from '@/store/slices/reminder';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {MotivationContent} from './surveyContent';

const PICTURE = 152;
const TALL_WINDOW = 700;
const LARGE_PICTURE = 216;

/** What the mascot says between two questions. */
export function Motivation({animation, text}: MotivationContent) {
  const {common} = useTheme().colors;
  const size = useWindowSize().height > TALL_WINDOW ? LARGE_PICTURE : PICTURE;
  return (
    <Message
      picture={
        <LottiePlayer
          source={animation}
          autoPlay
          loop
          testID="MotivationScreen.Animation"
          style={{width: size, height: size}}
        />
      }
    >
      <VUText variant="body.lg.default" color={common[700]} testID="MotivationScreen.Message">
        {text}
      </VUText>
    </Message>
  );
}

/** Asks whether to remind; a preset time is when. */
export function ReminderBell({presetTime}: {presetTime?: ReminderSchedule['reminderTime']}) {
  const text = useText();
  const {background, common} = useTheme().colors;
  return (
    <Message
      picture={
        <ImageBase
          source={ImageAssets.ILLUSTRATION_VANTU_NOTIFICATION_BELL_LG}
          alt="notification bell illustration"
          testID="Motivation.NotificationBellIllustration"
          resizeMode="contain"
          style={{width: 200, height: 180}}
        />
      }
      footer={
        presetTime ? (
          <View
            testID="Motivation.PresetReminderTime"
            style={{
              marginTop: spacing.md,
              padding: spacing.md,
              borderWidth: 2,
              borderRadius: radius.md,
              borderColor: background[100],
            }}
          >
            <VUText variant="body.md.emphasized" color={common[700]} style={{textAlign: 'center'}}>
              {text('txt_desc_reminder_confirmation', formatClock(presetTime))}
            </VUText>
          </View>
        ) : null
      }
    >
      <VUText
        variant="body.lg.emphasized"
        color={common[700]}
        testID="Motivation.ReminderMessage1"
        style={{marginBottom: spacing.sm}}
      >
        {text('txt_p1_learning_reminders_message')}
      </VUText>
      <VUText variant="body.md.default" color={common[700]} testID="Motivation.ReminderMessage2">
        {text('txt_p2_learning_reminders_message')}
      </VUText>
    </Message>
  );
}

/** A picture, and below it a bubble that points to it. */
function Message({
  picture,
  children,
  footer,
}: {
  picture: ReactNode;
  children: ReactNode;
  footer?: ReactNode;
}) {
  const {background, common} = useTheme().colors;
  const line = {borderColor: background[100], backgroundColor: common[50]};
  return (
    <ScrollView
      contentContainerStyle={{padding: spacing.lg, flexGrow: 1, justifyContent: 'center'}}
      style={{flex: 1}}
    >
      <View style={{alignItems: 'center', marginBottom: spacing.lg}}>{picture}</View>
      <View style={[{borderWidth: 2, borderRadius: radius.lg, padding: spacing.md}, line]}>
        <View
          style={[
            {
              position: 'absolute',
              top: -13,
              alignSelf: 'center',
              width: 24,
              height: 24,
              borderLeftWidth: 2,
              borderTopWidth: 2,
              transform: [{rotate: '45deg'}],
            },
            line,
          ]}
        />
        {children}
      </View>
      {footer}
    </ScrollView>
  );
}
