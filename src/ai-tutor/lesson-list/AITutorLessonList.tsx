/*
 * Draws the mixed list of unit headings and lesson ids. A string entry is looked up among the
 * stored lessons and becomes a pressable row, while a one-element list becomes a heading.
 * Pictures, check marks and the lock come from the store and the props at render time, so the
 * entries themselves stay plain keys.
 */
import {FlashList} from '@shopify/flash-list';
import {
  type AITutorLessonListEntryData,
  pickAITutorLessonImage,
} from '@/ai-tutor/lessons/lessonListData';
import {
  selectAITutorLessons,
  selectAITutorResolvedUnits,
  selectCompletedAITutorLessons,
} from '@/ai-tutor/lessons/selectors';
import {tutorImages} from '@/images/tutorImages';
import {useAppSelector} from '@/store/hooks';
import type {AITutorLesson} from '@/store/slices/aiTutor';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {UnitRow} from './UnitRow';

/** The lessons under the headings of their units. */
export function AITutorLessonList({
  flatListData,
  isGeneratingToken,
  onLessonPressed,
}: {
  flatListData: readonly AITutorLessonListEntryData[];
  /** A lesson is about to open. */
  isGeneratingToken: boolean;
  onLessonPressed: (lesson: AITutorLesson) => void;
}) {
  const lessons = useAppSelector(selectAITutorLessons);
  const completed = useAppSelector(selectCompletedAITutorLessons);
  const units = useAppSelector(selectAITutorResolvedUnits);

  const renderLesson = (lessonId: string) => {
    const lesson = lessons.find(stored => stored.lessonId === lessonId);
    // An id without a stored lesson draws nothing.
    if (!lesson) return null;
    return (
      <UnitRow
        title={lesson.content.title}
        image={pickAITutorLessonImage(lesson, tutorImages, units.get(lessonId)?.unitNumber)}
        isLocked={isGeneratingToken}
        isFinished={completed.includes(lessonId)}
        onPress={() => onLessonPressed(lesson)}
      />
    );
  };
  // The rows read values that are not in the data, so extraData must name them or visible rows
  // would keep an old lock or check mark. The index in the key matters because a heading can
  // recur: unit A at places 0 and 5 gives "A_0" and "A_5".
  return (
    <FlashList
      data={flatListData}
      extraData={[lessons, completed, units, isGeneratingToken]}
      getItemType={item => (typeof item === 'string' ? 'lessonRow' : 'sectionHeader')}
      keyExtractor={(item, index) =>
        `${typeof item === 'string' ? item : item[0] || 'array'}_${index}`
      }
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{paddingHorizontal: spacing.md, paddingBottom: spacing.lg}}
      renderItem={({item}) =>
        typeof item === 'string' ? renderLesson(item) : <AITutorUnitGroup unitKey={item[0]} />
      }
    />
  );
}

/** Older lessons stand under a unit whose name is among the app's texts. */
export function AITutorUnitGroup({unitKey}: {unitKey: string}) {
  const text = useText();
  const {common} = useTheme().colors;
  // The key is either like "unit1", looked up as "txt_ai_tutor_unit1", or already a name to show.
  // When the lookup gives nothing, the key itself is the heading.
  return (
    <VUText
      variant="title.md"
      color={common[700]}
      accessibilityRole="header"
      style={{paddingTop: spacing.md, paddingBottom: spacing.base}}
    >
      {text(`txt_ai_tutor_${unitKey}` as LabelKey) || unitKey}
    </VUText>
  );
}
