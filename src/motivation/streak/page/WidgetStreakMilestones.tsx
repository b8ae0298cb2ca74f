import type {SharedValue} from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {CardPicture, CardTitle, WidgetCard} from '@/motivation/WidgetCard';
import {getStreakMilestoneProgress} from '@/progress/streak/streakMilestones';
import {useTheme} from '@/ui/theme/theme';
import {VUText} from '@/ui/typography/VUText';
import {AccordionItem} from './AccordionItem';
import {StreakMilestonesProgress} from './StreakMilestonesProgress';

type WidgetStreakMilestonesProps = {
  title: string;
  /** With two "%d": the streak and the next milestone. */
  countLabel: string;
  activeDescription: string;
  unstartedDescription: string;
  currentStreak: number;
  isStarted: boolean;
  isOpen: SharedValue<boolean>;
};

/** How far the streak is from its next milestone. */
export function WidgetStreakMilestones({
  title,
  countLabel,
  activeDescription,
  unstartedDescription,
  currentStreak,
  isStarted,
  isOpen,
}: WidgetStreakMilestonesProps) {
  const {common} = useTheme().colors;
  const heading = (
    <VUText variant="label.md" color={common[700]}>
      {title}
    </VUText>
  );
  if (!isStarted) {
    return (
      <WidgetCard
        picture={
          <CardPicture
            image={ImageAssets.ICON_STREAK_CHALLENGE_DISABLED_48}
            alt="Streak milestones disabled icon"
          />
        }
      >
        {heading}
        <VUText variant="body.sm.default" color={common[700]}>
          {unstartedDescription}
        </VUText>
      </WidgetCard>
    );
  }

  const progress = getStreakMilestoneProgress(currentStreak);
  const {currentStreak: days, nextMilestone, progressPercentage} = progress;
  return (
    <WidgetCard testID="WidgetStreakMilestones.Card" onPress={() => isOpen.set(!isOpen.get())}>
      <CardTitle>{heading}</CardTitle>
      <StreakMilestonesProgress
        nextMilestone={nextMilestone}
        progressPercentage={progressPercentage}
      />
      <AccordionItem isExpanded={isOpen} viewKey={`${days}-${nextMilestone}`}>
        <VUText variant="body.sm.emphasized" color={common[700]}>
          {countLabel.replace('%d', String(days)).replace('%d', String(nextMilestone))}
        </VUText>
        <VUText variant="body.sm.default" color={common[700]}>
          {activeDescription}
        </VUText>
      </AccordionItem>
    </WidgetCard>
  );
}
