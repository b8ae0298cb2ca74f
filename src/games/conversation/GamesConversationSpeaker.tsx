import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon, spacing} from '@/ui/theme/tokens';

type GamesConversationSpeakerProps = {
  /** The icon stands to the left of the text. */
  isLeftConversation: boolean;
};

/** Says that a line can be heard. */
export function GamesConversationSpeaker({isLeftConversation}: GamesConversationSpeakerProps) {
  return (
    <ImageBase
      source={ImageAssets.ICON_SOUND_NEW}
      alt="conversation speaker icon"
      style={{
        width: icon.sm,
        height: icon.sm,
        ...(isLeftConversation ? {marginRight: spacing.md} : {marginLeft: spacing.md}),
      }}
    />
  );
}
