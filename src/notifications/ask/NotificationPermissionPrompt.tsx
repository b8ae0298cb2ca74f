import {ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ImageAssets} from '@/images/imageAssets';
import {BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {Badge} from '@/ui/lists/Badge';
import {useModalBottomInsetStyle} from '@/ui/navigation/useModalBottomInsetStyle';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useCountedText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {PushPromptKind} from '../permission/pushAskMarks';
import {NOTIFICATION_PROMPT_LABELS, useNotificationPromptText} from './promptLabels';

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
  const {primaryButtonText, secondaryButtonText, ...content} = useNotificationPermissionPrompt(
    streakDay,
    kind,
  );
  const {common} = useTheme().colors;
  const {top} = useSafeAreaInsets();
  const style = useModalBottomInsetStyle({
    flex: 1,
    backgroundColor: common[50],
    paddingHorizontal: spacing.md,
    paddingTop: top,
  });
  return (
    <ModalBase isOpen={isOpen} onClose={onDismiss} animationPreset="slide" statusBarTranslucent>
      <View testID={testID} accessibilityViewIsModal style={style}>
        <NotificationPermissionPromptContent {...content} testID={`${testID}.Content`} />
        <BottomNavMain
          buttonBottomPadding={spacing.sm}
          primary={{
            text: primaryButtonText,
            variant: 'primary',
            testID: `${testID}DoneBtn`,
            onPress: onAccept,
          }}
          secondary={{
            text: secondaryButtonText,
            variant: 'secondary',
            testID: `${testID}LaterBtn`,
            onPress: onDismiss,
          }}
        />
      </View>
    </ModalBase>
  );
}

export function useNotificationPermissionPrompt(streakDay: number, kind: PushPromptKind = 'ask') {
  const text = useNotificationPromptText();
  const countedText = useCountedText();
  const isForSettings = kind === 'settings';
  return {
    badgeText: countedText(NOTIFICATION_PROMPT_LABELS.badge.key, streakDay),
    title: streakDay > 1 ? text('titleDays', streakDay) : text('titleDay1'),
    bodyLead: isForSettings ? '' : text('bodyLead'),
    body: text(isForSettings ? 'settingsBody' : 'body'),
    primaryButtonText: text(isForSettings ? 'settingsPrimary' : 'primary'),
    secondaryButtonText: text('secondary'),
  };
}

type ContentProps = Record<'badgeText' | 'title' | 'bodyLead' | 'body' | 'testID', string>;

export function NotificationPermissionPromptContent({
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
