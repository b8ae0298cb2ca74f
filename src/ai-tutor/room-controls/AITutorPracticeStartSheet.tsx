/*
 * Shows the offer of a practice in a bottom sheet: its title, place and goal, then the phrases the
 * learner will use, with both buttons in the footer. It keeps no state; the parent opens it, and
 * each press goes straight to a callback. Neither button closes the sheet here, so the parent has
 * to change `isOpen`.
 */
import {View} from 'react-native';
import type {PracticeOffer} from '@/ai-tutor/room/packets/aiTutorRoomPacket';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {SpeakerButton} from './SpeakerButton';
import {useStartSheetStyles} from './useStartSheetStyles';

type AITutorPracticeStartSheetProps = {
  isOpen: boolean;
  /**
   * Without an offer the sheet can still be open: the general title, the heading and both buttons
   * stay, while the offer's texts and phrases are left out.
   */
  offer: PracticeOffer | null | undefined;
  onStart: () => void;
  onSkip: () => void;
  /** Takes the place of the phrase, from 0. */
  onSayPhrase?: (index: number) => void;
  /**
   * Passed on to the sheet. Dragging the sheet down is switched off below, so that gesture doesn't
   * lead here.
   */
  onClose: () => void;
};

/** Invites the learner to a short role-play. */
export function AITutorPracticeStartSheet({
  isOpen,
  offer,
  onStart,
  onSkip,
  onSayPhrase,
  onClose,
}: AITutorPracticeStartSheetProps) {
  const text = useText();
  const styles = useStartSheetStyles();
  const {common} = useTheme().colors;
  // A label that is blank after trimming hides the heading. Otherwise it ends in exactly one added
  // colon at most: "You will use" becomes "You will use:", and a text that already has its colon
  // stays as it is.
  const heading = text('txt_tutor_you_will_use').trim();
  // A phrase gets a speaker only if the offer allows it and the parent passed `onSayPhrase`. The
  // test ids count from 1 but the callback from 0: pressing `Speaker.1` calls `onSayPhrase(0)`.
  return (
    <VUBottomSheet
      testID="AITutorPracticeStartSheet"
      isOpen={isOpen}
      onClose={onClose}
      snapPoints={['85%']}
      scrollable
      enablePanDownToClose={false}
      contentStyle={styles.body}
      footerComponent={
        <View style={styles.footer}>
          <ButtonLarge testID="AITutorPracticeStartSheet.Start" onPress={onStart}>
            {text('btn_start_practice')}
          </ButtonLarge>
          <ButtonLarge variant="default" testID="AITutorPracticeStartSheet.Skip" onPress={onSkip}>
            {text('btn_skip_for_now')}
          </ButtonLarge>
        </View>
      }
    >
      <VUText variant="title.md" color={common[700]}>
        {text('txt_tutor_lets_practice')}
      </VUText>
      {offer ? (
        <View style={{gap: spacing.xs}}>
          <VUText variant="title.sm" color={common[700]}>
            {offer.title}
          </VUText>
          <VUText variant="body.sm.default" color={common[550]}>
            {offer.place}
          </VUText>
          <VUText variant="body.md.default" color={common[700]}>
            {offer.goal}
          </VUText>
        </View>
      ) : null}
      {heading ? (
        <VUText variant="label.sm" color={common[700]} style={{marginTop: spacing.sm}}>
          {heading.endsWith(':') ? heading : `${heading}:`}
        </VUText>
      ) : null}
      {offer?.phrases.map(({th, ro, en}, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the phrases of an offer keep their places
        <View key={index} style={styles.phrase}>
          <View style={{flex: 1}}>
            <VUText variant="label.md" color={common[700]}>
              {th}
            </VUText>
            <VUText variant="body.sm.default" color={common[700]}>
              {ro}
            </VUText>
            <VUText variant="body.sm.default" style={styles.translation}>
              {`(${en})`}
            </VUText>
          </View>
          {offer.can_say_phrases && onSayPhrase ? (
            <SpeakerButton
              testID={`AITutorPracticeStartSheet.Speaker.${index + 1}`}
              onPress={() => onSayPhrase(index)}
            />
          ) : null}
        </View>
      ))}
    </VUBottomSheet>
  );
}
