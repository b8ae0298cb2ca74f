import type {TextStyle, ViewStyle} from 'react-native';
import {useWindowSize} from '@/platform/device/windowSize';
import {useTheme} from '../theme/theme';
import {radius, spacing} from '../theme/tokens';

/** The look of the app's toasts. */
export function useToastStyles() {
  const dark = useTheme().colors.common[700];
  const {width} = useWindowSize();
  return {
    container: {
      alignSelf: 'center',
      position: 'absolute',
      maxWidth: width - 2 * spacing.md,
      backgroundColor: dark,
      borderRadius: radius.md,
      boxShadow: [{offsetX: 0, offsetY: 2, blurRadius: 6, color: 'rgba(61, 80, 92, 0.2)'}],
      zIndex: 2,
    },
    containerBottom: {bottom: 16},
    toastContent: {backgroundColor: dark, borderRadius: radius.sm, padding: spacing.sm},
    toastContentRow: {
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: dark,
      borderRadius: radius.sm,
      width: width - 2 * spacing.md,
      padding: spacing.md,
    },
    toastText: {textAlign: 'center'},
    toastTextInline: {flex: 1},
    inlineAction: {marginLeft: spacing.base, paddingVertical: spacing.xs},
  } satisfies Record<string, ViewStyle | TextStyle>;
}
