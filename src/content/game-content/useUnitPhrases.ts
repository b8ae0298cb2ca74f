import {shallowEqual} from 'react-redux';
import {useAppSelector} from '@/store/hooks';
import {selectUnitPhrases} from '../selectors/unitContent';

/** What a unit teaches, as it is on the device. */
export const useUnitPhrases = (unit: string, isUniqueCourse: boolean) =>
  useAppSelector(state => selectUnitPhrases(state, unit, isUniqueCourse), shallowEqual);
