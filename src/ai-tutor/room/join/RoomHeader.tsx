/*
 * Stacks the navigation bar on a header with the lesson's title from the store, while progress and
 * the back press come from the caller, so the waiting screen and the running room can share it.
 */
import {selectAITutorLesson} from '@/ai-tutor/lessons/selectors';
import {GameNavigationBar} from '@/exercise/frame/GameNavigationBar';
import {ConversationHeader} from '@/games/conversation/ConversationHeader';
import {useAppSelector} from '@/store/hooks';
import {useAITutorRoomStyles} from '../useAITutorRoomStyles';

/** The way out, how far the lesson has come, and what it is about. */
export function RoomHeader({
  lessonId,
  completedPercentage,
  onBackButtonPress,
}: {
  lessonId: string;
  completedPercentage: number;
  onBackButtonPress: () => void;
}) {
  const styles = useAITutorRoomStyles();
  // Without a lesson in the store the title is empty, and the way back still works.
  const lesson = useAppSelector(selectAITutorLesson(lessonId));
  return (
    <>
      <GameNavigationBar
        onBackButtonPress={onBackButtonPress}
        completedPercentage={completedPercentage}
      />
      <ConversationHeader
        isModeAnimation
        isTranslationButtonVisible={false}
        labels={{listenText: lesson?.content.title ?? ''}}
        customStyle={styles.header}
      />
    </>
  );
}
