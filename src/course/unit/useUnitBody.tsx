import {shallowEqual} from 'react-redux';
import {selectShapedContent} from '@/content/selectors/unitContent';
import {selectUnitCrownsForCourse} from '@/curriculum/tiles/lessonCrowns';
import {ImageAssets} from '@/images/imageAssets';
import {normalizeUnitId} from '@/lib/unitIds';
import {useAppSelector} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {ListLessonMediumProgress} from './ListLessonMediumProgress';
import type {TimelineItem} from './Timeline';
import {getUnitLessons} from './unitLessons';
import {useStartUnitLesson} from './useStartUnitLesson';

const WITHOUT_CROWNS: ReadonlySet<string | undefined> = new Set(['grammar', 'culture_note']);

/** The rows of a unit's list. The unit is named by its two-digit id. */
export function useUnitBody({formattedUnit}: {formattedUnit: string}): {data: TimelineItem[]} {
  const text = useText();
  const {background} = useTheme().colors;
  const startLesson = useStartUnitLesson(formattedUnit);
  const lessons = useAppSelector(state => getUnitLessons(state, formattedUnit), shallowEqual);
  const {nativeLanguage, targetLanguage} = useAppSelector(selectLanguageState);
  const unitCrowns = useAppSelector(state =>
    selectShapedContent(state, uiSelectors.selectIsUniqueCourse(state)),
  );
  const crowns =
    selectUnitCrownsForCourse(unitCrowns, nativeLanguage, targetLanguage)[
      normalizeUnitId(formattedUnit)
    ] ?? {};

  const data = lessons.map(lesson => {
    const {name, code, gameType, titleKey, image} = lesson;
    const progress = Number(crowns[code] ?? 0);
    return {
      icon: progress > 0 ? ImageAssets.CHECK_BLUE_ICON : ImageAssets.ROUND_WHITE_ICON,
      circleColor: code === 2 ? undefined : background[code === 1 ? 500 : 100],
      description: (
        <ListLessonMediumProgress
          testID={`LessonOverview.UnitBottomSectionRow.${name}`}
          item={{image, progress, title: text(titleKey), unit: gameType ? code - 1 : code}}
          isGrammar={WITHOUT_CROWNS.has(gameType)}
          onPress={() => startLesson(lesson)}
        />
      ),
    };
  });
  return {data};
}
