import {ActivityIndicator, View} from 'react-native';
import Animated, {FadeIn, type SharedValue} from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {RESULT_MODE} from '@/lib/constants';
import {BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {IconButtonCircleStroke} from '@/ui/buttons/IconButtonCircleStroke';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import type {ResultScreenMode} from '../modes/resultModeFlags';
import {useDrop} from './useDrop';

export type ResultScreenBottomSectionProps = {
  mode: ResultScreenMode;
  isReviewTabGame: boolean;
  isTermsToPractice?: boolean;
  /** The activity is still being recorded. */
  isSpinnerVisible: boolean;
  secondaryButtonsYPosition: SharedValue<number>;
  bottomButtonYPosition: SharedValue<number>;
  isShowReplayButton: boolean;
  onRetry: () => void;
  onMainButtonPress: () => void;
  shareMessageOnActivity: () => void;
  buttonTitle: string;
  secondaryButtonTitle: string;
};

export function ResultScreenBottomSection({
  mode,
  isReviewTabGame,
  isTermsToPractice = false,
  isSpinnerVisible,
  secondaryButtonsYPosition,
  bottomButtonYPosition,
  isShowReplayButton,
  onRetry,
  onMainButtonPress,
  shareMessageOnActivity,
  buttonTitle,
  secondaryButtonTitle,
}: ResultScreenBottomSectionProps) {
  const text = useText();
  const {brand} = useTheme().colors;
  const iconsDrop = useDrop(secondaryButtonsYPosition);
  const footerDrop = useDrop(bottomButtonYPosition);
  const isExamFail = mode === RESULT_MODE.EXAM_FAIL;
  const hasIconButtons = !isExamFail && !isTermsToPractice;
  const hasSecondaryButton = (isExamFail || isReviewTabGame) && !isTermsToPractice;

  // As high as the buttons that come, so that nothing above moves when they do.
  const height = (hasIconButtons ? 92 : 0) + (hasSecondaryButton ? 128 : 68);
  if (isSpinnerVisible) {
    return (
      <View style={{height, alignItems: 'center', justifyContent: 'center'}}>
        <ActivityIndicator size="large" color={brand[500]} />
      </View>
    );
  }
  return (
    <Animated.View
      entering={FadeIn.duration(200)}
      style={{minHeight: height, justifyContent: 'flex-end', paddingHorizontal: spacing.md}}
    >
      {hasIconButtons ? (
        <Animated.View
          style={[
            {
              flexDirection: 'row',
              justifyContent: 'center',
              gap: spacing.md,
              marginTop: spacing.sm,
              marginBottom: 'auto',
            },
            iconsDrop,
          ]}
        >
          {isShowReplayButton ? (
            <IconButtonCircleStroke
              image={ImageAssets.BUTTON_REPEAT}
              label={text('btn_restart')}
              testID="ResultScene.Retry"
              onPress={onRetry}
            />
          ) : null}
          <IconButtonCircleStroke
            image={ImageAssets.BUTTON_SHARE}
            label={text('btn_share')}
            onPress={shareMessageOnActivity}
          />
        </Animated.View>
      ) : null}
      <Animated.View style={footerDrop}>
        <BottomNavMain
          primary={{
            text: buttonTitle,
            variant: 'primary',
            testID: 'ResultScene.ContinueButton',
            onPress: isExamFail ? onRetry : onMainButtonPress,
          }}
          secondary={
            hasSecondaryButton
              ? {
                  text: secondaryButtonTitle,
                  variant: 'secondary',
                  onPress: isReviewTabGame ? onRetry : onMainButtonPress,
                }
              : undefined
          }
        />
      </Animated.View>
    </Animated.View>
  );
}
