/*
 * Draws a speaker icon in the theme's colours and hands the press to its caller; it plays no sound
 * itself and shows no playing state.
 */
import {ImageAssets} from '@/images/imageAssets';
import {IconButton} from '@/ui/buttons/IconButton';
import {useTheme} from '@/ui/theme/theme';

/** Has the tutor say the line beside it. */
export function SpeakerButton({testID, onPress}: {testID: string; onPress: () => void}) {
  const {background, common} = useTheme().colors;
  return (
    <IconButton
      testID={testID}
      image={ImageAssets.SOUND_SETTING}
      alt="speaker"
      borderColor={background[100]}
      backgroundColor={common[50]}
      onPress={onPress}
    />
  );
}
