import {lazyScreen} from '@/ui/navigation/lazyScreen';

/** Opens from the banana points and from the profile, in two stacks. */
export const LeaderboardScreen = lazyScreen<object>(
  async () => (await import('./ProfileLeaderboard')).ProfileLeaderboard,
);
