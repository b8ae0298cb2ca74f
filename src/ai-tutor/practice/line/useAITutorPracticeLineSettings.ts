/*
 * Joins two kinds of state into one object of values and setters: one value lives in the store,
 * the other two in the component that calls the hook. Two components that call it would therefore
 * share only the romanisation.
 */
import {useState} from 'react';
import {toggleTranscript} from '@/progress/gameSettings';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import type {ShownParts} from './practiceLine';

export type PracticeLineSettings = ShownParts & {
  setIsTargetOn: (isOn: boolean) => void;
  setIsRomanisationOn: (isOn: boolean) => void;
  setIsSourceOn: (isOn: boolean) => void;
};

/** Latin letters are a setting of the whole app; the other two last as long as the practice. */
export function useAITutorPracticeLineSettings(): PracticeLineSettings {
  const dispatch = useAppDispatch();
  const isRomanisationOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  // Begins as shown again at each mount.
  const [isTargetOn, setIsTargetOn] = useState(true);
  const [isSourceOn, setIsSourceOn] = useState(true);
  return {
    isTargetOn,
    setIsTargetOn,
    isRomanisationOn,
    // Passes the wanted value on, so the switch shows the change once the store has it.
    setIsRomanisationOn: isOn => dispatch(toggleTranscript(isOn)),
    isSourceOn,
    setIsSourceOn,
  };
}
