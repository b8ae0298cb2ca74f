import {View} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {Glyph} from '@/ui/pictures/Glyph';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

export function CheckboxText({
  checked,
  onChange,
  label,
  description,
  testID,
}: {
  checked: boolean;
  onChange: (checked: boolean) => void;
  label: string;
  description?: string;
  testID?: string;
}) {
  const {background, common, primary} = useTheme().colors;
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="checkbox"
      aria-checked={checked}
      accessibilityLabel={label}
      onPress={() => onChange(!checked)}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.base,
        padding: spacing.sm,
        borderRadius: radius.md,
      }}
    >
      <View
        style={{
          width: 24,
          height: 24,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 1.5,
          borderRadius: radius.xs,
          borderColor: checked ? primary[500] : background[300],
          backgroundColor: checked ? primary[500] : common[50],
        }}
      >
        {checked ? <Glyph name="check" size={16} weight={3} color={common[50]} /> : null}
      </View>
      <View style={{flex: 1}}>
        <VUText variant="body.sm.default" color={common[700]}>
          {label}
        </VUText>
        {description ? (
          <VUText variant="body.sm.default" color={common[550]}>
            {description}
          </VUText>
        ) : null}
      </View>
    </PressableBase>
  );
}
