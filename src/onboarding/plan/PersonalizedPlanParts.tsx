/*
 * Small stateless pieces from which the plan screen is put together: a section label with an
 * optional icon, the value below it, a goal section that combines those two, and a row with a
 * check mark. Their content comes in through props; only the goal section looks up its own
 * heading.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon as iconSize, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/**
 * Used for the image and the drawn icon alike, so exchanging one for the other doesn't shift the
 * label. The drawing's viewBox is also 12 wide, so its coordinates equal pixels.
 */
const ICON = 12;

type PersonalizedPlanSectionLabelProps = {
  label: string;
  /** Takes the place of the drawn icon. */
  icon?: number;
  /**
   * Matters only for the 'action' tone without an `icon`; in other cases nothing is drawn from it.
   */
  iconVariant?: 'target' | 'duration';
  /** "muted" stands in capitals, without a drawn icon. */
  tone?: 'action' | 'muted';
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * A given image is shown in both tones. Without one, 'action' draws a `SectionIcon` and 'muted'
 * shows the text alone. The image has an empty `alt` because the label beside it already says what
 * it stands for.
 */
export function PersonalizedPlanSectionLabel({
  label,
  icon,
  iconVariant = 'target',
  tone = 'muted',
  style,
  testID,
}: PersonalizedPlanSectionLabelProps) {
  const {blueDark, common} = useTheme().colors;
  const isAction = tone === 'action';
  const color = isAction ? blueDark[400] : common[550];
  return (
    <View style={[{flexDirection: 'row', alignItems: 'center', gap: spacing.xs}, style]}>
      {icon ? <ImageBase source={icon} alt="" style={{width: ICON, height: ICON}} /> : null}
      {isAction && !icon ? <SectionIcon variant={iconVariant} color={color} /> : null}
      <VUText
        variant="caption.emphasized"
        color={color}
        testID={testID}
        style={isAction ? undefined : {letterSpacing: 1.2, textTransform: 'uppercase'}}
      >
        {label}
      </VUText>
    </View>
  );
}

/**
 * 'duration' is a clock face whose hands meet in the centre at 6, 6; 'target' is three circles
 * around that same point. Shapes inherit the stroke and the missing fill from the `Svg`, so the
 * inner dot has to set its own fill, and it drops the stroke so as not to grow beyond its radius
 * of 0.75.
 */
const SectionIcon = ({variant, color}: {variant: 'target' | 'duration'; color: string}) => (
  <Svg width={ICON} height={ICON} viewBox="0 0 12 12" stroke={color} fill="none" aria-hidden>
    <Circle cx={6} cy={6} r={5} strokeWidth={variant === 'duration' ? 1.2 : 1} />
    {variant === 'duration' ? (
      <Path d="M6 3v3l2 1.5" strokeWidth={1.2} strokeLinecap="round" strokeLinejoin="round" />
    ) : (
      <>
        <Circle cx={6} cy={6} r={2.5} strokeWidth={1} />
        <Circle cx={6} cy={6} r={0.75} fill={color} stroke="none" />
      </>
    )}
  </Svg>
);

/** What a section label is about. */
export function PersonalizedPlanDurationBadge({label, testID}: {label: string; testID?: string}) {
  const {common} = useTheme().colors;
  // The negative margin pulls the value up towards the label, so this belongs directly below a
  // section label.
  return (
    <VUText
      variant="body.lg.emphasized"
      color={common[700]}
      testID={testID}
      style={{marginTop: -spacing.xs}}
    >
      {label}
    </VUText>
  );
}

/** The day by which the goal is reached, when the plan names one. */
export function DatedPlanGoalSection({goal}: {goal: {line: string; tag: string}}) {
  const text = useText();
  // An empty line removes the section together with its bottom margin, so the caller can render it
  // without a check. The hook above has to stay before this return, as hooks must run in the same
  // order on each render.
  if (!goal.line) return null;
  return (
    <View testID="PersonalizedPlanScreen.GoalSection" style={{marginBottom: spacing.lg}}>
      <PersonalizedPlanSectionLabel
        tone="action"
        label={text('txt_personalized_plan_goal')}
        testID="PersonalizedPlanScreen.GoalLabel"
      />
      <PersonalizedPlanDurationBadge label={goal.line} testID="PersonalizedPlanScreen.GoalValue" />
    </View>
  );
}

export function PersonalizedPlanBulletRow({text, testID}: {text: string; testID?: string}) {
  const {common} = useTheme().colors;
  // `flex: 1` gives the text the width left beside the icon, so a long line wraps instead of
  // running out of the row. The icon is then centred against the whole block of text.
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.sm,
        marginTop: spacing.base,
      }}
    >
      <ImageBase
        source={ImageAssets.IC_CHECK_CIRCLE_GREEN_24}
        alt="check"
        style={{width: iconSize.md, height: iconSize.md}}
      />
      <VUText variant="body.md.default" color={common[700]} testID={testID} style={{flex: 1}}>
        {text}
      </VUText>
    </View>
  );
}
