import {ActivityIndicator} from 'react-native';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';

/** Stands where a screen's content will come, unless the app's own spinner already lies over every screen. */
export function ScreenSpinner({color}: {color: string}) {
  const isCovered = useAppSelector(uiSelectors.selectSpinnerVisible);
  return isCovered ? null : <ActivityIndicator size="large" color={color} />;
}
