import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useEffect, useState} from 'react';
import {readDownloadParams} from '@/downloads/downloadParams';
import {SettingInGameModal} from '@/exercise/settings/SettingInGameModal';
import {namedImages} from '@/images/namedImages';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {saveRemovedWordAgain} from '@/review/favorites/favoriteWords';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {updateIsShowToast} from '@/store/slices/localSettings';
import {selectFavoriteWords} from '@/store/slices/saveToFavorite';
import {Toast} from '@/ui/feedback/Toast';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useTheme} from '@/ui/theme/theme';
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
  const {common} = useTheme().colors;
  const [isSettingsOpen, setIsSettingsOpen] = useState(false);
  const hasSavedWords = useAppSelector(state => Object.keys(selectFavoriteWords(state)).length > 0);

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
    <VUSafeContainerView testID="MyVocabularyReviewScreen.Container" ignoreBottomPadding>
      <NavigationBar
        testID="MyVocabularyReviewScreen"
        title={title}
        leftIcon={namedImages.ICON_ARROW_LEFT}
        onBackButtonPress={() => navigation.goBack()}
        rightIcon={namedImages.SETTING_ICON_NEW}
        onRightIconPress={() => setIsSettingsOpen(!isSettingsOpen)}
        backgroundColor={common[50]}
        isHidePoints
        isProfileIconHidden
      />
      {renderWords()}
      <SettingInGameModal isVisible={isSettingsOpen} setIsSettingModalVisible={setIsSettingsOpen} />
      <Toast
        isSavedWord
        isActionButtonVisible
        showIcon
        onActionPress={() => dispatch(saveRemovedWordAgain())}
      />
    </VUSafeContainerView>
  );
}
