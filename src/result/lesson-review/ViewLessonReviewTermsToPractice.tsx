import {ImageAssets} from '@/images/imageAssets';
import {SectionHeader} from '@/motivation/SectionHeader';
import type {TermsToPracticeOutcome} from '@/review/terms-to-practice/practiceOutcome';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {CountedWordSection} from './CountedWordSection';
import {ReviewIllustration, WordReviewFrame} from './WordReviewFrame';

type ViewLessonReviewTermsToPracticeProps = {
  outcome: TermsToPracticeOutcome;
  onPressContinue: () => void;
};

export function ViewLessonReviewTermsToPractice({
  outcome: {needsPractice, cleared, alsoReviewed},
  onPressContinue,
}: ViewLessonReviewTermsToPracticeProps) {
  const text = useText();
  const {background, greenDark, redDark} = useTheme().colors;
  return (
    <WordReviewFrame
      testID="ViewLessonReviewTermsToPractice"
      title={text('txt_lessonReview_title')}
      description={text('txt_desc_lesson_end_reviewed')}
      picture={
        <ReviewIllustration
          source={ImageAssets.ILLUSTRATION_TERMS_TO_PRACTICE_MD}
          alt="terms to practice illustration"
        />
      }
      onPressContinue={onPressContinue}
    >
      {needsPractice.length || cleared.length ? (
        <SectionHeader size="medium" title={text('txt_terms_practiced')} />
      ) : null}
      <CountedWordSection
        label={text('txt_needs_practice')}
        color={redDark[400]}
        answers={needsPractice}
      />
      <CountedWordSection label={text('txt_cleared')} color={greenDark[500]} answers={cleared} />
      {alsoReviewed.length ? (
        <SectionHeader size="medium" title={text('txt_additional_vocabulary_header')} />
      ) : null}
      <CountedWordSection
        label={text('txt_also_reviewed')}
        color={background[550]}
        answers={alsoReviewed}
      />
    </WordReviewFrame>
  );
}
