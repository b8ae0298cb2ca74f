/*
 * Builds the library rows of the review tab from what the store says is learnt. Every candidate
 * tile is listed with a condition, then the hidden ones are dropped and the condition is stripped,
 * so callers get plain tiles in a fixed order. An empty array is a normal result, which
 * ReviewContent uses to leave out the library header.
 */
import {
  selectHasVisibleLearntCultureForCurriculum,
  selectHasVisibleLearntGrammarForCurriculum,
  selectHasVisibleLearntUnitsForCurriculum,
} from '@/content/selectors/learntContent';
import {ImageAssets} from '@/images/imageAssets';
import {REVIEW, type ReviewType} from '@/lib/reviewTypes';
import {ReviewTabBarScreen} from '@/navigation/routeNames';
import {useAppSelector} from '@/store/hooks';
import {grammarAndCultureSelectors} from '@/store/slices/grammarAndCulture';
import {useText} from '@/ui/texts/useLabels';

export type ReviewCategoryTile = {
  /**
   * A number because bundled React Native images are referred to by numeric asset ids.
   */
  image: number;
  route:
    | 'vocabulary-review-list'
    | 'dialogue-review-list'
    | 'grammar-review-list'
    | 'culture-note-review-list';
  title: string;
  /**
   * Must differ between tiles: ReviewContent uses it as the React key and in the test id.
   */
  type: ReviewType;
};

const {
  VOCABULARY_REVIEW_LIST,
  DIALOGUE_REVIEW_LIST,
  GRAMMAR_REVIEW_LIST,
  CULTURE_NOTE_REVIEW_LIST,
} = ReviewTabBarScreen;

/** The library of the review tab: only what the learner has learnt. */
export function useReviewCategoryData(): ReviewCategoryTile[] {
  const text = useText();
  const hasUnits = useAppSelector(selectHasVisibleLearntUnitsForCurriculum);
  const hasGrammar = useAppSelector(selectHasVisibleLearntGrammarForCurriculum);
  const hasCulture = useAppSelector(selectHasVisibleLearntCultureForCurriculum);
  // A learnt grammar or culture note isn't enough for its tile: the category must also be loaded
  // and have entries. A missing category and one of length 0 both hide the tile.
  const grammarCategory = useAppSelector(grammarAndCultureSelectors.selectGrammarCategory);
  const cultureCategory = useAppSelector(grammarAndCultureSelectors.selectCultureCategory);

  // The order here is the order on the screen. Vocabulary and dialogue share one condition, so
  // they appear and vanish together.
  const tiles: (ReviewCategoryTile & {isShown: boolean})[] = [
    {
      isShown: hasUnits,
      image: ImageAssets.REVIEW_VOCABULARY,
      route: VOCABULARY_REVIEW_LIST,
      title: text('txt_my_vocabulary'),
      type: REVIEW.VOCABULARY,
    },
    {
      isShown: hasUnits,
      image: ImageAssets.REVIEW_DIALOGUE,
      route: DIALOGUE_REVIEW_LIST,
      title: text('txt_conversation'),
      type: REVIEW.CONVERSATION,
    },
    {
      isShown: hasGrammar && Boolean(grammarCategory?.length),
      image: ImageAssets.REVIEW_GRAMMAR,
      route: GRAMMAR_REVIEW_LIST,
      title: text('overview_txt_grammar'),
      type: REVIEW.GRAMMAR,
    },
    {
      isShown: hasCulture && Boolean(cultureCategory?.length),
      image: ImageAssets.REVIEW_CULTURE,
      route: CULTURE_NOTE_REVIEW_LIST,
      title: text('txt_culture_note'),
      type: REVIEW.CULTURE_NOTE,
    },
  ];
  // With units learnt, grammar learnt but its category empty, and no culture, the conditions are
  // true, true, false, false, and the result is the vocabulary and dialogue tiles without isShown.
  return tiles.filter(({isShown}) => isShown).map(({isShown: _, ...tile}) => tile);
}
