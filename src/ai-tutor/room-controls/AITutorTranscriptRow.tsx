/*
 * Draws one message of the conversation, mirrored by speaker: the learner's bubble stands at the
 * right with the avatar after it, the tutor's at the left with the avatar before it. The texts
 * under the message appear only if they exist and their switch is on. The row is memoised, so it
 * is drawn again only when a prop or the theme changes.
 */
import {memo} from 'react';
import {Pressable, View} from 'react-native';
import {formatPracticeLine} from '@/ai-tutor/practice/line/practiceLine';
import {GamesConversationSpeaker} from '@/games/conversation/GamesConversationSpeaker';
import {GamesConversationPlayAvatars} from '@/games/dialogue-trainer/GamesConversationPlayAvatars';
import {ImageAssets} from '@/images/imageAssets';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type AITutorTranscriptRowProps = {
  /** From 0. */
  index: number;
  /** The learner said it. */
  isUser: boolean;
  /**
   * The tutor's messages go through `formatPracticeLine` before they are shown; the learner's own
   * are shown as they came.
   */
  message: string;
  /** How it is written in Latin letters. */
  transcript?: string;
  translation?: string;
  /**
   * Without it the row can't be pressed. The memo compares props by identity, so a function made
   * anew on each render of the list would have every row drawn again.
   */
  onPress?: () => void;
  /**
   * Leaves 80 of free space below the row, so the end of the list can scroll clear of the bottom
   * edge.
   */
  isLastBubble?: boolean;
  /**
   * Hides the text even if there is one; both switches are on by default.
   */
  showTranscription?: boolean;
  showTranslation?: boolean;
};

/**
 * Something that was said, in a bubble beside whoever said it. Remembered: while the tutor speaks, the
 * list is drawn anew for each of her words.
 */
export const AITutorTranscriptRow = memo(function AITutorTranscriptRow({
  index,
  isUser,
  message,
  transcript,
  translation,
  onPress,
  isLastBubble = false,
  showTranscription = true,
  showTranslation = true,
}: AITutorTranscriptRowProps) {
  const {blueLight, common} = useTheme().colors;
  // Made once here and placed in one of two spots below, so before or after the bubble is the only
  // choice left to the markup.
  const avatar = (
    <GamesConversationPlayAvatars
      profileImage={isUser ? ImageAssets.DIALOG_VANTU : ImageAssets.DIALOG_GLOBE}
      isOutgoing={isUser}
    />
  );
  const speaker = <GamesConversationSpeaker isLeftConversation={isUser} />;
  // The corner nearest the avatar is square: bottom right for the learner, bottom left for the
  // tutor. `flexShrink` on the bubble and on its text column lets long messages wrap instead of
  // pushing the avatar or the speaker out of the row.
  return (
    <Pressable
      testID={`AITutorTranscriptRow.${index + 1}`}
      disabled={!onPress}
      onPress={onPress}
      style={{
        flexDirection: 'row',
        alignItems: 'flex-end',
        justifyContent: isUser ? 'flex-end' : 'flex-start',
        gap: spacing.sm,
        marginBottom: isLastBubble ? 80 : 0,
      }}
    >
      {isUser ? null : avatar}
      <View
        style={{
          flexShrink: 1,
          flexDirection: 'row',
          alignItems: 'center',
          padding: spacing.base,
          borderRadius: radius.md,
          borderBottomLeftRadius: isUser ? radius.md : 0,
          borderBottomRightRadius: isUser ? 0 : radius.md,
          backgroundColor: blueLight[50],
        }}
      >
        {isUser ? speaker : null}
        <View style={{flexShrink: 1}}>
          <VUText variant="body.md.default" color={common[700]}>
            {isUser ? message : formatPracticeLine(message)}
          </VUText>
          {showTranscription && transcript ? (
            <VUText variant="body.sm.default" color={common[700]}>
              {transcript}
            </VUText>
          ) : null}
          {showTranslation && translation ? (
            <VUText variant="body.sm.default" color={common[550]}>
              {translation}
            </VUText>
          ) : null}
        </View>
        {isUser ? null : speaker}
      </View>
      {isUser ? avatar : null}
    </Pressable>
  );
});
