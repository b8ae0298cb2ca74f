import {lazyScreen} from '@/ui/navigation/lazyScreen';

/** What a signed-in learner sees. Newcomers don't wait for its code. */
export const LearnerHome = lazyScreen(
  async () => (await import('../navigators/HomeRoute')).HomeRoute,
);
