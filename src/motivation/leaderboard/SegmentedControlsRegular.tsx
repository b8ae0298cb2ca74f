import {Pressable, type StyleProp, View, type ViewStyle} from 'react-native';
import {capitalise} from '@/lib/text';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type SegmentedControlsRegularProps = {
  options: readonly string[];
  /** The place of the chosen one. */
  currentOption: number;
  onOptionChange: (option: number) => void;
  customOptionStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A choice of a few, side by side and equally large. */
export function SegmentedControlsRegular({
  options,
  currentOption,
  onOptionChange,
  customOptionStyle,
  testID,
}: SegmentedControlsRegularProps) {
  const {background, common, primary} = useTheme().colors;
  return (
    <View testID={testID} accessibilityRole="tablist" style={{flexDirection: 'row'}}>
      {options.map((option, index) => {
        const isSelected = index === currentOption;
        const left = index === 0 ? radius.md : 0;
        const right = index === options.length - 1 ? radius.md : 0;
        return (
          <Pressable
            key={option}
            testID={testID && `${testID}.${index}`}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => onOptionChange(index)}
            style={[
              {
                flex: 1,
                minHeight: 40,
                alignItems: 'center',
                justifyContent: 'center',
                paddingHorizontal: spacing.xs,
                borderWidth: 1,
                borderColor: isSelected ? primary[400] : background[100],
                backgroundColor: isSelected ? primary[400] : common[50],
                borderTopLeftRadius: left,
                borderBottomLeftRadius: left,
                borderTopRightRadius: right,
                borderBottomRightRadius: right,
              },
              customOptionStyle,
            ]}
          >
            <VUText
              variant={isSelected ? 'body.md.emphasized' : 'body.md.default'}
              color={common[isSelected ? 50 : 700]}
              style={{textAlign: 'center'}}
            >
              {capitalise(option)}
            </VUText>
          </Pressable>
        );
      })}
    </View>
  );
}
