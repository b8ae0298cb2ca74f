import {ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ImageAssets} from '@/images/imageAssets';
import {BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {Badge} from '@/ui/lists/Badge';
import {useModalBottomInsetStyle} from '@/ui/navigation/useModalBottomInsetStyle';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useCountedText, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {PushPromptKind} from '../permission/pushAskMarks';

const TAIL = 16;

type NotificationPermissionPromptProps = {
  isOpen: boolean;
  kind?: PushPromptKind;
  /** The learner's streak, which has just grown. */
  streakDay: number;
  onAccept: () => void;
  onDismiss: () => void;
  testID?: string;
};

/** Asks whether the app may remind the learner, or for the way to the system settings. */
export function NotificationPermissionPrompt({
  isOpen,
  kind = 'ask',
  streakDay,
  onAccept,
  onDismiss,
  testID = 'NotificationPermissionPrompt',
}: NotificationPermissionPromptProps) {
  const text = useText();
  const countedText = useCountedText();
  const {common} = useTheme().colors;
  const {top} = useSafeAreaInsets();
  const style = useModalBottomInsetStyle({
    flex: 1,
    backgroundColor: common[50],
    paddingHorizontal: spacing.md,
    paddingTop: top,
  });
  const isForSettings = kind === 'settings';
  return (
    <ModalBase isOpen={isOpen} onClose={onDismiss} animationPreset="slide" statusBarTranslucent>
      <View testID={testID} accessibilityViewIsModal style={style}>
        <NotificationPermissionPromptContent
          badgeText={countedText('txt_tag_streak_number', streakDay)}
          title={
            streakDay > 1
              ? text('txt_reminder_streak_plural_title', streakDay)
              : text('txt_started_streak')
          }
          bodyLead={isForSettings ? '' : text('txt_desc_notification_ask_learners_p1')}
          body={text(
            isForSettings
              ? 'txt_desc_notification_ask_settings'
              : 'txt_desc_notification_ask_learners_p2',
          )}
          testID={`${testID}.Content`}
        />
        <BottomNavMain
          buttonBottomPadding={spacing.sm}
          primary={{
            text: text(isForSettings ? 'btn_open_settings' : 'btn_yes_remind_me'),
            variant: 'primary',
            testID: `${testID}DoneBtn`,
            onPress: onAccept,
          }}
          secondary={{
            text: text('rateApp_txt_later'),
            variant: 'secondary',
            testID: `${testID}LaterBtn`,
            onPress: onDismiss,
          }}
        />
      </View>
    </ModalBase>
  );
}

type ContentProps = Record<'badgeText' | 'title' | 'bodyLead' | 'body' | 'testID', string>;

function NotificationPermissionPromptContent({
  badgeText,
  title,
  bodyLead,
  body,
  testID,
}: ContentProps) {
  const {background, common} = useTheme().colors;
  return (
    <ScrollView
      testID={testID}
      bounces={false}
      contentContainerStyle={{
        flexGrow: 1,
        alignItems: 'center',
        gap: spacing.md,
        paddingTop: spacing.xxxl,
        paddingBottom: spacing.md,
      }}
    >
      <ImageBase
        source={ImageAssets.ILLUSTRATION_STREAK_NOTIFICATION_MD}
        alt=""
        accessible={false}
        resizeMode="contain"
        style={{width: 196, height: 122}}
      />
      <View testID={`${testID}.Badge`}>
        <Badge styleType="subtle" variant="warning" size="medium" text={badgeText} />
      </View>
      <VUText
        testID={`${testID}.Title`}
        accessibilityRole="header"
        variant="title.sm"
        color={common[700]}
        style={{textAlign: 'center'}}
      >
        {title}
      </VUText>
      <View
        testID={`${testID}.Body`}
        style={{
          width: '100%',
          gap: spacing.sm,
          padding: spacing.md,
          borderWidth: 2,
          borderColor: background[100],
          borderRadius: radius.md,
        }}
      >
        {/* The bubble's tail points at the title. */}
        <View
          style={{
            position: 'absolute',
            top: -TAIL / 2 - 2,
            left: '50%',
            marginLeft: -TAIL / 2,
            width: TAIL,
            height: TAIL,
            borderTopWidth: 2,
            borderLeftWidth: 2,
            borderColor: background[100],
            backgroundColor: common[50],
            transform: [{rotate: '45deg'}],
          }}
        />
        {bodyLead ? (
          <VUText testID={`${testID}.BodyLead`} variant="body.lg.emphasized" color={common[700]}>
            {bodyLead}
          </VUText>
        ) : null}
        <VUText variant="body.lg.default" color={common[700]}>
          {body}
        </VUText>
      </View>
    </ScrollView>
  );
}
