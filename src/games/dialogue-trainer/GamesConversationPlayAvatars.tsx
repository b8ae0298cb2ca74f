import type {ImageSourcePropType} from 'react-native';
import {ImageBase} from '@/ui/pictures/ImageBase';

const SIDE = 45;

/** Who says a line of a chat. */
export function GamesConversationPlayAvatars({
  profileImage,
  isOutgoing,
}: {
  profileImage: ImageSourcePropType;
  /** The learner's side. */
  isOutgoing: boolean;
}) {
  return (
    <ImageBase
      source={profileImage}
      alt={`${isOutgoing ? 'User' : 'Assistant'} profile avatar`}
      style={{width: SIDE, height: SIDE}}
    />
  );
}
