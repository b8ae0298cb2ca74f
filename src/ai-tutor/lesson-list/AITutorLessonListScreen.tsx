/*
 * Puts the lesson list under a navigation bar and decides what fills the body. The list hook
 * supplies the entries and the retry, and the start hook supplies the press handler along with the
 * flag that locks the rows while a lesson starts. The same screen works as a tab or on its own,
 * which decides whether a back button is shown.
 */
import {useNavigation} from '@react-navigation/native';
import {ActivityIndicator, View} from 'react-native';
import {useStartAITutorLesson} from '@/ai-tutor/start/useStartAITutorLesson';
import {useShownSpan} from '@/backend/useShownSpan';
import {ImageAssets} from '@/images/imageAssets';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {Toast} from '@/ui/feedback/Toast';
import {Badge} from '@/ui/lists/Badge';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {AITutorLessonList} from './AITutorLessonList';
import {NoLessons} from './NoLessons';
import {useAITutorLessonList} from './useAITutorLessonList';

/** The tutor's home: all its lessons, in the order of the course. */
export function AITutorLessonListScreen() {
  useShownSpan(VANTU_SCREENS.AITutorLessonListScreen);
  const text = useText();
  const {brand, common} = useTheme().colors;
  const {fetchLessons, hasFailed, isOffline, listData} = useAITutorLessonList();
  const {isStarting, startLesson} = useStartAITutorLesson();
  const navigation = useNavigation();
  // Outside the tabs, nothing around it leads back.
  const isTab = navigation.getParent()?.getState()?.type === 'tab';

  const renderBody = () => {
    // Lessons on hand come first, so being offline or a failed refresh does not hide a list that
    // can be shown.
    if (listData.length > 0) {
      return (
        <AITutorLessonList
          flatListData={listData}
          isGeneratingToken={isStarting}
          onLessonPressed={startLesson}
        />
      );
    }
    // Offline counts by itself, without waiting for a fetch to fail; the retry runs the same fetch
    // as gaining focus does.
    if (hasFailed || isOffline) return <NoLessons isOffline={isOffline} onRetry={fetchLessons} />;
    // Neither lessons nor a failure yet, so a fetch is still to come or under way.
    return (
      <View style={{flex: 1, justifyContent: 'center'}}>
        <ActivityIndicator size="large" color={brand[500]} />
      </View>
    );
  };
  return (
    <VUSafeContainerView isTab={isTab} testID="AITutorLessonListScreen">
      <NavigationBar
        title={text('txt_tutor')}
        badge={
          <Badge
            variant="warning"
            styleType="subtle"
            size="small"
            text={text('txt_beta')}
            isPaddingTop={false}
          />
        }
        backgroundColor={common[50]}
        isHideBackButton={isTab}
        leftIcon={ImageAssets.NEW_ICON_ARROW_LEFT}
        onBackButtonPress={() => navigation.goBack()}
        isProfileIconHidden
        showBottomBorder
      />
      {renderBody()}
      <Toast />
    </VUSafeContainerView>
  );
}
