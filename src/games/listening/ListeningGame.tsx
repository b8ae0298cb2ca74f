import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import type {ListeningGameProps} from '@/exercise/contract';
import {BottomNavAnswerFeedbackVariant} from '@/exercise/frame/bottomKinds';
import {SENTENCE_ID} from '@/lib/constants';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useOnMount} from '@/lib/useOnMount';
import {useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useAnswerCheck} from '../useAnswerCheck';
import {useRecording} from '../useRecording';
import {useRenderSpan} from '../useRenderSpan';
import {ListeningGameLayout} from './ListeningGameLayout';
import {useListeningGameData} from './useListeningGameData';

/** The learner hears a word or a sentence and finds it among written ones. */
export function ListeningGame(props: ListeningGameProps) {
  useRenderSpan('ListeningGame');
  const {isExam, selectedAnswer, soundPlaying} = props;
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  const recording = useRecording(props);
  const {asked, data, transcript, meaning} = useListeningGameData(props);
  const isCorrect = selectedAnswer === asked.text;
  const {isChecked, reveal} = useAnswerCheck(props, {
    gameId: GAME_TYPES.LISTENING,
    asked,
    isCorrect,
    options: {id: data.map(({id}) => id), name: SENTENCE_ID},
    recording,
  });
  const playSound = () => void recording.playRecording(asked.id);

  useOnMount(() => {
    if (asked.id && recording.isSoundAutoPlayOn) playSound();
  });

  return (
    <ListeningGameLayout
      options={data}
      correctAsset={asked.text}
      selectedOption={selectedAnswer}
      setSelectedOption={props.onSelectAnswer}
      isChecked={isChecked}
      isTranscriptEnabled={isTranscriptOn}
      isPlaying={!!soundPlaying}
      onPressSound={playSound}
      onReveal={reveal}
      onSkip={isExam ? undefined : props.onSkip}
    >
      {isChecked ? (
        <BottomNavAnswerFeedback
          isListeningGame
          variant={BottomNavAnswerFeedbackVariant[isCorrect ? 'SUCCESS' : 'ERROR']}
          answer={asked.text}
          answerTranscript={isTranscriptOn ? transcript : undefined}
          correctTranslatedAsset={meaning}
          onInfoIconPress={props.onFlagIconPress}
          onPressContinueButton={props.onPressContinueButton}
        />
      ) : null}
    </ListeningGameLayout>
  );
}
