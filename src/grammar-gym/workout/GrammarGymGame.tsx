import {FormForgeGame} from '../form-forge/FormForgeGame';
import {LaneSortGame} from '../lane-sort/LaneSortGame';
import type {GrammarGymGameProps} from './gameContract';

/** The game that plays this part of the workout. */
export function GrammarGymGame({section, ...props}: GrammarGymGameProps) {
  switch (section.type) {
    case 'form_forge':
      return <FormForgeGame {...props} section={section} />;
    case 'lane_sort':
      return <LaneSortGame {...props} section={section} />;
  }
}
