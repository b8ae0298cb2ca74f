import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isIOS} from '@/platform/platformConstant';
import {spacing} from '@/ui/theme/tokens';

/** What a game leaves free at the bottom, so that its main button stands where that of the verdict will. */
export function useMainButtonRoom(): number {
  const {bottom} = useSafeAreaInsets();
  return isIOS ? spacing.lg : bottom;
}
