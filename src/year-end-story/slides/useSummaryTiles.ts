import {ImageAssets} from '@/images/imageAssets';
import {vantuWrappedImages} from '@/images/vantuWrappedImages';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {getPoliticallyCorrectFlag} from '@/ui/pictures/flags';
import type {Labels} from '@/ui/texts/labels';
import type {VantuWrappedStats} from '../figures/useVantuWrappedStats';
import {getCompletionTileLabel, getCompletionValue} from './slideTexts';

export type SummaryTile = {icon?: number; label?: string; value: string; name: string};

export const useTargetFlag = () =>
  getPoliticallyCorrectFlag(
    useAppSelector(getIsAppInChina),
    useAppSelector(selectTargetLanguageData).langCode,
  );

/** All figures of the year, for the last slide and its picture. */
export function useSummaryTiles(stats: VantuWrappedStats, labels: Labels) {
  const flag = useTargetFlag();
  return {
    streak: {
      name: 'Streak',
      icon: ImageAssets.NEW_STREAK_ICON,
      label: labels.txt_vantuwrapped_2026_streak_p1,
      value: String(stats.highestStreak),
    },
    words: {
      name: 'Words',
      icon: vantuWrappedImages.icWords,
      label: labels.txt_words_learned,
      value: String(stats.wordsLearned),
    },
    lessons: {
      name: 'Lessons',
      icon: vantuWrappedImages.icLessons,
      label: labels.txt_stats_widget_lessons,
      value: String(stats.lessonsFinished),
    },
    crowns: {
      name: 'Crowns',
      icon: ImageAssets.NEW_ICON_CROWN_BIG,
      label: labels.profile_txt_crownsEarned,
      value: String(stats.crownsEarned),
    },
    completion: {
      name: 'Completion',
      icon: flag,
      label: getCompletionTileLabel(stats.completion, labels),
      value: getCompletionValue(stats.completion, labels),
    },
  } satisfies Record<string, SummaryTile>;
}
