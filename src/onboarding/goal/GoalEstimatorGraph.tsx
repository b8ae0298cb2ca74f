/*
 * Draws a rising curve in two parts, blue and then green, and lays text labels over it. Label
 * places are written for a frame of 343 by 201 and multiplied by one unit, so they follow the
 * curve when the graph is scaled. Font sizes, label widths and paddings are not scaled. The curve
 * is an SVG with coordinates of its own, which line up with the frame only through the size and
 * top offset given to it.
 */
import {useId} from 'react';
import {View} from 'react-native';
import Svg, {Circle, Ellipse, LinearGradient, Path, Stop} from 'react-native-svg';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** The frame in which all places are given. */
const FRAME = {width: 343, height: 201};

type GoalEstimatorGraphProps = {
  graphWidth: number;
  labelKickstart: string;
  labelConfidence: string;
  txtGraphNow: string;
  txtGraphWeek2: string;
  txtGraphWeekEnd: string;
  /**
   * With 'goal' the label at the top right gets a green box and emphasized text; otherwise it is a
   * plain caption.
   */
  weekEndLabelVariant?: 'default' | 'goal';
};

/** The way to the goal: two weeks to get going, then the longer part. */
export function GoalEstimatorGraph({
  graphWidth,
  labelKickstart,
  labelConfidence,
  txtGraphNow,
  txtGraphWeek2,
  txtGraphWeekEnd,
  weekEndLabelVariant = 'default',
}: GoalEstimatorGraphProps) {
  const {blueDark, common, greenDark, greenLight} = useTheme().colors;
  // One factor serves both directions, which keeps the proportions. A `graphWidth` of 343 gives 1,
  // and 171.5 gives 0.5, which moves a label from x 83 to 41.5.
  const unit = graphWidth / FRAME.width;
  const isGoal = weekEndLabelVariant === 'goal';
  // With a width, `x` is the middle of the label: `at(155.5, 88, 56)` at unit 1 gives a left of
  // 127.5, so the box ends at 183.5. Without one, `x` is the left edge and the text sets the size.
  // The width is in plain pixels, so half of it is taken off after scaling; that keeps the middle
  // on its point at any graph size.
  const at = (x: number, y: number, width?: number) => ({
    position: 'absolute' as const,
    left: x * unit - (width ?? 0) / 2,
    top: y * unit,
    width,
    textAlign: width ? ('center' as const) : undefined,
  });
  // The children are placed absolutely and add no height, so the container must state its own. The
  // added 56 is not scaled and leaves room for the lower labels: at unit 1 the height is 257, and
  // those labels start at 184 and 185.
  return (
    <View
      testID="GoalEstimatorScreen.Graph"
      style={{width: graphWidth, height: FRAME.height * unit + 56, alignSelf: 'center'}}
    >
      <View style={{position: 'absolute', top: 19 * unit}}>
        <Curve width={graphWidth} height={166.481 * unit} />
      </View>
      <VUText variant="caption.default" color={common[700]} style={at(0, 148)}>
        {txtGraphNow}
      </VUText>
      <VUText variant="caption.default" color={common[700]} style={at(155.5, 88, 56)}>
        {txtGraphWeek2}
      </VUText>
      <VUText variant="caption.emphasized" color={blueDark[400]} style={at(83, 184, 96)}>
        {labelKickstart}
      </VUText>
      <VUText variant="caption.emphasized" color={greenDark[600]} style={at(240, 185, 96)}>
        {labelConfidence}
      </VUText>
      <View
        style={[
          {position: 'absolute', right: 0, top: -10},
          isGoal && {
            paddingHorizontal: spacing.sm,
            paddingVertical: 2,
            borderRadius: radius.sm,
            backgroundColor: greenLight[100],
          },
        ]}
      >
        <VUText
          variant={isGoal ? 'caption.emphasized' : 'caption.default'}
          color={isGoal ? greenDark[600] : common[700]}
        >
          {txtGraphWeekEnd}
        </VUText>
      </View>
    </View>
  );
}

/**
 * The viewBox is 323 wide while the box is made for 343, and `meet` keeps the proportions and
 * centres the drawing. At unit 1 the height allows a scale of 1, which leaves 10 free on each
 * side. The joint at x 145.907 thus lands near 155.9 in the frame, right by the middle of the week
 * 2 label. Changing the viewBox or the height moves the curve away from its labels.
 */
function Curve({width, height}: {width: number; height: number}) {
  // The fills find their gradients by id, so each instance needs ids of its own; with fixed ones,
  // two graphs in the same web page would share a gradient.
  const id = useId();
  const {blueLight, greenDark} = useTheme().colors;
  const blue = blueLight[650];
  const green = greenDark[350];
  // Later shapes cover earlier ones, so the order matters: the faded areas, the dashed divider,
  // the lines, then the dots on their ends. The white circle comes last to turn the final dot into
  // a ring.
  return (
    <Svg
      width={width}
      height={height}
      viewBox="0 0 323 166.481"
      preserveAspectRatio="xMidYMid meet"
      aria-hidden
    >
      <LinearGradient
        id={`${id}start`}
        gradientUnits="userSpaceOnUse"
        x1={0}
        y1={95.0703}
        x2={0}
        y2={161.549}
      >
        <Stop offset="0" stopColor={blueLight[700]} />
        <Stop offset="1" stopColor="#FFFFFF" />
      </LinearGradient>
      <LinearGradient
        id={`${id}goal`}
        gradientUnits="userSpaceOnUse"
        x1={0}
        y1={51.306}
        x2={0}
        y2={161.549}
      >
        <Stop offset="0" stopColor={green} />
        <Stop offset="1" stopColor="#FFFFFF" />
      </LinearGradient>
      <Path
        d="M3.06288 161.549C45.872 125.244 76.1145 109.884 145.628 95.0703V161.549H3.06288Z"
        fill={`url(#${id}start)`}
        opacity={0.5}
      />
      <Path
        d="M145.907 161.549V95.0709C234.636 73.8697 283.738 33.228 317.431 7.54102V161.549H145.907Z"
        fill={`url(#${id}goal)`}
        opacity={0.5}
      />
      <Path
        d="M145.907 95.0703V165.981"
        stroke={green}
        strokeDasharray="2 2"
        strokeLinecap="round"
      />
      <Path
        d="M3.34137 161.549C51.4676 123.469 82.0525 107.117 145.907 95.0703"
        stroke={blue}
        strokeWidth={2}
        strokeLinecap="round"
        fill="none"
      />
      <Path
        d="M145.907 95.0709C229.998 75.6814 260.222 49.2306 317.431 7.54102"
        stroke={green}
        strokeWidth={2}
        strokeLinecap="round"
        fill="none"
      />
      <Ellipse cx={3.34138} cy={161.549} rx={3.34138} ry={3.32392} fill={blue} />
      <Ellipse cx={145.907} cy={95.07} rx={3.34138} ry={3.32392} fill={green} />
      <Ellipse cx={317.431} cy={5.53987} rx={5.56897} ry={5.53987} fill={green} />
      <Circle cx={317.431} cy={5.54017} r={2.22} fill="#FFFFFF" />
    </Svg>
  );
}
