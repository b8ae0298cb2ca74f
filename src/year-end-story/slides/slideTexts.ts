import {formatLabel} from '@/ui/texts/formatLabel';
import type {CountedKey, LabelKey, Labels} from '@/ui/texts/labels';
import {getPluralPair, pluralLabel} from '@/ui/texts/pluralLabel';
import {colorTokens} from '@/ui/theme/colors';
import type {CourseCompletion} from '../figures/courseCompletion';
import type {VantuWrappedStats} from '../figures/useVantuWrappedStats';
import type {StorySlideId} from '../storySlides';

export const STORY_BLUE = '#011133';
export const STORY_BLUE_TOP = '#041A44';

/** The slides that show one figure on a card, each on a ground of its own. */
export const STAT_SLIDE_COLORS = {
  streak: {ground: colorTokens.brand[900], shape: colorTokens.brand[500]},
  words: {ground: colorTokens.pink[900], shape: colorTokens.pink[500]},
  lessons: {ground: STORY_BLUE, shape: '#1AA9FF'},
  crowns: {ground: colorTokens.purple[900], shape: colorTokens.purple[500]},
  course: {ground: colorTokens.greenDark[900], shape: colorTokens.greenDark[400]},
} as const satisfies Record<Exclude<StorySlideId, 'intro' | 'summary'>, object>;
export type StatSlideId = keyof typeof STAT_SLIDE_COLORS;

export const isStatCardSlide = (slide: StorySlideId): slide is StatSlideId =>
  slide in STAT_SLIDE_COLORS;

export type StatCardText = {top?: string; value: string; bottom?: string};

export const getLevelName = ({levelId, levelLabelKey}: CourseCompletion, labels: Labels): string =>
  labels[(levelLabelKey ?? '') as LabelKey] ?? levelId ?? '';

export const getCompletionValue = ({percent}: CourseCompletion, labels: Labels): string =>
  formatLabel(labels.txt_vantuwrapped_2026_course_value, percent);

export const getCompletionTileLabel = (completion: CourseCompletion, labels: Labels): string =>
  completion.scope === 'course'
    ? (labels.txt_stat_course_completed ?? '')
    : formatLabel(labels.txt_stat_level, getLevelName(completion, labels));

export function getStatCardText(
  slide: StatSlideId,
  stats: VantuWrappedStats,
  labels: Labels,
  courseName: string,
): StatCardText {
  const {completion} = stats;
  const counted = (key: CountedKey, count: number, ...args: string[]) =>
    pluralLabel(getPluralPair(labels, key), count, ...args);
  switch (slide) {
    case 'streak':
      return {
        top: labels.txt_vantuwrapped_2026_streak_p1,
        value: String(stats.highestStreak),
        bottom: counted('txt_days', stats.highestStreak),
      };
    case 'words':
      return {
        top: labels.txt_vantuwrapped_2026_words_p1,
        value: String(stats.wordsLearned),
        bottom: counted('txt_vantuwrapped_2026_words_p2', stats.wordsLearned, courseName),
      };
    case 'lessons':
      return {
        top: labels.txt_vantuwrapped_2026_lessons_p1,
        value: String(stats.lessonsFinished),
        bottom: counted('txt_vantuwrapped_2026_lessons_p2', stats.lessonsFinished),
      };
    case 'crowns':
      return {
        top: labels.complete_txt_earned,
        value: String(stats.crownsEarned),
        bottom: counted('txt_vantuwrapped_2026_crowns_p2', stats.crownsEarned),
      };
    case 'course':
      return {
        top: labels.txt_vantuwrapped_2026_course_p1,
        value: getCompletionValue(completion, labels),
        bottom:
          completion.scope === 'course'
            ? formatLabel(labels.txt_vantuwrapped_2026_course_p2, courseName)
            : formatLabel(labels.txt_vantuwrapped_2026_level_p2, getLevelName(completion, labels)),
      };
  }
}
