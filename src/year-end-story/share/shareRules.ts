import type {VantuWrappedStats} from '../figures/useVantuWrappedStats';
import {isStatCardSlide, type StatSlideId} from '../slides/slideTexts';
import type {StorySlideId} from '../storySlides';

/** The figure that a slide shows. */
export function getShareStatValue(
  slide: StorySlideId,
  stats: VantuWrappedStats,
): number | undefined {
  const figures: Record<StatSlideId, number> = {
    streak: stats.highestStreak,
    words: stats.wordsLearned,
    lessons: stats.lessonsFinished,
    crowns: stats.crownsEarned,
    course: stats.completion.percent,
  };
  return isStatCardSlide(slide) ? figures[slide] : undefined;
}

/** The messenger comes first, for its names hold those of its maker's other apps. */
const TARGETS: readonly [target: string, ...fragments: string[]][] = [
  ['messenger', 'com.facebook.messenger', 'com.facebook.orca', 'com.facebook.mlite'],
  ['instagram', 'com.instagram.android', 'com.burbn.instagram'],
  ['whatsapp', 'whatsapp'],
  ['facebook', 'facebook', 'katana'],
  ['save_image', 'savetocameraroll'],
];

/** The app that the learner shared to, from what the share sheet says. */
export function getShareTarget(message: string): string {
  const name = message.toLowerCase();
  const known = TARGETS.find(([, ...fragments]) => fragments.some(part => name.includes(part)));
  return known?.[0] ?? message.split('/', 1)[0] ?? message;
}
