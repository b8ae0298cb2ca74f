import {createSelector} from '@reduxjs/toolkit';
import type {NamedBadge} from '@/backend/sdk/wire';
import {ImageAssets} from '@/images/imageAssets';
import type {RootState} from '@/store/rootReducer';
import {selectAchievements} from '@/store/slices/achievements';
import {selectGlobalLabels} from '@/store/slices/global';
import {profileSelectors} from '@/store/slices/profile';
import {getLabel} from '@/ui/texts/getLabel';
import type {LabelKey, Labels} from '@/ui/texts/labels';
import {colorTokens} from '@/ui/theme/colors';
import {
  getBananaTotal,
  getRecurringKind,
  getStreakMilestoneValue,
  isStreakAchievement,
  type RecurringKind,
  SHARED_ROWS,
} from './achievementRules';

/** A badge as the screens show it. */
export type AchievementDetail = {
  name: string;
  title: string;
  /** What earned it, or what would. */
  subtitle: string;
  /** Congratulates on it. */
  modalSubtitle: string;
  icon: number;
  /** In the size of the congratulation, where the badge has one. */
  modalIcon?: number;
  isAchieve: boolean;
  /** Per cent. */
  progress: number;
  progressDetail: string;
  /** How many of the kind there are, where badges share a row. */
  badgeNumber?: number;
  badgeColor?: string;
};

/** Starts of keys to which there are three texts. */
type Numbered<Key> = Key extends `${infer Start}3`
  ? `${Start}${1 | 2}` extends LabelKey
    ? Start
    : never
  : never;

type Row = {
  name: string;
  /** The key of its name. */
  title: LabelKey;
  /** The key without its number: 1 earned, 2 not yet, 3 congratulation. */
  texts: Numbered<LabelKey>;
  icon: number;
  modalIcon?: number;
};

const NAMED_ROWS: Readonly<Record<NamedBadge, Omit<Row, 'name'>>> = {
  BeginnerJourney: {
    title: 'txt_beginners_journey',
    texts: 'txt_desc_beginners_journey_',
    icon: ImageAssets.IC_ACHIEV_BEGINNERS_JOURNEY,
  },
  Fireball: {
    title: 'txt_fireball',
    texts: 'txt_desc_fireball_badge_',
    icon: ImageAssets.IC_ACHIEV_FIREBALL,
  },
  Firework: {
    title: 'txt_firework',
    texts: 'txt_desc_firework_badge_',
    icon: ImageAssets.IC_ACHIEV_FIREWORK,
  },
  Comet: {
    title: 'txt_comet',
    texts: 'txt_desc_comet_badge_',
    icon: ImageAssets.IC_ACHIEV_COMET,
    modalIcon: ImageAssets.IC_ACHIEV_COMET_144,
  },
  Overachiever: {
    title: 'achievement_txt_overAchiever',
    texts: 'txt_desc_overachiever_badge_',
    icon: ImageAssets.IC_ACHIEV_OVERACHIEVER,
  },
  BananaChamp: {
    title: 'txt_banana_champ',
    texts: 'txt_desc_banana_champ_',
    icon: ImageAssets.IC_ACHIEV_BANANA_CHAMP,
  },
  Royalty: {
    title: 'txt_royalty',
    texts: 'txt_desc_royalty_badge_',
    icon: ImageAssets.IC_ACHIEV_ROYALTY,
  },
  Meteor: {
    title: 'txt_meteor',
    texts: 'txt_desc_meteor_badge_',
    icon: ImageAssets.IC_ACHIEV_METEOR,
    modalIcon: ImageAssets.IC_ACHIEV_METEOR_144,
  },
  Lightning: {
    title: 'txt_lightning',
    texts: 'txt_desc_lightning_badge_',
    icon: ImageAssets.IC_ACHIEV_LIGHTNING,
    modalIcon: ImageAssets.IC_ACHIEV_LIGHTNING_144,
  },
  Aurora: {
    title: 'txt_aurora',
    texts: 'txt_desc_aurora_badge_',
    icon: ImageAssets.IC_ACHIEV_AURORA,
    modalIcon: ImageAssets.IC_ACHIEV_AURORA_144,
  },
  Nova: {
    title: 'txt_nova',
    texts: 'txt_desc_nova_badge_',
    icon: ImageAssets.IC_ACHIEV_NOVA,
    modalIcon: ImageAssets.IC_ACHIEV_NOVA_144,
  },
  '1YearAnniversary': {
    title: 'txt_one_year_anniversary',
    texts: 'txt_desc_streak_anniversary_badge_',
    icon: ImageAssets.IC_ACHIEV_ONE_YEAR,
    modalIcon: ImageAssets.IC_ACHIEV_ONE_YEAR_144,
  },
};
const ROWS: readonly Row[] = Object.entries(NAMED_ROWS).map(([name, row]) => ({name, ...row}));
const ROW_NAMES = new Set(ROWS.map(({name}) => name));

/** Badges that come again and again share a row. */
const RECURRING_ROWS = {
  Days: {
    name: SHARED_ROWS.Days,
    title: 'txt_streak_milestone',
    texts: 'txt_desc_streak_milestone_badge_',
    icon: ImageAssets.IC_ACHIEV_MILESTONE,
    modalIcon: ImageAssets.IC_ACHIEV_MILESTONE_144,
    badgeColor: colorTokens.error[400],
  },
  YearAnniversary: {
    name: SHARED_ROWS.YearAnniversary,
    title: 'txt_streak_anniversary',
    texts: 'txt_desc_streak_anniversary_2_badge_',
    icon: ImageAssets.IC_ACHIEV_MILESTONE_YEAR,
    modalIcon: ImageAssets.IC_ACHIEV_MILESTONE_YEAR_144,
    badgeColor: colorTokens.redLight[350],
  },
} satisfies Record<RecurringKind, Row & {badgeColor: string}>;

function describe(row: Row, labels: Labels, isAchieve: boolean) {
  const {name, title, texts, icon, modalIcon} = row;
  const text = (number: 1 | 2 | 3) => getLabel(labels, `${texts}${number}`);
  return {
    name,
    title: getLabel(labels, title),
    subtitle: text(isAchieve ? 1 : 2),
    modalSubtitle: text(3),
    icon,
    modalIcon,
    isAchieve,
  };
}

/** How far the learner is from a badge that counts days or points. */
function measure(name: string, longestStreak: number, bananaTotal: number) {
  const [days, bananas] = [getStreakMilestoneValue(name), getBananaTotal(name)];
  const [value, target] =
    days < Infinity ? [longestStreak, days] : bananas < Infinity ? [bananaTotal, bananas] : [0, 1];
  return {
    progress: Math.min(100, (value / target) * 100),
    progressDetail: `${value}/${target}`,
  };
}

/** All badges, for a streak of that length. */
export const selectAchievementsDetails = createSelector(
  [
    selectGlobalLabels,
    selectAchievements,
    profileSelectors.selectBananas,
    (_: RootState, longestStreak: number) => longestStreak,
  ],
  (labels, achievements, bananaTotal, longestStreak): AchievementDetail[] => {
    const earned = new Set(achievements.flatMap(({name, earned}) => (earned ? [name] : [])));
    const known = ROWS.map(row => ({
      ...describe(row, labels, earned.has(row.name)),
      ...measure(row.name, longestStreak, bananaTotal),
    }));
    // A newer version of the app may know more of them.
    const others = achievements
      .filter(({name}) => !ROW_NAMES.has(name) && !getRecurringKind(name))
      .map(({name, earned: isAchieve}) => ({
        name,
        title: name,
        subtitle: '',
        modalSubtitle: '',
        icon: ImageAssets.IC_ACHIEV_FIREWORK,
        isAchieve,
        progress: isAchieve ? 100 : 0,
        progressDetail: '',
      }));
    const recurring = Object.entries(RECURRING_ROWS).flatMap(([kind, {badgeColor, ...row}]) => {
      const badgeNumber = [...earned].filter(name => getRecurringKind(name) === kind).length;
      const done = {progress: 100, progressDetail: '', badgeNumber, badgeColor};
      return badgeNumber > 0 ? [{...describe(row, labels, true), ...done}] : [];
    });
    return [...known, ...others, ...recurring];
  },
);

/** What to celebrate: a badge of its own, or one of those that share a row. */
export function describeNewAchievement(
  name: string,
  details: readonly AchievementDetail[],
  labels: Labels,
): Pick<AchievementDetail, 'icon' | 'modalIcon' | 'modalSubtitle'> {
  const kind = getRecurringKind(name);
  return (
    details.find(detail => detail.name === name) ??
    (kind
      ? describe(RECURRING_ROWS[kind], labels, true)
      : {icon: ImageAssets.IC_ACHIEV_FIREWORK, modalSubtitle: ''})
  );
}

/** Each rule asks whether the one comes before the other. */
const ORDER: ((detail: AchievementDetail) => number)[] = [
  ({isAchieve}) => Number(isAchieve),
  ({name}) => Number(name !== 'BeginnerJourney'),
  ({name}) => Number(!isStreakAchievement(name)),
  ({name}) => getStreakMilestoneValue(name),
  ({progress}) => progress,
];

/** What is still to be earned comes first, and the badges of the streak by its length. */
export function sortAchievements(details: readonly AchievementDetail[]): AchievementDetail[] {
  return [...details].sort((a, b) => {
    for (const rankOf of ORDER) {
      const [first, second] = [rankOf(a), rankOf(b)];
      if (first !== second) return first - second;
    }
    return 0;
  });
}
