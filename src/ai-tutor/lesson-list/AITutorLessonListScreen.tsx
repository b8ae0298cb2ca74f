import {ActivityIndicator, View} from 'react-native';
import {useStartAITutorLesson} from '@/ai-tutor/start/useStartAITutorLesson';
import {useShownSpan} from '@/backend/useShownSpan';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {Toast} from '@/ui/feedback/Toast';
import {Badge} from '@/ui/lists/Badge';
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
  const {fetchLessons, hasFailed, listData} = useAITutorLessonList();
  const {isStarting, startLesson} = useStartAITutorLesson();

  const renderBody = () => {
    if (listData.length > 0) {
      return (
        <AITutorLessonList
          listData={listData}
          isStarting={isStarting}
          onLessonPressed={startLesson}
        />
      );
    }
    if (hasFailed) return <NoLessons onRetry={fetchLessons} />;
    return (
      <View style={{flex: 1, justifyContent: 'center'}}>
        <ActivityIndicator size="large" color={brand[500]} />
      </View>
    );
  };
  return (
    <View testID="AITutorLessonListScreen" style={{flex: 1, backgroundColor: common[50]}}>
      <NavigationBar
        title={text('txt_tutor')}
        badge={<Badge variant="warning" styleType="subtle" size="small" text={text('txt_beta')} />}
        backgroundColor={common[50]}
        isHideBackButton
        isProfileIconHidden
        showBottomBorder
      />
      {renderBody()}
      <Toast />
    </View>
  );
}
