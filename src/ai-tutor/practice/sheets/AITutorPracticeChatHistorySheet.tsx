/*
 * Lists the messages of the practice in a scrolling sheet that takes up three quarters of the
 * height, with a title and a close button in its header. It only displays what it gets: the rows
 * follow the order of the messages, and closing is left to the owner through one callback, used by
 * both the button and the sheet itself. Translations are switched off in the rows, and only the
 * learner's own messages may get a romanisation.
 */
import {View} from 'react-native';
import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';
import {AITutorTranscriptRow} from '@/ai-tutor/room-controls/AITutorTranscriptRow';
import {ImageAssets} from '@/images/imageAssets';
import {IconButton} from '@/ui/buttons/IconButton';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type AITutorPracticeChatHistorySheetProps = {
  isOpen: boolean;
  onClose: () => void;
  /**
   * Shown in the order given, without sorting. The ids serve as React keys, so they must be unique
   * within the list.
   */
  messages: readonly TranscriptLine[];
  /**
   * Looked up by message id, and only for the learner's lines. When the map is undefined or has no
   * entry for an id, that row gets an undefined transcript.
   */
  learnerRomanisations: ReadonlyMap<string, string> | undefined;
};

/** What was said in this practice. */
export function AITutorPracticeChatHistorySheet({
  isOpen,
  onClose,
  messages,
  learnerRomanisations,
}: AITutorPracticeChatHistorySheetProps) {
  const text = useText();
  const {common} = useTheme().colors;
  return (
    <VUBottomSheet
      testID="AITutorPracticeChatHistorySheet"
      isOpen={isOpen}
      onClose={onClose}
      snapPoints={['75%']}
      scrollable
      contentStyle={{gap: spacing.md, padding: spacing.md}}
      headerComponent={
        <View
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'space-between',
            paddingLeft: spacing.lg,
            paddingRight: spacing.sm,
          }}
        >
          <VUText variant="title.sm" color={common[700]}>
            {text('txt_chat_history')}
          </VUText>
          <IconButton
            testID="AITutorPracticeChatHistorySheet.Close"
            image={ImageAssets.NEW_ICON_CLOSE}
            alt="close"
            onPress={onClose}
          />
        </View>
      }
    >
      {messages.map(({id, isUser, message}, index) => (
        <AITutorTranscriptRow
          key={id}
          index={index}
          isUser={isUser}
          message={message}
          transcript={isUser ? learnerRomanisations?.get(id) : undefined}
          showTranslation={false}
        />
      ))}
    </VUBottomSheet>
  );
}
