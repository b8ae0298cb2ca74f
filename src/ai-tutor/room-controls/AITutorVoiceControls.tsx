/*
 * Pins a bar to the bottom edge of its parent and puts one large button in it: the microphone
 * toggle while the conversation runs, a continue button once it has ended. It holds no state of
 * its own; recording and loading come in as props, and presses go back out through callbacks. The
 * bar lies over whatever is behind it, so its layout is handed to the parent, which can then leave
 * room for its height.
 */
import type {ReactNode} from 'react';
import {type LayoutChangeEvent, Pressable, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ImageAssets} from '@/images/imageAssets';
import {isIOS} from '@/platform/platformConstant';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {VoiceInputGraph} from './VoiceInputGraph';

type AITutorVoiceControlsProps = {
  isConversationEnded: boolean;
  /** The learner can't speak yet. */
  isLoading: boolean;
  isRecording: boolean;
  /** Stands above the button. */
  accessory?: ReactNode;
  /**
   * Called again when the bar's size changes, for instance when the accessory appears or goes, so
   * a height taken from it stays right.
   */
  onLayout: (event: LayoutChangeEvent) => void;
  onContinuePress: () => void;
  onPress: () => void;
};

/** The microphone at the foot of the room; the way on once the conversation has ended. */
export function AITutorVoiceControls({
  isConversationEnded,
  isLoading,
  isRecording,
  accessory,
  onLayout,
  onContinuePress,
  onPress,
}: AITutorVoiceControlsProps) {
  const text = useText();
  // The bottom inset counts only off iOS, where spacing.sm is added to it; iOS takes the fixed
  // spacing.xl instead.
  const insets = useSafeAreaInsets();
  const {background, neutralsLight} = useTheme().colors;
  return (
    <View
      onLayout={onLayout}
      style={{
        position: 'absolute',
        right: 0,
        bottom: 0,
        left: 0,
        gap: spacing.sm,
        borderTopWidth: 1,
        borderTopColor: background[100],
        paddingHorizontal: spacing.md,
        paddingTop: spacing.sm,
        paddingBottom: isIOS ? spacing.xl : insets.bottom + spacing.sm,
        backgroundColor: neutralsLight[50],
      }}
    >
      {accessory}
      {isConversationEnded ? (
        <ButtonLarge testID="AITutorVoiceControls.ContinueButton" onPress={onContinuePress}>
          {text('btn_continue')}
        </ButtonLarge>
      ) : (
        <MicrophoneButton isLoading={isLoading} isRecording={isRecording} onPress={onPress} />
      )}
    </View>
  );
}

/**
 * Loading decides first: it disables the press, greys the label and shows the muted icon, whatever
 * isRecording says. The label follows isListening alone, so a loading button still reads as the
 * one to tap to speak.
 */
function MicrophoneButton({
  isLoading,
  isRecording,
  onPress,
}: Pick<AITutorVoiceControlsProps, 'isLoading' | 'isRecording' | 'onPress'>) {
  const text = useText();
  const {background, common, neutralsLight, secondary} = useTheme().colors;
  // With isRecording and isLoading both true this is false, so the moving bars and the "end" label
  // wait until loading is over.
  const isListening = isRecording && !isLoading;
  return (
    <Pressable
      testID="AITutorVoiceControls.ToggleButton"
      accessibilityRole="button"
      accessibilityState={{disabled: isLoading}}
      disabled={isLoading}
      onPress={onPress}
      style={({pressed}) => ({
        borderWidth: 2,
        borderColor: background[100],
        borderRadius: radius.md,
        backgroundColor: isLoading ? background[50] : common[50],
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <View
        style={{
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          gap: spacing.sm,
        }}
      >
        {isListening ? (
          <VoiceInputGraph />
        ) : (
          <ImageBase
            source={isLoading ? ImageAssets.ICON_MIC_MUTED : ImageAssets.ICON_MIC_UNMUTED}
            alt="microphone"
            tintColor={isLoading ? neutralsLight[400] : secondary[500]}
            style={{width: icon.md, height: icon.md}}
          />
        )}
        <VUText variant="label.md" color={isLoading ? neutralsLight[400] : common[700]}>
          {text(isListening ? 'btn_end' : 'btn_tap_to_speak')}
        </VUText>
      </View>
    </Pressable>
  );
}
