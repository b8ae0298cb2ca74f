import {View} from 'react-native';
import type {GameAnswer} from '@/exercise/contract';
import {ImageAssets} from '@/images/imageAssets';
import {SectionHeader} from '@/motivation/SectionHeader';
import {getExamReviewSections} from '@/review/answerTally';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {CountedWordSection} from './CountedWordSection';
import {CROWN_HEIGHT, crownAnimationOf} from './crownAnimation';
import {ReviewIllustration, WordReviewFrame} from './WordReviewFrame';

type ViewUnitExamReviewProps = {
  crowns: number;
  isExamPassed: boolean;
  correctAnswers: readonly GameAnswer[];
  incorrectAnswers: readonly GameAnswer[];
  onPressContinue: () => void;
};

export function ViewUnitExamReview({
  crowns,
  isExamPassed,
  correctAnswers,
  incorrectAnswers,
  onPressContinue,
}: ViewUnitExamReviewProps) {
  const text = useText();
  const {greenDark, redDark} = useTheme().colors;
  const {correct, mistakes} = getExamReviewSections(correctAnswers, incorrectAnswers);
  return (
    <WordReviewFrame
      testID="ViewUnitExamReview"
      title={text('txt_unit_exam')}
      description={text('txt_desc_unit_exam_review')}
      picture={
        isExamPassed ? (
          <ExamCrownRow crowns={crowns} />
        ) : (
          <ReviewIllustration
            source={ImageAssets.ILLUSTRATION_EXAM_FAILED_MD}
            alt="exam failed illustration"
          />
        )
      }
      onPressContinue={onPressContinue}
    >
      {correct.length || mistakes.length ? (
        <SectionHeader size="medium" title={text('txt_terms_practiced')} />
      ) : null}
      <CountedWordSection
        label={text('txt_lesson_end_incorrect')}
        color={redDark[400]}
        answers={mistakes}
      />
      <CountedWordSection
        label={text('txt_lesson_end_correct')}
        color={greenDark[500]}
        answers={correct}
      />
    </WordReviewFrame>
  );
}

function ExamCrownRow({crowns}: {crowns: number}) {
  if (crowns < 1) return null;
  return (
    <View testID="ExamCrownRow" style={{width: '100%', alignItems: 'center'}}>
      <LottiePlayer
        source={crownAnimationOf(crowns)}
        progress={1}
        alt={`${Math.min(crowns, 3)}/3`}
        style={{height: CROWN_HEIGHT}}
      />
    </View>
  );
}
