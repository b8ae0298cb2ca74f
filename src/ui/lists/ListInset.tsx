import {type ImageSourcePropType, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '../buttons/PressableBase';
import {RadioButton} from '../inputs/RadioButton';
import {SwitchBase} from '../inputs/SwitchBase';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';

type ListInsetProps = {
  label?: string;
  /** Only names the leading picture for screen readers. */
  title?: string;
  image?: ImageSourcePropType;
  onPress?: () => void;
  testID?: string;
  rightText?: string;
  rightIcon?: ImageSourcePropType;
  /** Whether the row is the chosen one of its group. */
  selected?: boolean;
  isSwitch?: boolean;
  switchValue?: boolean;
  onToggle?: (value: boolean) => void;
  isShowWhiteLine?: boolean;
  showTrailing?: boolean;
  /** The row ends in a radio mark. */
  customTrailing?: boolean;
  backgroundColor?: string;
  borderTopRadius?: number;
  borderBottomRadius?: number;
};

const square = (side: number) => ({width: side, height: side});

/** A row of settings and option sheets; rows stack into one rounded card. */
export function ListInset({
  label,
  title,
  image,
  onPress,
  testID,
  rightText,
  rightIcon,
  selected,
  isSwitch = false,
  switchValue = false,
  onToggle,
  isShowWhiteLine = false,
  showTrailing = true,
  customTrailing = false,
  backgroundColor = 'transparent',
  borderTopRadius = 0,
  borderBottomRadius = 0,
}: ListInsetProps) {
  const {common} = useTheme().colors;

  const renderEnd = () => {
    if (isSwitch) {
      return (
        <View style={{marginLeft: spacing.md}}>
          <SwitchBase
            accessibilityLabel={label}
            testID={testID && `${testID}.Switch`}
            value={switchValue}
            onValueChange={() => onToggle?.(!switchValue)}
          />
        </View>
      );
    }
    if (!showTrailing) {
      return rightText ? (
        <VUText variant="body.md.default" color={common[700]} style={{paddingLeft: spacing.md}}>
          {rightText}
        </VUText>
      ) : null;
    }
    return (
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'flex-end',
          gap: spacing.md,
          paddingLeft: spacing.md,
          maxWidth: '60%',
        }}
      >
        {rightText ? (
          <VUText
            variant="caption.default"
            color={common[550]}
            style={{flexShrink: 1, textAlign: 'right'}}
          >
            {rightText}
          </VUText>
        ) : null}
        {customTrailing ? (
          <RadioButton selected={selected} />
        ) : rightIcon ? (
          <ImageBase source={rightIcon} alt={`${label} right icon`} style={square(icon.md)} />
        ) : (
          <ImageBase
            source={ImageAssets.NEW_ICON_ARROW_RIGHT}
            alt="Navigation arrow"
            style={square(icon.sm)}
          />
        )}
      </View>
    );
  };

  // A switch is a control of its own, and none can stand in another one.
  const Row = onPress ? PressableBase : View;
  return (
    <Row
      testID={testID}
      {...(onPress && {
        onPress,
        accessibilityRole: selected === undefined ? 'button' : 'radio',
        'aria-checked': selected,
      })}
      style={{
        width: '100%',
        overflow: 'hidden',
        backgroundColor,
        borderRadius: 0,
        borderTopLeftRadius: borderTopRadius,
        borderTopRightRadius: borderTopRadius,
        borderBottomLeftRadius: borderBottomRadius,
        borderBottomRightRadius: borderBottomRadius,
        paddingHorizontal: spacing.md,
        paddingVertical: spacing.base,
        borderBottomWidth: isShowWhiteLine ? 1 : 0,
        borderBottomColor: common[50],
      }}
    >
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          width: '100%',
          paddingVertical: spacing.xs,
        }}
      >
        <View style={{flexDirection: 'row', alignItems: 'center', flexShrink: 1}}>
          {image ? (
            <ImageBase
              source={image}
              alt={`${title || label} icon`}
              style={[square(icon.lg), {marginRight: spacing.md}]}
            />
          ) : null}
          <VUText variant="body.md.default" color={common[700]} style={{flexShrink: 1}}>
            {label}
          </VUText>
        </View>
        {renderEnd()}
      </View>
    </Row>
  );
}
