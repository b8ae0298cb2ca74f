import {View} from 'react-native';
import {useAppSelector} from '@/store/hooks';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {typographyTokens} from '@/ui/theme/typography';
import {VUText} from '@/ui/typography/VUText';
import {selectIsRateLimited} from '../speakingLimit';
import {IconButtonLargePulsing} from './IconButtonLargePulsing';
import {MicLevelBars} from './MicLevelBars';
import {useMicTapCooldown} from './useMicTapCooldown';

/** As high as the bars, so that nothing moves when they take the text's place. */
const HINT_HEIGHT = spacing.xl + typographyTokens.body.md.default.lineHeight;

type SpeakingGameBottomProps = {
  isSpeaking: boolean;
  isMicLoading?: boolean;
  micLoadingText?: string;
  /** The result has buttons of its own. */
  isInGameResultModalVisible: boolean;
  toggleSpeaking: () => void;
  onSkip: () => void;
};

/** The microphone, what it hears, and the way past the exercise. */
export function SpeakingGameBottom({
  isSpeaking,
  isMicLoading = false,
  micLoadingText,
  isInGameResultModalVisible,
  toggleSpeaking,
  onSkip,
}: SpeakingGameBottomProps) {
  const text = useText();
  const {neutralsDark} = useTheme().colors;
  const {isCoolingDown, runIfNotCoolingDown} = useMicTapCooldown();
  const isRateLimited = useAppSelector(selectIsRateLimited);
  if (isInGameResultModalVisible) return null;
  const hint = (isMicLoading && micLoadingText) || text('speaking_txt_press_button_to_record');
  return (
    <View style={{alignItems: 'center', paddingBottom: spacing.base}}>
      <IconButtonLargePulsing
        isSpeaking={isSpeaking}
        isLoading={isMicLoading}
        disabled={isCoolingDown}
        onPress={() => runIfNotCoolingDown(toggleSpeaking)}
      />
      <View style={{minHeight: HINT_HEIGHT, justifyContent: 'center'}}>
        {isSpeaking ? (
          <MicLevelBars />
        ) : (
          <VUText
            variant="body.md.default"
            color={neutralsDark[200]}
            style={{textAlign: 'center'}}
            accessibilityLiveRegion="polite"
          >
            {hint}
          </VUText>
        )}
      </View>
      <ButtonLarge
        labelVariant="label.lg"
        testID="SpeakingGameBottom.SkipButton"
        variant="quitModalButton"
        disabled={isRateLimited}
        onPress={onSkip}
        style={{minHeight: 44, marginBottom: spacing.sm}}
      >
        {text('writing_skip')}
      </ButtonLarge>
      {/* The way on opens with the result. */}
      <ButtonLarge labelVariant="label.lg" testID="GameContinueButton" disabled disabledLook="gray">
        {text('btn_continue')}
      </ButtonLarge>
    </View>
  );
}
