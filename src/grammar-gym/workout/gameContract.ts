import type {GrammarGymSection} from '../file/grammarGymFile';

/** What the workout gives to a game, and hears from it. */
export type GrammarGymGameProps<Section = GrammarGymSection> = {
  section: Section;
  /** The learner is out of lives: nothing in the game reacts. */
  isLocked: boolean;
  /** The game is replayed for practice, without lives. */
  isDepleted: boolean;
  /** One wrong answer. */
  onSlip: () => void;
  /** One more step done. */
  onSolve: () => void;
  onFinish: (score: {correct: number; total: number}) => void;
  /** The learner gives the game up. */
  onSkip: () => void;
  /** The time ran out before the right answer was there. */
  onTimeUp: () => void;
  onContinueAfterTimeUp: () => void;
  /** The learner looks up the rule. */
  onTipOpen: () => void;
  onFlagIconPress: () => void;
};
