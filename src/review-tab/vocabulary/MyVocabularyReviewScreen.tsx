import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useEffect} from 'react';
import {readDownloadParams} from '@/downloads/downloadParams';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {selectSavedWordCount} from '@/review/favorites/savedWordLists';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {updateIsShowToast} from '@/store/slices/localSettings';
import {Toast} from '@/ui/feedback/Toast';
import {InternetRequiredSheet} from '@/ui/sheets/InternetRequiredSheet';
import {SceneWithSettings} from '../frame/SceneWithSettings';
import {MyVocabularyNoneSaved} from './MyVocabularyNoneSaved';
import {MyVocabularySaved} from './MyVocabularySaved';
import {MyVocabularyUnit} from './MyVocabularyUnit';

/** The words of one unit, or those that the learner has saved. */
export function MyVocabularyReviewScreen({
  navigation,
  route,
}: NativeStackScreenProps<ReviewRoutes, 'vocabulary-review-scene'>) {
  const {unit, learntLessonIDs, title, isUniqueCourse, isSavedWord} = readDownloadParams(
    route.params,
  );
  const dispatch = useAppDispatch();
  const hasSavedWords = useAppSelector(state => selectSavedWordCount(state) > 0);

  // The offer to undo makes no sense anywhere else.
  useEffect(() => () => void dispatch(updateIsShowToast(false)), [dispatch]);

  function renderWords() {
    if (!isSavedWord) {
      return (
        <MyVocabularyUnit
          unit={unit}
          learntLessonIDs={learntLessonIDs}
          isUniqueCourse={isUniqueCourse}
        />
      );
    }
    return hasSavedWords ? (
      <MyVocabularySaved />
    ) : (
      <MyVocabularyNoneSaved onBackButtonPress={() => navigation.goBack()} />
    );
  }

  return (
    <SceneWithSettings testID="MyVocabularyReviewScreen" title={title} ignoreBottomPadding>
      {renderWords()}
      <Toast isSavedWord isActionButtonVisible showIcon />
      <InternetRequiredSheet />
    </SceneWithSettings>
  );
}
