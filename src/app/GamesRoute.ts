import {connectSession} from '@/lesson/steps/useGameFactory';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useTutorialElement} from '@/onboarding/tutorial/useTutorialElement';

connectSession(GAME_TYPES.TUTORIAL, useTutorialElement);

export {GameRoute} from '@/lesson/run/GameRoute';
