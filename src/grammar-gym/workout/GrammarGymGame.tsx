import type {ComponentType} from 'react';
import type {GrammarGymGameType, GrammarGymSection} from '../file/grammarGymFile';
import {FormForgeGame} from '../form-forge/FormForgeGame';
import {LaneSortGame} from '../lane-sort/LaneSortGame';
import type {GrammarGymGameProps} from './gameContract';

type Kind<Section> = {
  Game: ComponentType<GrammarGymGameProps<Section>>;
  /** How many steps of the progress bar it takes. */
  countSteps: (section: Section) => number;
};

const KINDS: {
  [Type in GrammarGymGameType]: Kind<Extract<GrammarGymSection, {type: Type}>>;
} = {
  form_forge: {Game: FormForgeGame, countSteps: ({exercises}) => exercises.length},
  // A game of cards is one step, done when it ends.
  lane_sort: {Game: LaneSortGame, countSteps: () => 1},
};

const kindOf = ({type}: GrammarGymSection) => KINDS[type] as Kind<GrammarGymSection>;

/** Gyms may come with kinds of games that this version of the app doesn't know. */
export const isPlayableSection = ({type}: {type: string}) => Object.hasOwn(KINDS, type);

export const getStepCount = (section: GrammarGymSection) =>
  isPlayableSection(section) ? kindOf(section).countSteps(section) : 1;

/** The game that plays this part of the workout. */
export function GrammarGymGame(props: GrammarGymGameProps) {
  if (!isPlayableSection(props.section)) return null;
  const {Game} = kindOf(props.section);
  return <Game {...props} />;
}
