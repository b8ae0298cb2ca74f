import {ComingSoon} from '../top-bar/ComingSoon';

/** Opens from the profile and from a lesson's result, in two stacks. */
export const AchievementsScreen = ComingSoon;
