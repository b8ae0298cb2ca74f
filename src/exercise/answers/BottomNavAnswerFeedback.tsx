import type {ReactNode} from 'react';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {useAnnouncement} from '@/platform/system/announcement';
import type {SpeakingScore} from '@/speaking/score/speakingScore';
import {useAppSelector} from '@/store/hooks';
import {selectIsShowQuitModal} from '@/store/slices/localSettings';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {InOverlayHost} from '@/ui/OverlayHost';
import {Glyph} from '@/ui/pictures/Glyph';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {
  type AnswerFeedbackVariant,
  BottomNavAnswerFeedbackVariant as Variant,
} from '../frame/bottomKinds';
import {feedbackLooks} from './feedbackLooks';
import {HiddenButton} from './HiddenButton';
import {IconButtonSmall} from './IconButtonSmall';
import {ModalGameResultsContent} from './ModalGameResultsContent';

type BottomNavAnswerFeedbackProps = {
  variant: AnswerFeedbackVariant;
  title?: string;
  answer?: string;
  answerTranscript?: string;
  translation?: string;
  correctTranslatedAsset?: string;
  isShowRetryButton?: boolean;
  isShowResultIcon?: boolean;
  isGameInNativeLang?: boolean;
  isSpeakingGame?: boolean;
  isListeningGame?: boolean;
  isWritingGame?: boolean;
  isConversationGame?: boolean;
  /** The report flag, which is drawn only with it. */
  onInfoIconPress?: () => void;
  onReplyPress?: () => void;
  onPressContinueButton?: () => void;
  speakingScore?: SpeakingScore;
  score?: number;
  isAudioRecordPlaying?: boolean;
  startPlayRecord?: () => void;
  stopPlayRecord?: () => void;
  /** Of the default variant: the learner may go on, not only skip. */
  isAlreadyFlipped?: boolean;
  testID?: string;
  /** In place of the right answer. */
  children?: ReactNode;
  primaryLabel?: string;
  secondaryLabel?: string;
};

/** The verdict on an answer and the way on. The default variant is a plain button. */
export function BottomNavAnswerFeedback(props: BottomNavAnswerFeedbackProps) {
  const {variant, isAlreadyFlipped, onPressContinueButton, testID = 'GameContinueBtn'} = props;
  const text = useText();
  if (variant !== Variant.DEFAULT) return <FeedbackSheet {...props} variant={variant} />;
  return (
    <ButtonLarge
      variant={isAlreadyFlipped ? 'primary' : 'tertiary'}
      testID={testID}
      onPress={onPressContinueButton}
    >
      {text(isAlreadyFlipped ? 'writing_txt_next' : 'modal_txt_onboard_skip')}
    </ButtonLarge>
  );
}

function FeedbackSheet({
  variant,
  title,
  isShowRetryButton = false,
  isShowResultIcon = true,
  isSpeakingGame = false,
  isListeningGame = false,
  isWritingGame = false,
  isConversationGame = false,
  onInfoIconPress,
  onReplyPress,
  onPressContinueButton,
  speakingScore,
  testID = 'GameContinueBtn',
  children,
  primaryLabel,
  secondaryLabel,
  ...content
}: BottomNavAnswerFeedbackProps & {variant: keyof typeof feedbackLooks}) {
  const text = useText();
  const {common} = useTheme().colors;
  const isQuitting = useAppSelector(selectIsShowQuitModal);
  const look = feedbackLooks[variant];
  const defaultTitle =
    variant === Variant.SUCCESS && isWritingGame ? 'writing_txt_excellent' : look.title;
  const shownTitle = title || text(defaultTitle);
  useAnnouncement(shownTitle);
  const hasAnswer =
    !isConversationGame && (variant !== Variant.SUCCESS || isListeningGame || isSpeakingGame);

  return (
    <InOverlayHost>
      <VUBottomSheet
        isOpen={!isQuitting}
        testID="BottomNavAnswerFeedback"
        disableOverlay
        hideDragIndicator
        preventDismiss
        enablePanDownToClose={false}
        borderTopRadius={0}
        borderTopWidth={1}
        borderTopColor={look.border}
        contentBackgroundColor={look.fill}
        contentStyle={{paddingHorizontal: spacing.md, paddingTop: spacing.sm}}
      >
        <View
          accessibilityLiveRegion="polite"
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            gap: spacing.sm,
            minHeight: icon.xxl,
          }}
        >
          {isShowResultIcon ? (
            <View
              style={{
                width: icon.md,
                height: icon.md,
                borderRadius: radius.round,
                alignItems: 'center',
                justifyContent: 'center',
                backgroundColor: look.badge,
              }}
            >
              <Glyph name={look.glyph} size={16} color={common[50]} weight={3} />
            </View>
          ) : null}
          <VUText variant="label.xl" color={look.text} style={{flex: 1}}>
            {shownTitle}
          </VUText>
          {onInfoIconPress ? (
            <View testID="BottomNavAnswerFeedback.Info">
              <IconButtonSmall
                testID="BottomNavAnswerFeedback.InfoIcon"
                image={ImageAssets.REPORT_FLAG_OUTLINE}
                alt="report icon"
                color={look.badge}
                onPress={onInfoIconPress}
              />
            </View>
          ) : null}
        </View>
        {children ??
          (hasAnswer ? (
            <ModalGameResultsContent
              {...content}
              variant={variant}
              textColor={look.text}
              isSpeakingGame={isSpeakingGame}
              speakingResultCorrectParts={speakingScore?.correctParts}
            />
          ) : null)}
        {isShowRetryButton ? (
          <HiddenButton color={look.retry} onPress={onReplyPress}>
            {secondaryLabel ?? text('speaking_btn_try_again')}
          </HiddenButton>
        ) : null}
        <ButtonLarge
          labelVariant="label.lg"
          variant={variant}
          testID={testID}
          onPress={onPressContinueButton}
          // It stands where the button that checked the answer stood.
          style={{marginTop: spacing.xs, marginBottom: spacing.base - spacing.sm}}
        >
          {primaryLabel ?? text('btn_continue')}
        </ButtonLarge>
      </VUBottomSheet>
    </InOverlayHost>
  );
}
