import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import type {TranslationGameProps} from '@/exercise/contract';
import {BottomNavAnswerFeedbackVariant} from '@/exercise/frame/bottomKinds';
import {SENTENCE_ID} from '@/lib/constants';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useOnMount} from '@/lib/useOnMount';
import {useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {TranslateSentence} from '../TranslateSentence';
import {useAnswerCheck} from '../useAnswerCheck';
import {useRecording} from '../useRecording';
import {useRenderSpan} from '../useRenderSpan';
import {OptionList} from '../written-options/OptionList';
import {useTranslationGameData} from './useTranslationGameData';

/** The learner reads and hears a sentence and finds what it means. */
export function TranslationGame(props: TranslationGameProps) {
  useRenderSpan('TranslationGame');
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  const recording = useRecording(props);
  const {asked, data, original, transcript} = useTranslationGameData(props);
  const isCorrect = props.selectedAnswer === asked.text;
  const {isChecked, reveal} = useAnswerCheck(props, {
    gameId: GAME_TYPES.TRANSLATION,
    asked,
    isCorrect,
    options: {id: data.map(({id}) => id), name: SENTENCE_ID},
    recording,
  });
  const shownTranscript = isTranscriptOn ? transcript : undefined;

  useOnMount(() => {
    if (original && recording.isSoundAutoPlayOn) void recording.playQuietly(asked.id);
  });

  return (
    <TranslateSentence
      testID="TranslationGame"
      sentence={original}
      transcript={shownTranscript}
      soundPlaying={props.soundPlaying}
      playSound={isSlow => void recording.playRecording(asked.id, isSlow)}
      onReveal={reveal}
    >
      <OptionList
        testID="TranslationGame"
        options={data}
        correctAsset={asked.text}
        selectedOption={props.selectedAnswer}
        setSelectedOption={props.onSelectAnswer}
        isChecked={isChecked}
      />
      {isChecked ? (
        <BottomNavAnswerFeedback
          isGameInNativeLang
          variant={BottomNavAnswerFeedbackVariant[isCorrect ? 'SUCCESS' : 'ERROR']}
          answer={original}
          answerTranscript={shownTranscript}
          translation={asked.text}
          onInfoIconPress={props.onFlagIconPress}
          onPressContinueButton={props.onPressContinueButton}
        />
      ) : null}
    </TranslateSentence>
  );
}
