import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {memo} from 'react';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {CourseProgressionScreen} from '@/course/path/CourseProgressionScreen';
import {ImageAssets} from '@/images/imageAssets';
import {selectShowProfileTabAvatarDot} from '@/motivation/challenges/challengeSelectors';
import type {MainTabRoutes} from '@/navigation/routeParams';
import {getReviewTabDotState, selectHasUnseenTermsToPractice} from '@/review/reviewTabDot';
import {useIsScriptTabVisible} from '@/script/useIsScriptTabVisible';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {advanceNewAvatarHint} from '@/store/slices/challenge';
import {
  selectIsShowReviewExamsBadge,
  updateIsShowReviewExamsBadge,
} from '@/store/slices/localSettings';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {termsToPracticeActions} from '@/store/slices/termsToPractice';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {screens} from '../screens';
import {IcScript} from './IcScript';
import {ReviewTabIcon} from './ReviewTabIcon';
import {TabBarFrame} from './TabBarFrame';
import {useCourseCheck} from './useCourseCheck';
import {useOnlyHome} from './useOnlyHome';
import {useTabBar} from './useTabBar';

const Tab = createBottomTabNavigator<MainTabRoutes>();

/** The app's main areas: three to five tabs. */
export const MainTabBarRoute = memo(function MainTabBarRoute() {
  const dispatch = useAppDispatch();
  const text = useText();
  const {brand, neutralsDark} = useTheme().colors;
  const isScriptTabVisible = useIsScriptTabVisible();
  const {learnOptions, logTab, screenOptions, tabOptions, tutorTab} = useTabBar({
    testID: 'BottomNavigationBar',
    hasStateLabelWeight: isScriptTabVisible,
    endsTutorBadge: true,
  });
  const hasAvatarDot = useAppSelector(selectShowProfileTabAvatarDot);
  const reviewDot = getReviewTabDotState({
    isShowReviewExamsBadge: useAppSelector(selectIsShowReviewExamsBadge),
    haveLearntMultiExams: useAppSelector(profileProgressSelectors.selectHaveLearntMultiExams),
    isTermsToPracticeEnabled: useFeatureFlag('termsToPracticeEnabled') === true,
    hasUnseenTermsToPractice: useAppSelector(selectHasUnseenTermsToPractice),
  });

  useOnlyHome();
  useCourseCheck();

  return (
    <TabBarFrame>
      <Tab.Navigator initialRouteName="learn_screen" screenOptions={screenOptions}>
        <Tab.Screen
          name="learn_screen"
          component={CourseProgressionScreen}
          options={learnOptions}
        />
        {isScriptTabVisible ? (
          <Tab.Screen
            name="script_screen"
            component={screens.script_screen}
            options={tabOptions('ScriptTab', text('txt_script'), isFocused => ({
              iconElement: <IcScript color={isFocused ? brand[500] : neutralsDark[200]} />,
            }))}
            listeners={{focus: () => logTab('script_tab')}}
          />
        ) : null}
        <Tab.Screen
          name="review_screen"
          component={screens.review_screen}
          options={tabOptions('ReviewTab', text('random_test_review_btn'), isFocused => ({
            iconElement: <ReviewTabIcon isFocused={isFocused} hasMark={reviewDot.isShowBadge} />,
          }))}
          listeners={{
            focus: () => {
              logTab('review_tab');
              if (reviewDot.isShowReviewExamDot) dispatch(updateIsShowReviewExamsBadge(false));
              if (reviewDot.isShowTermsToPracticeDot) {
                dispatch(termsToPracticeActions.dotDismissed());
              }
            },
          }}
        />
        {tutorTab ? <Tab.Screen name="ai_tutor_screen" {...tutorTab} /> : null}
        <Tab.Screen
          name="profile_screen"
          component={screens.profile_screen}
          options={tabOptions('ProfileTab', text('footer_txt_profile'), isFocused => ({
            iconImage: isFocused ? ImageAssets.PROFILE_ACTIVE_ICON : ImageAssets.ICON_PERSON,
            showDot: hasAvatarDot,
          }))}
          listeners={{
            focus: () => {
              logTab('profile_tab');
              if (hasAvatarDot) dispatch(advanceNewAvatarHint(1));
            },
          }}
        />
      </Tab.Navigator>
    </TabBarFrame>
  );
});
