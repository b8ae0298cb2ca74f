import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {GamesBottomContainer} from '@/exercise/frame/GamesBottomContainer';
import {spacing} from '@/ui/theme/tokens';

type GameBottomBarProps = {
  text: string;
  isDisabled: boolean;
  onPress?: () => void;
  testID?: string;
};

/** The main button of a game, where that of the feedback will stand. */
export function GameBottomBar({text, ...button}: GameBottomBarProps) {
  const {bottom} = useSafeAreaInsets();
  return (
    <GamesBottomContainer
      {...button}
      buttonText={text}
      paddingBottom={Math.max(spacing.xs, bottom)}
    />
  );
}
