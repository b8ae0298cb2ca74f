import {ImageAssets} from '@/images/imageAssets';
import {PLAY_ANIMATION, SHOW_GUIDE, WRITING_MODE} from '@/lib/constants';
import {useText} from '@/ui/texts/useLabels';

export type WritingMode = typeof PLAY_ANIMATION | typeof SHOW_GUIDE | typeof WRITING_MODE;

/** The ways to work on a character, from watching to writing it by heart. */
export function useWritingGameData() {
  const text = useText();
  return [
    {
      mode: PLAY_ANIMATION,
      label: text('game_writing_nav_animation'),
      image: ImageAssets.WRITEING_GAME_ANIMATION_ICON,
      activeImage: ImageAssets.PLAY_ICON_ACTIVE,
    },
    {
      mode: SHOW_GUIDE,
      label: text('game_writing_nav_practice'),
      image: ImageAssets.WRITEING_GAME_PRACTICE_ICON,
      activeImage: ImageAssets.WRITEING_GAME_PRACTICE_ICON,
    },
    {
      mode: WRITING_MODE,
      label: text('game_writing_nav_write'),
      image: ImageAssets.WRITEING_GAME_WRITE_ICON,
      activeImage: ImageAssets.WRITEING_GAME_WRITE_ACTIVE_ICON,
    },
  ] as const;
}
