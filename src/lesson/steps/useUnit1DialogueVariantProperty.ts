import {useEffect} from 'react';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {unitPosition} from '../recipes/assignment';
import type {PlayedRecipeName} from '../recipes/chooseRecipe';

const VARIANTS: Readonly<Record<string, string>> = {
  'vocab-default': 'holdout',
  'vocab-no-dialogue-test': 'removed',
};

/** Which side of the experiment with the first unit's dialogue test the learner is on. */
export const unit1DialogueVariant = (
  position: string | undefined,
  {id, source}: PlayedRecipeName,
): string | undefined =>
  position === '1' && source === 'remote-unit' && Object.hasOwn(VARIANTS, id)
    ? VARIANTS[id]
    : undefined;

export function useUnit1DialogueVariantProperty(unit: string, recipe: PlayedRecipeName): void {
  const position = unitPosition(unit, useAppSelector(selectCurrentCurriculumUnitIds));
  const variant = unit1DialogueVariant(position, recipe);
  useEffect(() => {
    if (variant) updateUserProperties({unit1_dialogue_variant: variant});
  }, [variant]);
}
