import {lazyScreen} from '@/ui/navigation/lazyScreen';

/** Opens from the profile and from a lesson's result, in three stacks. */
export const AchievementsScreen = lazyScreen<object>(
  async () => (await import('./Achievements')).Achievements,
);
