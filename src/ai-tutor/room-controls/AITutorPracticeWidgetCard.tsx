/*
 * Draws the practice as a card whose look and behaviour follow from its status alone. While the
 * status is 'start' the whole card is a button with a play sign; 'skipped' adds a line of text and
 * 'completed' a checkmark, and neither can be pressed. The card never changes the status itself:
 * it reports the press and waits for a new prop.
 */
import {Pressable, View} from 'react-native';
import type {PracticeWidgetStatus} from '@/ai-tutor/room/practice-session/practiceTypes';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type AITutorPracticeWidgetCardProps = {
  title: string;
  /**
   * Any status other than the three handled here would give a plain card that can't be pressed,
   * with neither note nor sign.
   */
  status: PracticeWidgetStatus;
  /**
   * Called only while the status is 'start', as the card is disabled otherwise.
   */
  onPress: () => void;
};

/** The practice, where the tutor offered it in the conversation. */
export function AITutorPracticeWidgetCard({
  title,
  status,
  onPress,
}: AITutorPracticeWidgetCardProps) {
  const text = useText();
  const {background, common, primary} = useTheme().colors;
  // Decides the role, the press, the padding and the play sign together, so that a card that looks
  // like a button also acts like one.
  const isOpen = status === 'start';
  // The square with the play sign is a plain view and no button of its own, so a press on it
  // counts as a press on the card. A disabled card doesn't become pressed and so stays at full
  // opacity.
  return (
    <Pressable
      testID="AITutorPracticeWidgetCard"
      accessibilityRole={isOpen ? 'button' : undefined}
      disabled={!isOpen}
      onPress={onPress}
      style={({pressed}) => ({
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.base,
        padding: isOpen ? spacing.base : spacing.sm,
        borderRadius: radius.md,
        backgroundColor: primary[50],
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <ImageBase
        source={ImageAssets.AI_TUTOR_PRACTICE_WIDGET}
        alt="conversation"
        style={{width: 56, height: 56}}
      />
      <View style={{flex: 1}}>
        <VUText variant="caption.emphasized" color={primary[500]}>
          {text('txt_conversation')}
        </VUText>
        <VUText variant="body.md.emphasized" color={common[700]}>
          {title}
        </VUText>
        {status === 'skipped' ? (
          <VUText variant="caption.default" color={common[550]}>
            {text('txt_tutor_skipped')}
          </VUText>
        ) : null}
      </View>
      {status === 'completed' ? (
        <ImageBase
          source={ImageAssets.IC_CHECKMARK_COMPLETE}
          alt="completed"
          style={{width: icon.md, height: icon.md, marginRight: spacing.sm}}
        />
      ) : null}
      {isOpen ? (
        <View
          testID="AITutorPracticeWidgetCard.Start"
          style={{
            width: icon.xxl,
            height: icon.xxl,
            alignItems: 'center',
            justifyContent: 'center',
            borderWidth: 2,
            borderColor: background[100],
            borderRadius: radius.base,
            backgroundColor: common[50],
          }}
        >
          <ImageBase
            source={ImageAssets.ICON_PLAY_BLACK}
            alt="start"
            style={{width: icon.md, height: icon.md}}
          />
        </View>
      ) : null}
    </Pressable>
  );
}
