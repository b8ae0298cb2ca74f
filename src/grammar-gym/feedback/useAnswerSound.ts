import {playGameAnswerSound} from '@/exercise/sounds/playFile';
import {useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';

/** Says whether an answer was right, unless the learner has switched the effects off. */
export function useAnswerSound(): (isRight: boolean) => void {
  const isEffectEnabled = useAppSelector(userPreferenceSelectors.selectIsEffectEnabled);
  return isRight => playGameAnswerSound(isRight, isEffectEnabled);
}
