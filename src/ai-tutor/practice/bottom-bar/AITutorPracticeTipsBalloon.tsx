/*
 * Draws a balloon above the practice bar that shows one phrase in up to three forms, with a button
 * to hear it. It keeps no state: the caller decides when it is there, and a press on the speaker
 * goes straight to the caller's handler. A form that is an empty string gets no row, which is how
 * applyLineSettings marks what the learner has hidden. The little pointer is placed by computing
 * where the first control of the bar lies, so the sizes below must match the bar's real layout.
 */
import {View} from 'react-native';
import {SpeakerButton} from '@/ai-tutor/room-controls/SpeakerButton';
import {useStartSheetStyles} from '@/ai-tutor/room-controls/useStartSheetStyles';
import {useWindowSize} from '@/platform/device/windowSize';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {PracticeLine} from '../line/practiceLine';

const WIDTH = 292;
/**
 * Side of the square that is turned by 45 degrees to make the pointer.
 */
const POINTER = 14;
/** The controls of the bar are this wide together, and share the rest of its width evenly. */
const CONTROLS_WIDTH = 4 * 48 + 64;
/**
 * Left and right margin of the bar together, taken off the window width before the rest is shared
 * out.
 */
const BAR_MARGINS = 2 * spacing.md;

/** Over the tips button: what the learner could say now. */
export function AITutorPracticeTipsBalloon({
  phrase: {th, ro, en},
  onHear,
}: {
  /**
   * May have empty parts; with all three empty the heading and the speaker still show.
   */
  phrase: PracticeLine;
  onHear: () => void;
}) {
  const text = useText();
  const {translation} = useStartSheetStyles();
  const {background, common, primary, secondary} = useTheme().colors;
  const {width} = useWindowSize();
  // Five controls with even space between and around them leave six gaps. With a window of 390 and
  // margins of 32 together, (390 - 32 - 256) / 6 = 17, and the pointer starts at 17 + (48 - 14) /
  // 2 = 34, which centres it under the balloon on a first control 48 wide.
  const gap = (width - BAR_MARGINS - CONTROLS_WIDTH) / 6;
  // Shared by balloon and pointer, so that the turned square looks like one piece with the box it
  // sticks out of.
  const border = {borderColor: background[100], backgroundColor: common[50]};
  return (
    <View
      testID="AITutorPracticeTipsBalloon"
      style={[
        {
          position: 'absolute',
          bottom: '100%',
          left: 0,
          width: WIDTH,
          marginBottom: spacing.lg,
          padding: spacing.base,
          borderWidth: 1,
          borderRadius: radius.md,
          boxShadow: '0 4px 16px rgba(61, 80, 92, 0.16)',
        },
        border,
      ]}
    >
      <View
        style={[
          {
            position: 'absolute',
            bottom: -8,
            left: gap + (48 - POINTER) / 2,
            width: POINTER,
            height: POINTER,
            borderRightWidth: 1,
            borderBottomWidth: 1,
            transform: [{rotate: '45deg'}],
          },
          border,
        ]}
      />
      <View style={{flexDirection: 'row', alignItems: 'center', marginBottom: spacing.xs}}>
        <View style={{flex: 1}}>
          <VUText variant="caption.emphasized" color={primary[500]}>
            {text('txt_tutor_your_turn')}
          </VUText>
          <VUText variant="body.sm.default" color={common[700]}>
            {text('txt_tutor_you_could_say')}
          </VUText>
        </View>
        <SpeakerButton testID="AITutorPracticeTipsBalloon.Speaker" onPress={onHear} />
      </View>
      {th ? (
        <VUText variant="body.md.emphasized" color={common[700]}>
          {th}
        </VUText>
      ) : null}
      {ro ? (
        <VUText variant="body.md.default" color={secondary[500]}>
          {ro}
        </VUText>
      ) : null}
      {en ? (
        <VUText variant="body.sm.default" style={translation}>
          {`(${en})`}
        </VUText>
      ) : null}
    </View>
  );
}
