import {ComingSoon} from '@/ui/navigation/ComingSoon';

/** Opens from the profile and from a lesson's result, in two stacks. */
export const AchievementsScreen = ComingSoon;
