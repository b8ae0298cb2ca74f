import {type ReactNode, useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {ProgressBar} from '@/ui/feedback/ProgressBar';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {IconButtonSmall} from '../answers/IconButtonSmall';
import {LivesMiniView} from './LivesMiniView';

const FLASH = {duration: 150};

type GameNavigationBarProps = {
  /** Also what Android's back button does. */
  onBackButtonPress: () => void;
  /** Shows the settings button. */
  setIsSettingModalVisible?: (isVisible: boolean) => void;
  isExam?: boolean;
  progressBarWidth?: number;
  completedPercentage?: number;
  currentLives?: number;
  isShowCrowns?: boolean;
  isAnswerChecked?: boolean;
  progressAccessory?: ReactNode;
  progressAccessibilityLabel?: string;
  centerAccessory?: ReactNode;
};

/** The top of every game: the way out, the crowns and how far the learner has come. */
export function GameNavigationBar({
  onBackButtonPress,
  setIsSettingModalVisible,
  isExam,
  progressBarWidth,
  completedPercentage = 0,
  currentLives,
  isShowCrowns = false,
  isAnswerChecked = false,
  progressAccessory,
  progressAccessibilityLabel,
  centerAccessory,
}: GameNavigationBarProps) {
  const {blueLight} = useTheme().colors;
  const text = useText();

  useHardwareBackHandler(onBackButtonPress);

  const opacity = useSharedValue(1);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the crowns blink whenever their number changes
  useEffect(() => {
    const blink = [0, 1, 0, 1, 0, 1].map(target => withTiming(target, FLASH));
    opacity.set(withSequence(...blink));
  }, [currentLives, opacity]);
  const flash = useAnimatedStyle(() => ({opacity: opacity.get()}));

  return (
    <View style={styles.bar}>
      <View style={styles.top}>
        <IconButtonSmall
          testID="GameNavigationBar.CloseButton"
          image={ImageAssets.NEW_ICON_CLOSE}
          alt="close"
          onPress={onBackButtonPress}
          style={styles.button}
        />
        <Animated.View style={flash}>
          {isShowCrowns ? <LivesMiniView numberOfLives={currentLives} isExam={isExam} /> : null}
        </Animated.View>
        {setIsSettingModalVisible ? (
          <IconButtonSmall
            testID="GameNavigationBar.SettingsButton"
            image={ImageAssets.SETTING_ICON_NEW}
            alt="settings"
            disabled={isAnswerChecked}
            onPress={() => setIsSettingModalVisible(true)}
            style={styles.button}
          />
        ) : (
          <View style={{width: icon.xxl}} />
        )}
        {centerAccessory ? <View style={styles.center}>{centerAccessory}</View> : null}
      </View>
      <View style={styles.progress}>
        <ProgressBar
          completedPercentage={completedPercentage}
          width={progressBarWidth || undefined}
          colorBar={blueLight[300]}
          accessibilityLabel={progressAccessibilityLabel ?? text('txt_progress')}
          customMainContainerStyle={{flex: 1}}
        />
        {progressAccessory}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {width: '100%', paddingHorizontal: spacing.md, paddingBottom: spacing.sm},
  top: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  center: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  button: {marginHorizontal: -spacing.base},
  progress: {flexDirection: 'row', alignItems: 'center', gap: spacing.sm},
});
