import {memo} from 'react';
import {type ImageSourcePropType, type StyleProp, View, type ViewStyle} from 'react-native';
import {SwitchBase} from '@/ui/inputs/SwitchBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon as iconSizes, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type VUSwitchProps = {
  icon: ImageSourcePropType;
  title: string;
  value: boolean;
  onValueChange?: (value: boolean) => void;
  testID?: string;
  isShowWhiteLine?: boolean;
  customStyle?: StyleProp<ViewStyle>;
};

/** A settings row with a switch. */
export const VUSwitch = memo(function VUSwitch({
  icon,
  title,
  value,
  onValueChange,
  testID,
  isShowWhiteLine,
  customStyle,
}: VUSwitchProps) {
  const {common} = useTheme().colors;
  return (
    <View
      testID={testID}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          gap: spacing.base,
          padding: spacing.base,
          minHeight: 56,
        },
        isShowWhiteLine && {borderBottomWidth: 1, borderBottomColor: common[50]},
        customStyle,
      ]}
    >
      <ImageBase
        source={icon}
        alt="switch icon"
        style={{width: iconSizes.md, height: iconSizes.md}}
      />
      <VUText variant="body.md.default" color={common[700]} style={{flex: 1}}>
        {title}
      </VUText>
      <SwitchBase
        testID={testID && `${testID}.Switch`}
        accessibilityLabel={title}
        value={value}
        onValueChange={onValueChange}
      />
    </View>
  );
});
