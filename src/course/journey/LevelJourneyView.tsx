import {memo, type ReactNode, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import type {LessonId} from '@/curriculum/lessonPosition';
import type {LevelData} from '@/curriculum/tiles/levelData';
import {type DisplayUnit, JOURNEY_PATH_HEIGHT} from '@/curriculum/tiles/pathTiles';
import {useIsAnchorFlagEnabled, useRecommendedLesson} from '@/curriculum/useRecommendedLesson';
import {ImageAssets} from '@/images/imageAssets';
import {useAppDispatch} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import {OneByOne} from '@/ui/OneByOne';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {FadeInBlock} from './Entrance';
import {JourneyCourseLevel} from './JourneyCourseLevel';
import {JourneyPathRow} from './JourneyPathRow';
import {JourneyUnitHeader} from './JourneyUnitHeader';
import {
  flattenUnitsToJourneyItems,
  getLevelCrowns,
  getTargetOffset,
  type JourneyItem,
  type ScrollTarget,
} from './journeyLayout';
import {ListFullWidth} from './ListFullWidth';
import {PathList, type PathListHandle} from './PathList';
import {ScrollToRecommendedButton} from './ScrollToRecommendedButton';
import {useScrollToRecommended} from './useScrollToRecommended';

type LevelJourneyViewProps = {
  displayUnits: DisplayUnit[];
  levelData: LevelData[];
  selectedLevelIndex?: number;
  recommendedLessonId?: LessonId | null;
  noHighlightScrollTarget?: ScrollTarget;
  targetLanguage?: string;
  onHeaderPress?: () => void;
  onNextLevelPress?: () => void;
  onGhostInfoPress?: () => void;
  /** The unit that a link asks for, by its place in the level. */
  scrollToUnitIndex?: number | null;
  onScrollToUnitDone?: () => void;
  /** Buttons in the header. */
  headerActions?: ReactNode;
};

/** One level of the course: its name and crowns, and below them the path. */
export function LevelJourneyView({
  displayUnits,
  levelData,
  selectedLevelIndex = 0,
  targetLanguage = 'default',
  onHeaderPress,
  headerActions,
  ...journey
}: LevelJourneyViewProps) {
  const text = useText();
  const level = levelData[selectedLevelIndex];
  const {earnedCrowns, totalCrowns} = getLevelCrowns(displayUnits);
  return (
    <View style={styles.fill}>
      <ListFullWidth
        title={text((level?.labelKey ?? '') as LabelKey) || level?.id || ''}
        state="default"
        showDescription
        showCrownIcon
        text={`${earnedCrowns}/${totalCrowns}`}
        showTrailing
        trailingIcon={ImageAssets.IC_CHEVRON_FORWARD}
        onPress={onHeaderPress}
      >
        {headerActions}
      </ListFullWidth>
      <FadeInBlock style={styles.fill}>
        <Journey
          // Another level or course starts afresh, at its own target.
          key={`${targetLanguage}-${selectedLevelIndex}`}
          displayUnits={displayUnits}
          levelData={levelData}
          selectedLevelIndex={selectedLevelIndex}
          {...journey}
        />
      </FadeInBlock>
    </View>
  );
}

type JourneyProps = Omit<
  LevelJourneyViewProps,
  'targetLanguage' | 'onHeaderPress' | 'headerActions' | 'selectedLevelIndex'
> & {selectedLevelIndex: number};

function Journey({
  displayUnits,
  levelData,
  selectedLevelIndex,
  recommendedLessonId = null,
  noHighlightScrollTarget = 'start',
  onNextLevelPress,
  onGhostInfoPress,
  scrollToUnitIndex = null,
  onScrollToUnitDone,
}: JourneyProps) {
  const {recommendedLesson} = useRecommendedLesson({
    displayUnits,
    recommendedLessonId,
    isGlobalRecommendation: useIsAnchorFlagEnabled(),
  });
  const {items, recommendedFlatIndex} = flattenUnitsToJourneyItems(displayUnits, recommendedLesson);
  const overrideFlatIndex = findHeader(items, scrollToUnitIndex);
  const target = {
    itemCount: items.length,
    overrideFlatIndex,
    recommendedFlatIndex,
    noHighlightScrollTarget,
  };

  const listRef = useRef<PathListHandle>(null);
  const scroll = useScrollToRecommended({
    ...target,
    listRef,
    onOverrideScrolled: onScrollToUnitDone,
  });
  return (
    <>
      <PathList
        ref={listRef}
        items={items}
        renderItem={item => <JourneyListItem item={item} onGhostInfoPress={onGhostInfoPress} />}
        footer={
          <>
            {displayUnits.length > 0 ? (
              <LevelEnd
                level={levelData[selectedLevelIndex]}
                nextLevel={levelData[selectedLevelIndex + 1]}
                onNextLevelPress={onNextLevelPress}
              />
            ) : null}
            <View style={{height: JOURNEY_PATH_HEIGHT}} />
          </>
        }
        getInitialOffset={height => getTargetOffset(target, height)}
        onScroll={scroll.handleScroll}
      />
      <OneByOne>
        <ScrollToRecommendedButton
          visible={scroll.buttonVisible}
          direction={scroll.scrollDirection}
          onPress={scroll.handleScrollToRecommendedPress}
        />
      </OneByOne>
    </>
  );
}

function findHeader(items: readonly JourneyItem[], unitIndex: number | null): number | null {
  const index = unitIndex === null ? -1 : items.findIndex(({key}) => key === `header-${unitIndex}`);
  return index < 0 ? null : index;
}

const JourneyListItem = memo(function JourneyListItem({
  item,
  onGhostInfoPress,
}: {
  item: JourneyItem;
  onGhostInfoPress?: () => void;
}) {
  if (item.type === 'row') {
    const {key: _, ...row} = item.rowData;
    return <JourneyPathRow {...row} />;
  }
  return (
    <JourneyUnitHeader
      variant={item.hasProgress ? 'enabled' : 'inactive'}
      image={item.image}
      title={item.title}
      crowns={item.crowns}
      showCrowns
      showNewTag={item.hasNewContent}
      showTrailing={item.isComplete}
      showCheckmark={item.isComplete}
      unitNumber={item.unitNumber}
      onInfoPress={onGhostInfoPress}
    />
  );
});

function LevelEnd({
  level,
  nextLevel,
  onNextLevelPress,
}: {
  level?: LevelData;
  nextLevel?: LevelData;
  onNextLevelPress?: () => void;
}) {
  const text = useText();
  const dispatch = useAppDispatch();
  return nextLevel ? (
    <JourneyCourseLevel
      variant="inProgress"
      image={nextLevel.icon}
      title={text(nextLevel.labelKey as LabelKey) || nextLevel.id}
      text={text('txt_level_continue')}
      onNextLevelPress={onNextLevelPress}
    />
  ) : (
    <JourneyCourseLevel
      variant="complete"
      image={level?.icon}
      title={text('txt_title_course_completed')}
      text={text('txt_course_completed')}
      buttonText={text('random_test_review_btn')}
      onButtonPress={() => dispatch(uiActions.setIsNavigateReview(true))}
    />
  );
}

const styles = StyleSheet.create({
  fill: {flex: 1},
});
