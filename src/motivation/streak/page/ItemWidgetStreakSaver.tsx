import {View} from 'react-native';
import type {SharedValue} from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {CardPicture, CardTitle, WidgetCard} from '@/motivation/WidgetCard';
import {STREAK_SAVER_PERIOD_DAYS} from '@/progress/streak/streakSavers';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {AccordionItem} from './AccordionItem';

const DAYS = Array.from({length: STREAK_SAVER_PERIOD_DAYS}, (_, index) => index);

type ItemWidgetStreakSaverProps = {
  title: string;
  description: string;
  /** Savers held. */
  streakSaver?: number;
  /** Days done of the seven that earn the next one. */
  currentStreak: number;
  streakSaverMaxEarned: number;
  isOpen: SharedValue<boolean>;
};

/** How many streak savers the learner holds, and the days to the next one. */
export function ItemWidgetStreakSaver({
  title,
  description,
  streakSaver = 0,
  currentStreak,
  streakSaverMaxEarned,
  isOpen,
}: ItemWidgetStreakSaverProps) {
  const {blueLight, common} = useTheme().colors;
  return (
    <WidgetCard
      testID="ItemWidgetStreakSaver.Card"
      onPress={() => isOpen.set(!isOpen.get())}
      picture={
        <CardPicture image={ImageAssets.ICON_STREAK_SAVER_48_LIGHT} alt="streak widget icon" />
      }
    >
      <CardTitle>
        <VUText variant="label.md" color={common[700]}>
          {`${title} `}
          <VUText variant="label.md" color={blueLight[500]}>
            {streakSaver}
          </VUText>
        </VUText>
      </CardTitle>
      <AccordionItem isExpanded={isOpen} viewKey={String(streakSaver)}>
        <VUText variant="body.sm.default" color={common[700]}>
          {description}
        </VUText>
      </AccordionItem>
      {streakSaver < streakSaverMaxEarned ? (
        <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.xs}}>
          {DAYS.map(day => (
            <ImageBase
              key={day}
              source={
                day < currentStreak
                  ? ImageAssets.ICON_CALENDAR_CHECKED
                  : ImageAssets.ICON_CALENDAR_UNCHECKED
              }
              alt={day < currentStreak ? 'Completed day' : 'Uncompleted day'}
              style={{width: icon.md, height: icon.md}}
            />
          ))}
          <ImageBase
            source={ImageAssets.ICON_STREAK_SAVER_COUNTER}
            alt="Streak saver counter"
            style={{width: icon.lg, height: icon.lg}}
          />
        </View>
      ) : null}
    </WidgetCard>
  );
}
