import {type StyleProp, type TextStyle, View, type ViewStyle} from 'react-native';
import {useTheme} from '../theme/theme';
import {radius, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';

type ProgressBarProps = {
  completedPercentage?: number;
  /** The widest that the track grows; as wide as its place when missing. */
  width?: ViewStyle['maxWidth'];
  height?: number;
  backgroundColor?: string;
  colorBar?: string;
  customMainContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  description?: string;
  isShowDescription?: boolean;
  customDescriptionStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
};

function toShare(percentage: unknown) {
  if (typeof percentage !== 'number' || Number.isNaN(percentage)) return 0;
  return Math.min(100, Math.max(0, percentage));
}

export function ProgressBar({
  completedPercentage,
  width = '100%',
  height = 8,
  backgroundColor,
  colorBar,
  customMainContainerStyle,
  testID,
  description = '',
  isShowDescription = false,
  customDescriptionStyle,
  accessibilityLabel,
}: ProgressBarProps) {
  const {blueLight, neutralsLight} = useTheme().colors;
  const share = toShare(completedPercentage);
  return (
    <View
      testID={testID}
      {...(accessibilityLabel && {
        accessible: true,
        accessibilityLabel,
        accessibilityRole: 'progressbar',
        'aria-valuemin': 0,
        'aria-valuemax': 100,
        'aria-valuenow': Math.round(share),
      })}
      style={[{flexDirection: 'row', alignItems: 'center'}, customMainContainerStyle]}
    >
      <View
        style={{
          flex: 1,
          maxWidth: width || '100%',
          height,
          borderRadius: radius.xs,
          overflow: 'hidden',
          backgroundColor: backgroundColor ?? neutralsLight[100],
        }}
      >
        <View
          style={{
            width: `${share}%`,
            height,
            borderRadius: radius.xs,
            backgroundColor: colorBar ?? blueLight[200],
          }}
        />
      </View>
      {isShowDescription && description ? (
        <VUText
          variant="nav.active"
          color={neutralsLight[400]}
          style={[{marginLeft: spacing.sm}, customDescriptionStyle]}
        >
          {description}
        </VUText>
      ) : null}
    </View>
  );
}
