import type {ReactNode} from 'react';
import {useShownSpan} from '@/backend/useShownSpan';
import {REVIEW, type ReviewType} from '@/lib/reviewTypes';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {ReviewNavigationBar} from './ReviewNavigationBar';

const TITLES: Readonly<Record<ReviewType, LabelKey>> = {
  [REVIEW.VOCABULARY]: 'txt_my_vocabulary',
  [REVIEW.CONVERSATION]: 'overview_txt_conversation',
  [REVIEW.GRAMMAR]: 'overView_txt_grammar',
  [REVIEW.GRAMMAR_GYM]: 'txt_grammar_gym_title',
  [REVIEW.CULTURE_NOTE]: 'txt_culture_note',
  [REVIEW.FLASHCARD]: 'txt_review_flashcards',
  [REVIEW.TERMS_TO_PRACTICE]: 'txt_terms_to_practice',
};

/** The screen around each list of the review: its title, and the way back. */
export function HOCReviewList({type, children}: {type: ReviewType; children: ReactNode}) {
  useShownSpan(VANTU_SCREENS.ReviewDetailScene);
  const text = useText();
  return (
    <VUSafeContainerView testID="ReviewDetailScene" ignoreBottomPadding>
      <ReviewNavigationBar testID="ReviewDetailScene.NavigationBar" title={text(TITLES[type])} />
      {children}
    </VUSafeContainerView>
  );
}
