import {type ReactNode, useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {GAME_TYPES} from '@/lib/gameTypes';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {OverlayHost} from '@/ui/OverlayHost';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {cancelPlayingSound} from '../sounds/playFile';
import {DotView} from './DotView';
import {SkipButton} from './SkipButton';
import {useMainButtonRoom} from './useMainButtonRoom';

const SLIDE = {duration: 250, easing: Easing.bezier(0.25, 0.1, 0.25, 1)};

export type SlideDirection = 'forward' | 'back';

type HorizontalTransitionProps = {
  children?: ReactNode;
  gameId?: string;
  gameWidth: number;
  isGameModalVisible: boolean;
  gameSlideDirection?: SlideDirection;
  /** Without a title there is no bottom bar. */
  mainButtonTitle?: string | null;
  isContinueEnabled: boolean;
  isAnswerChecked: boolean;
  continueButtonAction: () => void;
  /** Shows the skip button and the dots. */
  isTrialLesson: boolean;
  skipButtonAction: () => void;
  skipLabel: string;
  currentGameIndex: number;
  tutorialsLength: number;
};

/** Slides each new step in, with the main button below it. */
export function HorizontalTransition({
  children,
  gameId,
  gameWidth,
  isGameModalVisible,
  gameSlideDirection = 'forward',
  mainButtonTitle,
  isContinueEnabled,
  isAnswerChecked,
  continueButtonAction,
  isTrialLesson,
  skipButtonAction,
  skipLabel,
  currentGameIndex,
  tutorialsLength,
}: HorizontalTransitionProps) {
  const {background, common} = useTheme().colors;
  const paddingBottom = useMainButtonRoom();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(isGameModalVisible ? withTiming(1, SLIDE) : 0);
  }, [isGameModalVisible, progress]);
  const distance = gameSlideDirection === 'back' ? -gameWidth : gameWidth;
  const slide = useAnimatedStyle(() => ({
    transform: [{translateX: (1 - progress.get()) * distance}],
  }));
  const isDialogue = gameId === GAME_TYPES.DIALOGUE;

  return (
    <Animated.View style={[styles.frame, {backgroundColor: common[50], paddingBottom}, slide]}>
      <OverlayHost>
        <View testID="GameStep" style={styles.game}>
          {children}
        </View>
        {mainButtonTitle ? (
          <View
            style={[
              styles.bottom,
              isDialogue && {borderTopWidth: 1, borderTopColor: background[100]},
            ]}
          >
            {isTrialLesson ? (
              <>
                <SkipButton
                  label={skipLabel}
                  buttonAction={skipButtonAction}
                  isTrial
                  gameWidth={gameWidth}
                />
                <DotView currentGameIndex={currentGameIndex} length={tutorialsLength} />
              </>
            ) : null}
            <ButtonLarge
              labelVariant="label.lg"
              testID="GameContinueButton"
              accessibilityLabel={mainButtonTitle}
              disabled={!isContinueEnabled}
              // The verdict covers it, and has a button of the same name.
              aria-hidden={isAnswerChecked && !isContinueEnabled}
              disabledLook="gray"
              onPress={() => {
                cancelPlayingSound();
                continueButtonAction();
              }}
              style={{flex: 1}}
            >
              {mainButtonTitle}
            </ButtonLarge>
          </View>
        ) : null}
      </OverlayHost>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: {flex: 1, justifyContent: 'space-between'},
  game: {flex: 1},
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: spacing.base,
    paddingHorizontal: spacing.md,
  },
});
