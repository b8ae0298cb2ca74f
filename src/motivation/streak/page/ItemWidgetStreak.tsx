import {useEffect} from 'react';
import {View} from 'react-native';
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonBase} from '@/ui/buttons/ButtonBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {useViewStyles} from '@/ui/theme/viewStyles';
import {VUText} from '@/ui/typography/VUText';
import {StreakVariant} from '../streakCard';

type ItemWidgetStreakProps = {
  variant: StreakVariant;
  onPress: () => void;
  label: {streak_day_txt: string; btn_do_a_lesson: string};
  currentStreak: number;
  description: string;
};

/** The streak of today, and while nothing was learned yet the way to a lesson. */
export function ItemWidgetStreak({
  variant,
  onPress,
  label,
  currentStreak,
  description,
}: ItemWidgetStreakProps) {
  const {common, neutralsDark} = useTheme().colors;
  const cardStyle = useViewStyles()[variant];
  const isDone = variant === StreakVariant.StartedComplete;
  const color = isDone ? common[50] : neutralsDark[400];

  useEffect(() => {
    const isDoLessonButtonVisible = !isDone;
    leaveBreadcrumb(
      'Streak state: item widget rendered',
      {currentStreak, description, isDoLessonButtonVisible, variant},
      'state',
    );
  }, [currentStreak, description, isDone, variant]);

  return (
    <View testID="ItemWidgetStreak" style={[cardStyle, {flexDirection: 'row', gap: spacing.md}]}>
      <ImageBase
        source={isDone ? ImageAssets.ICON_STREAK_64 : ImageAssets.ICON_STREAK}
        alt="streak status icon"
        resizeMode="contain"
        style={{width: 64, height: 70}}
      />
      <View style={{flex: 1, alignItems: 'flex-start'}}>
        <VUText variant="heading.h1" color={color}>
          {currentStreak}
        </VUText>
        <VUText variant="label.sm" color={color}>
          {label.streak_day_txt}
        </VUText>
        <VUText variant="body.sm.default" color={isDone ? common[50] : neutralsDark[200]}>
          {description}
        </VUText>
        {isDone ? null : (
          <ButtonBase
            testID="ItemWidgetStreak.LessonButton"
            onPress={onPress}
            style={{marginTop: spacing.base}}
          >
            {label.btn_do_a_lesson}
          </ButtonBase>
        )}
      </View>
    </View>
  );
}
