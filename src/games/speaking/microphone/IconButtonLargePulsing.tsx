import {ActivityIndicator} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {IconButton} from '@/ui/buttons/IconButton';
import {useTheme} from '@/ui/theme/theme';
import {icon} from '@/ui/theme/tokens';

/** The microphone: blue while it listens. */
export function IconButtonLargePulsing({
  onPress,
  isSpeaking,
  isLoading = false,
  disabled = false,
}: {
  onPress: () => void;
  isSpeaking: boolean;
  isLoading?: boolean;
  disabled?: boolean;
}) {
  const {blueLight, common, neutralsLight} = useTheme().colors;
  const isDisabled = disabled || isLoading;
  const borderColor = isSpeaking ? common[50] : neutralsLight[200];
  return (
    <IconButton
      testID="IconButtonLargePulsing.MicrophoneButton"
      alt={isSpeaking ? 'active microphone' : 'inactive microphone'}
      image={isSpeaking ? ImageAssets.WHITE_MIC : ImageAssets.BLACK_MIC}
      iconElement={
        isLoading ? (
          <ActivityIndicator
            testID="IconButtonLargePulsing.LoadingIndicator"
            size="small"
            color={borderColor}
          />
        ) : null
      }
      disabled={isDisabled}
      onPress={onPress}
      size={icon.xxxl}
      imageSize={icon.xxl}
      borderColor={borderColor}
      backgroundColor={isSpeaking ? blueLight[600] : common[50]}
      style={{padding: 0, opacity: isDisabled ? 0.6 : 1}}
    />
  );
}
