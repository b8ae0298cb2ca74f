import type {ReactNode} from 'react';
import {View} from 'react-native';
import Animated, {FadeInDown} from 'react-native-reanimated';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {GamesConversationSpeaker} from './GamesConversationSpeaker';

export type ChatRowProps = {
  /** The row's place in the chat, from 0. */
  index: number;
  /** The bubble stands to the left of its speaker, at the right-hand side of the chat. */
  isLeftConversation: boolean;
  avatar: ReactNode;
  isHighlighted?: boolean;
  /** Whether one can press parts of what is said. */
  hasButtons?: boolean;
  marginBottom?: number;
  onPress: () => void;
  /** What the speaker says. */
  children: ReactNode;
};

/** A speech bubble beside who says it. A tap plays it. */
export function ChatRow({
  index,
  isLeftConversation,
  avatar,
  isHighlighted = false,
  hasButtons,
  marginBottom = 0,
  onPress,
  children,
}: ChatRowProps) {
  const {blueLight} = useTheme().colors;
  const speaker = <GamesConversationSpeaker isLeftConversation={isLeftConversation} />;
  return (
    <Animated.View entering={FadeInDown.duration(200)}>
      <PressableBase
        testID={`GamesConversationPlay.${index + 1}`}
        hasButtons={hasButtons}
        onPress={onPress}
        style={{
          flexDirection: 'row',
          alignItems: 'flex-end',
          justifyContent: isLeftConversation ? 'flex-end' : 'flex-start',
          gap: spacing.sm,
          marginBottom,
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
            backgroundColor: blueLight[isHighlighted ? 200 : 50],
          }}
        >
          {isLeftConversation ? speaker : null}
          {children}
          {isLeftConversation ? null : speaker}
        </View>
        {isLeftConversation ? avatar : null}
      </PressableBase>
    </Animated.View>
  );
}
