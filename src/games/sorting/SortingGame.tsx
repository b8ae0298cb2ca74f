import {useEffect, useEffectEvent, useImperativeHandle, useState} from 'react';
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {constructCorrectAnswers, getOnAnswerPress} from '@/content/game-content/sortingTiles';
import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import {useReviewExamAnswerData} from '@/exercise/answers/useReviewExamAnswerData';
import type {SortingGameProps} from '@/exercise/contract';
import {BottomNavAnswerFeedbackVariant} from '@/exercise/frame/bottomKinds';
import {SENTENCE_ID} from '@/lib/constants';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useAppDispatch} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import {TranslateSentence} from '../TranslateSentence';
import {useRecording} from '../useRecording';
import {useRenderSpan} from '../useRenderSpan';
import {AnswerGuard} from './AnswerGuard';
import {SortingGameBody} from './SortingGameBody';
import {judgeAnswer} from './sortingRules';
import {type SortingQuestion, useSortingGameData} from './useSortingGameData';
import {useSortingTiles} from './useSortingTiles';

/** The learner builds the translation of a sentence from its words. */
export function SortingGame({ref, ...props}: SortingGameProps) {
  useRenderSpan('SortingGame');
  const {currentGameData, isUsingNative, slot, onFinish, setIsAnswerChecked, setMainButtonEnabled} =
    props;
  const {lesson, unit} = currentGameData;
  const dispatch = useAppDispatch();
  const recording = useRecording(props);

  const latest = useSortingGameData(props);
  // The content may change under the feedback; the verdict must not.
  const [checked, setChecked] = useState<SortingQuestion | null>(null);
  const question = checked ?? latest;
  const {answer, expected, isRightToLeft, isTranscriptMode, isTranscriptOn, target} = question;
  const isChecked = !!checked;
  const {bank, placed, setPlaced} = useSortingTiles(question, unit, isUsingNative);
  const {boxes, isFilled, isCorrect} = judgeAnswer(placed, expected, {
    isChecked,
    isTranscriptMode,
    isRightToLeft,
  });
  const {correctAnswerWord, correctAnswerSentence} = useReviewExamAnswerData({
    currentGameData,
    gameIndex: question.position,
    wordId: slot?.wordId,
  });

  const enableMainButton = useEffectEvent(setMainButtonEnabled);
  useEffect(() => {
    if (!isChecked) enableMainButton(isFilled);
  }, [isFilled, isChecked]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: heard again when it would sound different
  useEffect(() => {
    if (isUsingNative && recording.isSoundAutoPlayOn) void recording.playRecording(target.id);
  }, [recording.voiceSpeed, recording.isSoundAutoPlayOn, target.id]);

  const {isContentMissing} = question;
  const passStep = () => {
    onFinish(true);
    setIsAnswerChecked(false);
  };
  const giveUp = useEffectEvent(() => {
    reportMissingContent(props, question);
    passStep();
  });
  useEffect(() => {
    if (isContentMissing) giveUp();
  }, [isContentMissing]);

  useImperativeHandle(ref, () => ({
    onContinueHandler() {
      if (isChecked) {
        recording.cancelAnswerReplay();
        passStep();
        return;
      }
      if (!isFilled) {
        leaveBreadcrumb(
          'game-check-without-selection',
          {
            answers: placed.length,
            gameId: GAME_TYPES.SORTING,
            gameIndex: question.position,
            lesson,
            unit,
          },
          'state',
        );
        setIsAnswerChecked(false);
        setMainButtonEnabled(false);
        return;
      }
      setChecked(question);
      recording.playAnswerFeedback(isCorrect, target.id);
      if (!isCorrect) onFinish(false);
      props.setIsCorrectAnswer(isCorrect, {
        word: correctAnswerWord,
        sentence: correctAnswerSentence,
      });
    },
    onErrorIconPress() {
      dispatch(uiActions.updateErrorReportPhrases([{id: [target.id], name: SENTENCE_ID}]));
    },
  }));

  return (
    <TranslateSentence
      testID="SortingGame"
      sentence={isUsingNative ? target.original : question.native.original}
      transcript={isUsingNative && isTranscriptOn ? target.transcript : undefined}
      isSilent={!isUsingNative}
      soundPlaying={props.soundPlaying}
      playSound={isSlow => void recording.playRecording(target.id, isSlow)}
      onReveal={() => {
        const {original, transcript} = answer;
        setPlaced(
          constructCorrectAnswers(original, transcript, question.numbers, isTranscriptMode).filter(
            ({translation}) => translation,
          ),
        );
        setChecked(question);
        recording.playRightAnswerEffect();
      }}
    >
      <AnswerGuard
        onError={() => {
          BugTracker.notify(new Error(`errorInGetAnswersSortingGame ${target.id}`));
          passStep();
        }}
      >
        <SortingGameBody
          boxes={boxes}
          bank={bank}
          expectedWords={expected.words}
          isTranscriptMode={isTranscriptMode}
          isRightToLeft={isRightToLeft}
          isChecked={isChecked}
          onPlace={tile =>
            getOnAnswerPress(tile, isChecked || isFilled, placed, setPlaced, expected.words.length)
          }
          onTakeBack={place => {
            if (!isChecked) setPlaced(placed.filter((_, index) => index !== place));
          }}
        />
      </AnswerGuard>
      {isChecked ? (
        <BottomNavAnswerFeedback
          variant={BottomNavAnswerFeedbackVariant[isCorrect ? 'SUCCESS' : 'ERROR']}
          answer={answer.original}
          answerTranscript={!isUsingNative && isTranscriptOn ? target.transcript : undefined}
          onInfoIconPress={props.onFlagIconPress}
          onPressContinueButton={props.onPressContinueButton}
        />
      ) : null}
    </TranslateSentence>
  );
}

function reportMissingContent(
  {
    currentGameData: {lesson, unit},
    isUsingNative,
    slot,
  }: Pick<SortingGameProps, 'currentGameData' | 'isUsingNative' | 'slot'>,
  {isTranscriptMode, position}: SortingQuestion,
) {
  leaveBreadcrumb(
    'sorting-content-missing',
    {
      gameId: GAME_TYPES.SORTING,
      gameIndex: position,
      isTranscriptDisplayed: isTranscriptMode,
      isUsingNative,
      lesson,
      sentenceId: slot?.sentenceId,
      unit,
    },
    'state',
  );
  BugTracker.notify(
    new Error(
      `Sorting card has no answer data: unit ${unit} lesson ${lesson} index ${position} native=${isUsingNative} transcript=${isTranscriptMode}`,
    ),
  );
}
