import {type NavigationProp, StackActions} from '@react-navigation/native';
import {createSelector} from '@reduxjs/toolkit';
import {useMemo} from 'react';
import {
  type AITutorEntryPoint,
  getAITutorEntryPoint,
  getAITutorEntryPointUserProperties,
  isAITutorLearnerKnown,
  isAITutorTabEligible,
} from '@/config/experiments/aiTutorEntryPoint';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {selectMainNavTabFeature} from '@/config/remote/selectors';
import {MainTabBarScreen, StackScreen} from '@/navigation/routeNames';
import type {HomeRoutes} from '@/navigation/routeParams';
import {useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {
  selectCurrentUserID,
  selectNativeLanguageCode,
  selectTargetLanguage,
} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';

/** Whether the tutor could have a tab; the course path may have taken its place. */
export const selectEnabledAiTutor = createSelector(
  [selectMainNavTabFeature, selectTargetLanguage, selectNativeLanguageCode],
  isAITutorTabEligible,
);

/** For code outside components. */
export const selectAITutorEntryPoint = (state: RootState): AITutorEntryPoint =>
  getAITutorEntryPoint({
    isTutorTabEligible: selectEnabledAiTutor(state),
    coursePathFlag: FeatureFlagService.get('isAITutorCoursePathEnabled'),
    rolloutPct: FeatureFlagService.get('aiTutorCoursePathRolloutPct'),
    userId: selectCurrentUserID(state),
    nativeLanguage: selectNativeLanguageCode(state),
    targetLanguage: selectTargetLanguage(state),
  });

/** How the learner reaches the tutor's lessons; follows the state and the flags. */
export function useAITutorEntryPoint(): AITutorEntryPoint {
  const {isCoursePathActive, isTutorTabActive} = getAITutorEntryPoint({
    isTutorTabEligible: useAppSelector(selectEnabledAiTutor),
    coursePathFlag: useFeatureFlag('isAITutorCoursePathEnabled'),
    rolloutPct: useFeatureFlag('aiTutorCoursePathRolloutPct'),
    userId: useAppSelector(selectCurrentUserID),
    nativeLanguage: useAppSelector(selectNativeLanguageCode),
    targetLanguage: useAppSelector(selectTargetLanguage),
  });
  // Effects depend on the record, so it changes only with its values.
  return useMemo(
    () => ({isCoursePathActive, isTutorTabActive}),
    [isCoursePathActive, isTutorTabActive],
  );
}

const selectIsLearnerKnown = (state: RootState) =>
  uiSelectors.selectHasRemoteConfigAnswered(state) &&
  isAITutorLearnerKnown(
    selectTargetLanguage(state),
    selectNativeLanguageCode(state),
    selectCurrentUserID(state),
  );

/** The user properties that go with it; nothing before remote configuration has answered. */
export function useAITutorEntryPointLabelProperties() {
  const entryPoint = useAITutorEntryPoint();
  const isLearnerKnown = useAppSelector(selectIsLearnerKnown);
  return useMemo(
    () => (isLearnerKnown ? getAITutorEntryPointUserProperties(entryPoint) : undefined),
    [isLearnerKnown, entryPoint],
  );
}

/** Back to where the learner came from: the tutor's tab, or the course path. */
export function leaveAITutorFlow(
  navigation: NavigationProp<HomeRoutes>,
  isFromCoursePath: boolean,
): void {
  if (!isFromCoursePath) {
    // The tabs mostly lie below; a second set of them would stay there for good.
    navigation.dispatch(
      StackActions.popTo(StackScreen.HOME_SCREEN, {screen: MainTabBarScreen.AI_TUTOR_SCREEN}),
    );
  } else if (navigation.canGoBack()) {
    navigation.goBack();
  } else {
    navigation.navigate(StackScreen.HOME_SCREEN, {screen: MainTabBarScreen.LEARN_SCREEN});
  }
}
