import type {ImageSourcePropType} from 'react-native';
import {spacing} from '@/ui/theme/tokens';
import {ChatRow} from '../conversation/ChatRow';
import {
  GamesConversationBubbles,
  type GamesConversationBubblesProps,
} from '../conversation/GamesConversationBubbles';
import {GamesConversationPlayAvatars} from './GamesConversationPlayAvatars';

type GamesConversationPlayProps = Pick<
  GamesConversationBubblesProps,
  'message' | 'transcript' | 'translation' | 'isTranslationOn'
> & {
  index: number;
  /** The learner says it. */
  isOutgoing: boolean;
  profileImage: ImageSourcePropType;
  isLastBubble: boolean;
  onPress: () => void;
};

/** A line of the chat. */
export function GamesConversationPlay({
  index,
  isOutgoing,
  profileImage,
  isLastBubble,
  onPress,
  ...texts
}: GamesConversationPlayProps) {
  return (
    <ChatRow
      index={index}
      isLeftConversation={isOutgoing}
      avatar={<GamesConversationPlayAvatars profileImage={profileImage} isOutgoing={isOutgoing} />}
      marginBottom={isLastBubble ? spacing.xl : 0}
      onPress={onPress}
    >
      <GamesConversationBubbles {...texts} />
    </ChatRow>
  );
}
