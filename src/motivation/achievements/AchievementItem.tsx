import {View} from 'react-native';
import {ProgressBar} from '@/ui/feedback/ProgressBar';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {AchievementDetail} from './achievementDetails';

const BADGE_OVERLAP = 20;

/** A badge, and how far the learner is from it. */
export function AchievementItem({
  title,
  subtitle,
  icon: image,
  isAchieve,
  progress,
  progressDetail,
  badgeNumber,
  badgeColor,
}: AchievementDetail) {
  const {common} = useTheme().colors;
  const isDone = isAchieve || progress === 100;
  return (
    <View
      style={{flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md}}
    >
      <View style={{alignItems: 'center'}}>
        <ImageBase
          source={image}
          alt=""
          resizeMode="contain"
          style={{width: icon.xxxl, height: icon.xxxl, opacity: isDone ? 1 : 0.5}}
        />
        {badgeNumber ? (
          <View
            style={{
              marginTop: -BADGE_OVERLAP,
              minWidth: icon.md,
              alignItems: 'center',
              paddingHorizontal: spacing.sm,
              borderRadius: radius.round,
              backgroundColor: badgeColor,
            }}
          >
            <VUText variant="label.sm" color={common[50]}>
              {badgeNumber}
            </VUText>
          </View>
        ) : null}
      </View>
      <View style={{flex: 1}}>
        <VUText variant="achievements.title" color={common[700]}>
          {title}
        </VUText>
        <VUText variant="achievements.subtitle" color={common[550]}>
          {subtitle}
        </VUText>
        {isDone ? null : (
          <ProgressBar
            completedPercentage={progress}
            isShowDescription
            description={progressDetail}
            customMainContainerStyle={{marginTop: spacing.sm}}
          />
        )}
      </View>
    </View>
  );
}
