import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

const SIZES = {
  large: {variant: 'label.lg', above: spacing.lg, below: spacing.sm},
  medium: {variant: 'label.md', above: spacing.md, below: spacing.xs},
  small: {variant: 'label.sm', above: spacing.sm, below: spacing.none},
} as const;

type SectionHeaderProps = {
  title: string;
  /** At the far end of the row. */
  trailingLabel?: string;
  size: keyof typeof SIZES;
};

export function SectionHeader({title, trailingLabel, size}: SectionHeaderProps) {
  const {common, secondary} = useTheme().colors;
  const {variant, above, below} = SIZES[size];
  return (
    <View
      style={{
        width: '100%',
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: spacing.sm,
        marginTop: above,
        marginBottom: below,
      }}
    >
      <VUText
        accessibilityRole="header"
        variant={variant}
        color={common[700]}
        style={{flexShrink: 1}}
      >
        {title}
      </VUText>
      {trailingLabel ? (
        <VUText variant={variant} color={secondary[500]} style={{fontWeight: '400'}}>
          {trailingLabel}
        </VUText>
      ) : null}
    </View>
  );
}
