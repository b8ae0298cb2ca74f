import {isPlainRecord} from '@/lib/isPlainRecord';
import type {RootState} from '@/store/rootReducer';
import {GRAMMAR_GYM_DEFAULTS} from './grammarGymFile';
import {selectGymSetting} from './grammarGymSwitch';

const selectTimer = selectGymSetting('grammarGymTimer');

/** The time for a game; null when nobody counts it. */
export function selectGrammarGymTimerSeconds(state: RootState): number | null {
  const timer = selectTimer(state);
  if (!isPlainRecord(timer) || timer.enabled !== true) return null;
  const {seconds} = timer;
  return typeof seconds === 'number' && Number.isInteger(seconds) && seconds > 0
    ? seconds
    : GRAMMAR_GYM_DEFAULTS.timerSeconds;
}
