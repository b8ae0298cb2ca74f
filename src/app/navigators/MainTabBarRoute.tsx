import {
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import {memo, useEffect} from 'react';
import {AITutorRoute} from '@/ai-tutor/AITutorRoute';
import {useAITutorEntryPoint, useAITutorEntryPointLabelProperties} from '@/ai-tutor/entryPoint';
import {logEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {ImageAssets} from '@/images/imageAssets';
import type {MainTabRoutes} from '@/navigation/routeParams';
import {isIOS} from '@/platform/platformConstant';
import {getReviewTabDotState, selectHasUnseenTermsToPractice} from '@/review/reviewTabDot';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {advanceNewAvatarHint} from '@/store/slices/challenge';
import {
  selectIsShowReviewExamsBadge,
  selectIsShowTutorNewBadge,
  updateIsShowReviewExamsBadge,
} from '@/store/slices/localSettings';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {termsToPracticeActions} from '@/store/slices/termsToPractice';
import {uiActions} from '@/store/slices/ui';
import {NavigationBarButton} from '@/ui/navigation/NavigationBarButton';
import {tabBarButton} from '@/ui/navigation/tabBarButton';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {selectShowProfileTabAvatarDot, useIsScriptTabVisible} from '../pending';
import {screens} from '../screens';
import {IcScript} from './IcScript';
import {ReviewTabIcon} from './ReviewTabIcon';
import {useCourseCheck} from './useCourseCheck';

const Tab = createBottomTabNavigator<MainTabRoutes>();

/** The app's main areas: three to five tabs. */
export const MainTabBarRoute = memo(function MainTabBarRoute() {
  const dispatch = useAppDispatch();
  const text = useText();
  const {brand, common, neutralsDark} = useTheme().colors;
  const isScriptTabVisible = useIsScriptTabVisible();
  const {isTutorTabActive} = useAITutorEntryPoint();
  const tutorProperties = useAITutorEntryPointLabelProperties();
  const hasNewTutorBadge = useAppSelector(selectIsShowTutorNewBadge);
  const hasAvatarDot = useAppSelector(selectShowProfileTabAvatarDot);
  const reviewDot = getReviewTabDotState({
    isShowReviewExamsBadge: useAppSelector(selectIsShowReviewExamsBadge),
    haveLearntMultiExams: useAppSelector(profileProgressSelectors.selectHaveLearntMultiExams),
    isTermsToPracticeEnabled: useFeatureFlag('termsToPracticeEnabled') === true,
    hasUnseenTermsToPractice: useAppSelector(selectHasUnseenTermsToPractice),
  });

  useCourseCheck();
  useEffect(() => {
    if (tutorProperties) updateUserProperties(tutorProperties);
  }, [tutorProperties]);

  const logTab = (click_source: string, userProperties?: Record<string, unknown>) =>
    dispatch(logEvent(AnalyticsEventName.HOME, {click_source}, userProperties));

  const tabOptions = (
    name: string,
    label: string,
    renderButton: (isFocused: boolean) => Partial<Parameters<typeof NavigationBarButton>[0]>,
  ): BottomTabNavigationOptions => ({
    tabBarAccessibilityLabel: label,
    tabBarButton: tabBarButton(isFocused => (
      <NavigationBarButton
        state={isFocused ? 'active' : 'idle'}
        label={label}
        hasStateLabelWeight={isScriptTabVisible}
        testID={`BottomNavigationBar.${name}`}
        {...renderButton(isFocused)}
      />
    )),
  });

  return (
    <VUSafeContainerView
      ignoreBottomPadding
      style={{paddingBottom: 0}}
      backgroundColor={common[50]}
      navigationBarBackgroundColor={common[50]}
      statusBarBackgroundColor={common[50]}
    >
      <Tab.Navigator
        initialRouteName="learn_screen"
        screenOptions={{
          headerShown: false,
          tabBarShowLabel: false,
          tabBarStyle: {height: isIOS ? 100 : 80, backgroundColor: common[50]},
          tabBarItemStyle: {height: 48, marginHorizontal: spacing.xs, marginVertical: spacing.md},
        }}
      >
        <Tab.Screen
          name="learn_screen"
          component={screens.learn_screen}
          options={tabOptions('LearnTab', text('footer_txt_learn'), isFocused => ({
            iconImage: isFocused ? ImageAssets.LEARN_ACTIVE_ICON : ImageAssets.LEARN_ICON,
          }))}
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
        {isTutorTabActive ? (
          <Tab.Screen
            name="ai_tutor_screen"
            component={AITutorRoute}
            options={tabOptions('AiTutorTab', text('txt_tutor'), isFocused => ({
              iconImage: isFocused ? ImageAssets.DIALOGUE_ACTIVE_ICON : ImageAssets.DIALOGUE_ICON,
              badgeText: text('lesson_overview_txt_new') || undefined,
              ...(hasNewTutorBadge && !isFocused && {state: 'badge'}),
            }))}
            listeners={{
              focus: () => {
                dispatch(uiActions.setIsAITutorActive(true));
                logTab('ai_tutor_tab', tutorProperties);
              },
              blur: () => dispatch(uiActions.setIsAITutorActive(false)),
            }}
          />
        ) : null}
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
    </VUSafeContainerView>
  );
});
