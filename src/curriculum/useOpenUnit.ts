import {useIsFocused} from '@react-navigation/native';
import {useLayoutEffect, useState} from 'react';
import {type DeviceUnitId, deviceUnitIdAt} from '@/lib/unitIds';
import {useAppStore} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';

/**
 * The unit that was chosen when its page or lesson opened. A link or a review above it may choose another one, also
 * of the other course; here its own is chosen again.
 */
export function useOpenUnit(): DeviceUnitId {
  const {dispatch, getState} = useAppStore();
  const isFocused = useIsFocused();
  const [{currentUnit, isUniqueCourse}] = useState(() => getState().ui);
  useLayoutEffect(() => {
    if (!isFocused) return;
    dispatch(uiActions.updateCurrentSelectedUnit(currentUnit));
    dispatch(uiActions.setIsUniqueCourseSelected(isUniqueCourse));
  }, [isFocused, currentUnit, isUniqueCourse, dispatch]);
  return deviceUnitIdAt(currentUnit);
}
