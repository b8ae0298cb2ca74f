import {type StyleProp, View, type ViewStyle} from 'react-native';
import {VoiceInputGraph} from '@/ai-tutor/room-controls/VoiceInputGraph';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import type {PracticeLine} from '../line/practiceLine';
import {useAITutorPracticeScreenStyles} from '../useAITutorPracticeScreenStyles';
import {AITutorPracticeTipsBalloon} from './AITutorPracticeTipsBalloon';

type AITutorPracticeBottomBarProps = {
  isRecording: boolean;
  /** The microphone can't be used yet. */
  isLoading: boolean;
  isKeyboardDisabled?: boolean;
  /** What the learner could say now. */
  tip: PracticeLine | null | undefined;
  isTipsOpen: boolean;
  onToggleTips: () => void;
  onHearTip: () => void;
  onKeyboard: () => void;
  onToggleMic: () => void;
  onHistory: () => void;
  onHangUp: () => void;
};

/** All that the learner can do in a practice. */
export function AITutorPracticeBottomBar({
  isRecording,
  isLoading,
  isKeyboardDisabled = false,
  tip,
  isTipsOpen,
  onToggleTips,
  onHearTip,
  onKeyboard,
  onToggleMic,
  onHistory,
  onHangUp,
}: AITutorPracticeBottomBarProps) {
  const styles = useAITutorPracticeScreenStyles();
  const shownTip = isTipsOpen ? tip : undefined;
  const isListening = isRecording && !isLoading;
  return (
    <View>
      {shownTip ? <AITutorPracticeTipsBalloon phrase={shownTip} onHear={onHearTip} /> : null}
      <View style={styles.bottomBar}>
        <Control name="Tips" label="tips" isOn={!!shownTip} onPress={onToggleTips}>
          {shownTip ? (
            <View style={styles.activeButton}>
              <ImageBase source={ImageAssets.ICON_TUTOR_TIPS_FILL} style={styles.activeIcon} />
            </View>
          ) : (
            <ImageBase source={ImageAssets.ICON_TUTOR_TIPS} style={styles.icon} />
          )}
        </Control>
        <Control
          name="Keyboard"
          label="keyboard"
          isDisabled={isKeyboardDisabled}
          onPress={onKeyboard}
        >
          <ImageBase source={ImageAssets.ICON_TUTOR_KEYBOARD} style={styles.icon} />
        </Control>
        <Control
          name="Mic"
          label="microphone"
          isDisabled={isLoading}
          isOn={isListening}
          onPress={onToggleMic}
          style={[styles.micButton, isListening && styles.micListening]}
        >
          {isListening ? (
            <VoiceInputGraph />
          ) : (
            <ImageBase source={ImageAssets.ICON_TUTOR_MIC} style={styles.micIcon} />
          )}
        </Control>
        <Control name="History" label="chat history" onPress={onHistory}>
          <ImageBase source={ImageAssets.ICON_TUTOR_HISTORY} style={styles.icon} />
        </Control>
        <Control name="HangUp" label="end" onPress={onHangUp}>
          <ImageBase source={ImageAssets.ICON_TUTOR_HANG_UP} style={styles.icon} />
        </Control>
      </View>
    </View>
  );
}

function Control({
  name,
  label,
  isDisabled = false,
  isOn,
  onPress,
  style,
  children,
}: {
  name: string;
  label: string;
  isDisabled?: boolean;
  isOn?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: React.ReactNode;
}) {
  const styles = useAITutorPracticeScreenStyles();
  return (
    <PressableBase
      testID={`AITutorPracticeScreen.${name}`}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{disabled: isDisabled, selected: isOn}}
      isFullWidth={false}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.roundButton, {paddingHorizontal: 0, paddingVertical: 0}, style]}
    >
      {children}
    </PressableBase>
  );
}
