import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {selectEnabledAiTutor} from '@/ai-tutor/useAITutorEntryPoint';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {ScreenNames} from '@/config/analytics/vocabulary';
import {LessonOverview} from '@/course/unit/LessonOverview';
import {ImageAssets} from '@/images/imageAssets';
import type {UnitTabRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {
  selectIsShowReviewExamsBadge,
  updateIsShowReviewExamsBadge,
} from '@/store/slices/localSettings';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {useText} from '@/ui/texts/useLabels';
import {screens} from '../screens';
import {ReviewTabIcon} from './ReviewTabIcon';
import {TabBarFrame} from './TabBarFrame';
import {useTabBar} from './useTabBar';

const Tab = createBottomTabNavigator<UnitTabRoutes>();

/** One unit: its lessons, and beside them what helps to practise. */
export function UnitSubTabBar() {
  const dispatch = useAppDispatch();
  const text = useText();
  const {learnOptions, logTab, screenOptions, tabOptions, tutorProperties, tutorTab} = useTabBar({
    testID: 'SubTabBar',
  });
  const isTutorEligible = useAppSelector(selectEnabledAiTutor);
  const haveLearntMultiExams = useAppSelector(profileProgressSelectors.selectHaveLearntMultiExams);
  const hasReviewDot = useAppSelector(selectIsShowReviewExamsBadge) && haveLearntMultiExams;
  return (
    <TabBarFrame>
      <Tab.Navigator initialRouteName="learn_screen" screenOptions={screenOptions}>
        <Tab.Screen
          name="learn_screen"
          component={LessonOverview}
          options={learnOptions}
          listeners={{focus: () => dispatch(logScreenViewEvent(ScreenNames.LESSON_OVERVIEW))}}
        />
        <Tab.Screen
          name="review_screen"
          component={screens.review_screen}
          options={tabOptions('ReviewTab', text('random_test_review_btn'), isFocused => ({
            iconElement: <ReviewTabIcon isFocused={isFocused} hasMark={hasReviewDot} />,
          }))}
          listeners={{
            focus() {
              logTab('review_tab');
              if (hasReviewDot) dispatch(updateIsShowReviewExamsBadge(false));
            },
          }}
        />
        {isTutorEligible ? null : (
          <Tab.Screen
            name="chat_bot_screen"
            component={screens.chat_bot_screen}
            options={tabOptions(
              'DialogTab',
              text('overview_txt_dialog') || 'Dialogue',
              isFocused => ({
                iconImage: isFocused ? ImageAssets.DIALOGUE_ACTIVE_ICON : ImageAssets.DIALOGUE_ICON,
              }),
            )}
            listeners={{focus: () => logTab('chatbot_tab', tutorProperties)}}
          />
        )}
        {tutorTab ? <Tab.Screen name="ai_tutor_screen" {...tutorTab} /> : null}
      </Tab.Navigator>
    </TabBarFrame>
  );
}
