import {useImperativeHandle, useState} from 'react';
import {isAppInStagingStage} from '@/backend/releaseStage';
import type {MatchingGameProps} from '@/exercise/contract';
import {playGameAnswerSound} from '@/exercise/sounds/playFile';
import {WORD_ID} from '@/lib/constants';
import {shuffle} from '@/lib/lists';
import {mayBeAutomated} from '@/platform/device/deviceInfo';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useText} from '@/ui/texts/useLabels';
import {useRenderSpan} from '../useRenderSpan';
import {MatchingGameLayout} from './MatchingGameLayout';
import {useMatchingGameData} from './useMatchingGameData';

/** The learner pairs words with their pictures. Nothing counts as a mistake. */
export function MatchingGame({gameIndex, currentGameData, ref, onFinish}: MatchingGameProps) {
  useRenderSpan('MatchingGame');
  const dispatch = useAppDispatch();
  const text = useText();
  const {data} = useMatchingGameData(gameIndex, currentGameData);
  const [cards] = useState(() => shuffle(data));
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  const isEffectEnabled = useAppSelector(userPreferenceSelectors.selectIsEffectEnabled);
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);

  useImperativeHandle(ref, () => ({
    onErrorIconPress() {
      const id = data.flatMap(({key}) => key ?? []);
      dispatch(uiActions.updateErrorReportPhrases([{id, name: WORD_ID}]));
    },
  }));

  return (
    <MatchingGameLayout
      title={text('title_txt_matching')}
      isTranscriptOn={isTranscriptOn}
      cards={cards}
      // Words on the pictures help tests find the pairs; people would read the answer.
      isStaging={isAppInStagingStage() && mayBeAutomated}
      onFinish={onFinish}
      playGameAnswerSound={playGameAnswerSound}
      isEffectEnabled={isEffectEnabled}
      isUniqueCourse={isUniqueCourse}
    />
  );
}
