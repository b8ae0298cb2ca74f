import {memo} from 'react';
import {type ImageSourcePropType, View} from 'react-native';
import Animated, {FadeInDown} from 'react-native-reanimated';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {
  GamesConversationBubbles,
  type GamesConversationBubblesProps,
} from './GamesConversationBubbles';
import {GamesConversationSpeaker} from './GamesConversationSpeaker';

export type GamesConversationProps = Omit<GamesConversationBubblesProps, 'onPlaceholderPress'> & {
  index: number;
  /** The bubble stands to the left of its speaker, at the right-hand side of the chat. */
  isLeftConversation: boolean;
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
  const {blueLight} = useTheme().colors;
  const avatar = (
    <ImageBase
      source={profileImage}
      alt="conversation participant"
      style={{width: icon.xl, height: icon.xl}}
    />
  );
  const speaker = <GamesConversationSpeaker isLeftConversation={isLeftConversation} />;
  return (
    <Animated.View entering={FadeInDown.duration(200)}>
      <PressableBase
        testID={`GamesConversationPlay.${index + 1}`}
        onPress={() => onPress(index)}
        style={{
          flexDirection: 'row',
          alignItems: 'flex-end',
          justifyContent: isLeftConversation ? 'flex-end' : 'flex-start',
          gap: spacing.sm,
          borderRadius: 0,
          paddingHorizontal: 0,
        }}
      >
        {isLeftConversation ? null : avatar}
        <View
          style={{
            flexShrink: 1,
            flexDirection: 'row',
            alignItems: 'center',
            paddingHorizontal: spacing.base,
            paddingVertical: spacing.sm,
            borderRadius: radius.md,
            ...(isLeftConversation ? {borderBottomRightRadius: 0} : {borderBottomLeftRadius: 0}),
            backgroundColor: blueLight[bubble.currentHighlight ? 200 : 50],
          }}
        >
          {isLeftConversation ? speaker : null}
          <GamesConversationBubbles
            {...bubble}
            onPlaceholderPress={() => onPlaceholderPress(index)}
          />
          {isLeftConversation ? null : speaker}
        </View>
        {isLeftConversation ? avatar : null}
      </PressableBase>
    </Animated.View>
  );
});
