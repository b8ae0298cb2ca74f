import {memo} from 'react';
import type {ImageSourcePropType} from 'react-native';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon} from '@/ui/theme/tokens';
import {ChatRow, type ChatRowProps} from './ChatRow';
import {
  GamesConversationBubbles,
  type GamesConversationBubblesProps,
} from './GamesConversationBubbles';

type GamesConversationProps = Omit<GamesConversationBubblesProps, 'onPlaceholderPress'> &
  Pick<ChatRowProps, 'index' | 'isLeftConversation'> & {
    profileImage: ImageSourcePropType;
    onPress: (index: number) => void;
    onPlaceholderPress: (index: number) => void;
  };

/** One line of a dialogue, with who says it. The others rest while a word goes into one of them. */
export const GamesConversation = memo(function GamesConversation({
  index,
  isLeftConversation,
  profileImage,
  onPress,
  onPlaceholderPress,
  ...bubble
}: GamesConversationProps) {
  return (
    <ChatRow
      index={index}
      isLeftConversation={isLeftConversation}
      avatar={
        <ImageBase
          source={profileImage}
          alt="conversation participant"
          style={{width: icon.xl, height: icon.xl}}
        />
      }
      isHighlighted={bubble.currentHighlight}
      hasButtons={!!bubble.hiddenWord}
      onPress={() => onPress(index)}
    >
      <GamesConversationBubbles {...bubble} onPlaceholderPress={() => onPlaceholderPress(index)} />
    </ChatRow>
  );
});
