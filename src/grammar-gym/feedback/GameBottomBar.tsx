import {GamesBottomContainer} from '@/exercise/frame/GamesBottomContainer';
import {useMainButtonRoom} from '@/exercise/frame/useMainButtonRoom';
import {spacing} from '@/ui/theme/tokens';

type GameBottomBarProps = {
  text: string;
  isDisabled: boolean;
  onPress?: () => void;
  testID?: string;
};

/** The main button of a game, where that of the feedback will stand. */
export function GameBottomBar({text, ...button}: GameBottomBarProps) {
  const room = useMainButtonRoom();
  return (
    <GamesBottomContainer
      {...button}
      buttonText={text}
      paddingBottom={Math.max(spacing.xs, room)}
    />
  );
}
