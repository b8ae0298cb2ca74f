import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useEffect, useEffectEvent, useState} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {selectNativeDialogHeader} from '@/content/selectors/uniqueCourse';
import {readDownloadParams} from '@/downloads/downloadParams';
import {ConversationGame} from '@/games/conversation/ConversationGame';
import {GAME_TYPES} from '@/lib/gameTypes';
import {padToTwoDigits} from '@/lib/unitIds';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectNativeLanguage, selectTargetLanguage} from '@/store/slices/auth';
import type {LabelKey} from '@/ui/texts/labels';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {SceneWithSettings} from '../frame/SceneWithSettings';
import {BottomNavPaginationConversation} from './BottomNavPaginationConversation';

/** The dialogues of a unit's learnt lessons, one on each page. Play goes on from page to page. */
export function ConversationReviewScreen({
  navigation,
  route,
}: NativeStackScreenProps<ReviewRoutes, 'dialogue-review-scene'>) {
  const {unit, learntLessonIDs, title, isUniqueCourse} = readDownloadParams(route.params);
  const dispatch = useAppDispatch();
  const text = useText();
  const [page, setPage] = useState(0);
  const [isPlaying, setIsPlaying] = useState(false);
  const [isTranslationEnabled, setIsTranslationEnabled] = useState(true);
  const lesson = padToTwoDigits(learntLessonIDs[page] ?? '');
  const place = useDialoguePlace({unit, lesson, isUniqueCourse});

  const logPage = useEffectEvent((shown: number) => {
    dispatch(
      logEvent(AnalyticsEventName.REVIEW, {
        content: 'dialogue',
        lesson_id: Number(learntLessonIDs[shown]),
        unit_id: Number(unit),
      }),
    );
  });
  useEffect(() => logPage(page), [page]);

  return (
    <SceneWithSettings testID="ConversationReviewScreen" title={text('overview_txt_conversation')}>
      <ConversationGame
        key={unit + lesson}
        isReviewScene
        mode={GAME_TYPES.ANIMATION}
        currentGameData={{unit, lesson}}
        customTopTextLabel={place ?? (isUniqueCourse ? title : '')}
        isReviewUniqueCourse={isUniqueCourse}
        isAnimationAndAutoPlayed={isPlaying}
        setIsPlayingDialogue={setIsPlaying}
        isTranslationEnabled={isTranslationEnabled}
        setIsTranslationEnabled={setIsTranslationEnabled}
      />
      <BottomNavPaginationConversation
        page={page}
        pageCount={learntLessonIDs.length}
        setPage={setPage}
        isPlaying={isPlaying}
        setIsPlaying={setIsPlaying}
        goToDetailScene={() => navigation.goBack()}
      />
    </SceneWithSettings>
  );
}

/** Where the dialogue takes place; a unique course has the text itself instead of its key. */
function useDialoguePlace({
  unit,
  lesson,
  isUniqueCourse,
}: {
  unit: string;
  lesson: string;
  isUniqueCourse: boolean;
}): string | undefined {
  const labels = useLabels();
  const pair = useAppSelector(state => selectNativeLanguage(state) + selectTargetLanguage(state));
  const headers = useAppSelector(state => selectNativeDialogHeader(state, isUniqueCourse));
  const place = headers[`h${isUniqueCourse ? pair : ''}${unit}${lesson}`]?.place;
  return place && !isUniqueCourse ? labels[place as LabelKey] : place;
}
