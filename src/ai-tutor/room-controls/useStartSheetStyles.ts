/*
 * Builds the styles of a start sheet from the theme's colours and the safe-area inset, both read
 * through hooks, so it must itself be called as a hook during render.
 */
import {StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isIOS} from '@/platform/platformConstant';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';

export function useStartSheetStyles() {
  const {background, common, secondary} = useTheme().colors;
  // Only the footer off iOS uses the inset; on iOS its bottom padding is fixed.
  const insets = useSafeAreaInsets();
  return StyleSheet.create({
    body: {gap: spacing.sm, paddingHorizontal: spacing.lg, paddingTop: spacing.sm},
    footer: {
      borderTopWidth: 1,
      borderTopColor: background[100],
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.base,
      paddingBottom: isIOS ? spacing.xl : insets.bottom + spacing.sm,
    },
    phrase: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.base,
      padding: spacing.base,
      borderRadius: radius.md,
      backgroundColor: secondary[50],
    },
    translation: {fontStyle: 'italic', color: common[550]},
  });
}
