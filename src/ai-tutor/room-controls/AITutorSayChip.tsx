/*
 * Shows the line the learner is to say in up to three forms, `th`, `ro` and `en`, beside a speaker
 * button. It plays nothing itself: the press goes to `onSay`, and the parent knows which line is
 * meant.
 */
import {View} from 'react-native';
import type {ExpectedLine} from '@/ai-tutor/room/packets/aiTutorRoomPacket';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {SpeakerButton} from './SpeakerButton';

/** What the tutor waits to hear. */
export function AITutorSayChip({line, onSay}: {line: ExpectedLine; onSay: () => void}) {
  const text = useText();
  const {common, secondary} = useTheme().colors;
  // The label is nested in the text of `line.th`, so both flow and wrap as one paragraph; the
  // space at its end keeps them apart. An absent or empty `line.en` leaves out the whole third
  // row, so no empty brackets appear.
  return (
    <View
      testID="AITutorSayChip"
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.base,
        padding: spacing.base,
        borderRadius: radius.md,
        backgroundColor: common[50],
      }}
    >
      <View style={{flex: 1}}>
        <VUText variant="body.md.default" color={common[550]}>
          <VUText variant="body.md.emphasized" isPaddingTop={false} color={common[550]}>
            {`${text('txt_tutor_say')} `}
          </VUText>
          {line.th}
        </VUText>
        <VUText variant="body.md.default" color={secondary[500]}>
          {line.ro}
        </VUText>
        {line.en ? (
          <VUText variant="body.sm.default" color={common[550]} style={{fontStyle: 'italic'}}>
            {`(${line.en})`}
          </VUText>
        ) : null}
      </View>
      <SpeakerButton testID="AITutorSayChip.Speaker" onPress={onSay} />
    </View>
  );
}
