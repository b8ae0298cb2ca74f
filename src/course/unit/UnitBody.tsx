import {selectShapedContentProgress} from '@/content/selectors/unitContent';
import {unitNumber} from '@/lib/unitIds';
import {useAppSelector} from '@/store/hooks';
import {selectUniqueCourseLabels} from '@/store/selectors/labels';
import {uiSelectors} from '@/store/slices/ui';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {LessonOverviewHeaderView} from './LessonOverviewHeaderView';
import {Timeline} from './Timeline';
import {useUnitBody} from './useUnitBody';

/** The unit's title and progress above its lessons. */
export function UnitBody({formattedUnit}: {formattedUnit: string}) {
  const text = useText();
  const {background, secondary} = useTheme().colors;
  const unit = unitNumber(formattedUnit);
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const uniqueCourse = useAppSelector(selectUniqueCourseLabels);
  const [crowns, totalCrowns] = useAppSelector(state =>
    selectShapedContentProgress(state, isUniqueCourse),
  );
  const title = isUniqueCourse
    ? (uniqueCourse[unit - 1]?.title ?? '')
    : text(`units_txt_unit${formattedUnit}`);
  const {data} = useUnitBody({formattedUnit});
  return (
    <Timeline
      data={data}
      backgroundColor={secondary[20]}
      lineColor={background[100]}
      lineWidth={4}
      eventDetailStyle={{backgroundColor: secondary[450], paddingVertical: 0}}
      options={{
        ListHeaderComponent: (
          <LessonOverviewHeaderView
            title={title}
            progress={((crowns[unit] ?? 0) / totalCrowns) * 100}
          />
        ),
        showsVerticalScrollIndicator: false,
      }}
    />
  );
}
