import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import type {Animation} from '@/images/animations';
import {ImageAssets} from '@/images/imageAssets';
import {formatClock} from '@/notifications/picker/clock';
import type {ReminderSchedule} from '@/store/slices/reminder';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {MotivationContent} from './surveyContent';

const PICTURE = 152;
const POINTER = 24;

type ReminderTime = ReminderSchedule['reminderTime'];

/** The mascot in place of a question: with a message, or asking whether to remind. */
export function MotivationOnboardingModal({
  content,
  isSoftNotificationModal,
  presetReminderTime,
}: {
  content?: MotivationContent;
  isSoftNotificationModal: boolean;
  presetReminderTime?: ReminderTime;
}) {
  if (isSoftNotificationModal) return <ReminderBell presetTime={presetReminderTime} />;
  return content ? <Motivation {...content} /> : null;
}

/** What the mascot says between two questions. */
function Motivation({animation, text}: MotivationContent) {
  return (
    <Message picture={<MessageOnboardingBubblePicture animation={animation} />}>
      <MessageOnboardingBubble text={text} />
    </Message>
  );
}

const MessageOnboardingBubblePicture = ({animation}: {animation: Animation}) => (
  <LottiePlayer
    source={animation}
    autoPlay
    loop
    testID="MotivationScreen.Animation"
    style={{width: PICTURE, height: PICTURE}}
  />
);

function MessageOnboardingBubble({text}: {text?: string}) {
  const {common} = useTheme().colors;
  return (
    <Bubble>
      <VUText variant="body.lg.default" color={common[700]} testID="MotivationScreen.Message">
        {text}
      </VUText>
    </Bubble>
  );
}

/** A preset time is when the reminder will come. */
function ReminderBell({presetTime}: {presetTime?: ReminderTime}) {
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
    >
      <Bubble>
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
      </Bubble>
      {presetTime ? (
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
      ) : null}
    </Message>
  );
}

const Message = ({picture, children}: {picture: ReactNode; children: ReactNode}) => (
  <ScrollView
    contentContainerStyle={{padding: spacing.lg, flexGrow: 1, justifyContent: 'center'}}
    style={{flex: 1}}
  >
    <View style={{alignItems: 'flex-start', marginBottom: spacing.lg}}>{picture}</View>
    {children}
  </ScrollView>
);

/** Points to the picture above it. */
function Bubble({children}: {children: ReactNode}) {
  const {background, common} = useTheme().colors;
  const line = {borderColor: background[100], backgroundColor: common[50]};
  return (
    <View style={[{borderWidth: 2, borderRadius: radius.lg, padding: spacing.md}, line]}>
      <View
        style={[
          {
            position: 'absolute',
            top: -13,
            left: 40,
            width: POINTER,
            height: POINTER,
            borderLeftWidth: 2,
            borderTopWidth: 2,
            transform: [{rotate: '45deg'}],
          },
          line,
        ]}
      />
      {children}
    </View>
  );
}
