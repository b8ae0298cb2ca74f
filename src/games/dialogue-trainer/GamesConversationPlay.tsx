import {type ImageSourcePropType, View} from 'react-native';
import Animated, {FadeInDown} from 'react-native-reanimated';
import {GamesConversationPlayAvatars} from '@/ai-tutor/GamesConversationPlayAvatars';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {LTR_DIRECTION, useContentDirection} from '../conversation/contentDirection';
import {GamesConversationSpeaker} from '../conversation/GamesConversationSpeaker';

export type GamesConversationPlayProps = {
  index: number;
  /** The learner says it. */
  isOutgoing: boolean;
  profileImage: ImageSourcePropType;
  message: string;
  transcript?: string | null;
  translation?: string;
  isTranslationOn: boolean;
  isLastBubble: boolean;
  onPress: () => void;
};

/** A line of the chat. A tap plays it. */
export function GamesConversationPlay({
  index,
  isOutgoing,
  profileImage,
  message,
  transcript,
  translation,
  isTranslationOn,
  isLastBubble,
  onPress,
}: GamesConversationPlayProps) {
  const {blueLight, common} = useTheme().colors;
  const target = useContentDirection('target');
  const native = useContentDirection('native');
  const avatar = (
    <GamesConversationPlayAvatars profileImage={profileImage} isOutgoing={isOutgoing} />
  );
  const speaker = <GamesConversationSpeaker isLeftConversation={isOutgoing} />;
  return (
    <Animated.View entering={FadeInDown.duration(200)}>
      <PressableBase
        testID={`GamesConversationPlay.${index + 1}`}
        onPress={onPress}
        style={{
          flexDirection: 'row',
          alignItems: 'flex-end',
          justifyContent: isOutgoing ? 'flex-end' : 'flex-start',
          gap: spacing.sm,
          marginBottom: isLastBubble ? spacing.xl : 0,
          borderRadius: 0,
          paddingHorizontal: 0,
        }}
      >
        {isOutgoing ? null : avatar}
        <View
          style={{
            flexShrink: 1,
            flexDirection: 'row',
            alignItems: 'center',
            paddingHorizontal: spacing.base,
            paddingVertical: spacing.sm,
            borderRadius: radius.md,
            ...(isOutgoing ? {borderBottomRightRadius: 0} : {borderBottomLeftRadius: 0}),
            backgroundColor: blueLight[50],
          }}
        >
          {isOutgoing ? speaker : null}
          <View style={{flexShrink: 1}}>
            <VUText variant="body.md.default" isInRow color={common[700]} style={target.text}>
              {message}
            </VUText>
            {transcript ? (
              <VUText
                variant="body.sm.default"
                isInRow
                color={common[700]}
                style={LTR_DIRECTION.text}
              >
                {transcript}
              </VUText>
            ) : null}
            {isTranslationOn && translation ? (
              <VUText variant="body.sm.default" isInRow color={common[550]} style={native.text}>
                {translation}
              </VUText>
            ) : null}
          </View>
          {isOutgoing ? null : speaker}
        </View>
        {isOutgoing ? avatar : null}
      </PressableBase>
    </Animated.View>
  );
}
