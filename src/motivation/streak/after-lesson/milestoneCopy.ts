import {
  EXTENDED_YEAR_DAYS,
  getStreakMilestoneProgress,
  isMilestoneDay,
  STREAK_MILESTONE_DAYS,
} from '@/progress/streak/streakMilestones';
import {formatLabel} from '@/ui/texts/formatLabel';
import type {CountedKey, LabelKey, Labels} from '@/ui/texts/labels';
import {getPluralPair, pluralLabel} from '@/ui/texts/pluralLabel';
import {useLabels} from '@/ui/texts/useLabels';

type StreakMilestoneCopy = {
  title: string;
  body: string;
  ctaLabel: string;
  shareLabel: string;
};

export const useStreakMilestoneCopy = (streak: number): StreakMilestoneCopy =>
  getStreakMilestoneCopy(streak, useLabels());

export function getStreakMilestoneCopy(streak: number, labels: Labels): StreakMilestoneCopy {
  const text = (key: LabelKey, number?: number) => formatLabel(labels[key], number);
  const isMilestone = isMilestoneDay(streak);
  const {title, body} = (isMilestone ? milestoneTexts : progressTexts)(streak, text, labels);
  return {
    title,
    body,
    ctaLabel: text(isMilestone ? 'btn_claim_reward' : 'btn_continue'),
    shareLabel: text('btn_share'),
  };
}

type ReadText = (key: LabelKey, number?: number) => string;

const count = (labels: Labels, key: CountedKey, number: number) =>
  pluralLabel(getPluralPair(labels, key), number);

function milestoneTexts(streak: number, text: ReadText, labels: Labels) {
  const milestone = STREAK_MILESTONE_DAYS.find(day => day === streak);
  if (milestone) {
    const {nextMilestone} = getStreakMilestoneProgress(streak);
    return {
      title: text(`txt_streak_milestone_title_${milestone}`),
      body: text(`txt_desc_streak_milestone_${milestone}`, nextMilestone),
    };
  }
  const recurringTitle = 'txt_streak_milestone_recurring_title_';
  const recurringBody = 'txt_desc_streak_milestone_recurring_';
  if (streak % EXTENDED_YEAR_DAYS === 0) {
    const years = streak / EXTENDED_YEAR_DAYS;
    return {
      title: count(labels, `${recurringTitle}x365`, years),
      body: text(`${recurringBody}x365`),
    };
  }
  const kind = streak % 100 === 0 ? 'x100' : 'x30';
  return {
    title: text(`${recurringTitle}${kind}`, streak),
    body: text(`${recurringBody}${kind}`, streak),
  };
}

function progressTexts(streak: number, text: ReadText, labels: Labels) {
  const {previousMilestone, nextMilestone} = getStreakMilestoneProgress(streak);
  const daysLeft = nextMilestone - streak;
  const inProgress = 'txt_desc_streak_milestone_in_progress_';
  return {
    title: count(labels, 'txt_day_streak_number', streak),
    body:
      previousMilestone >= STREAK_MILESTONE_DAYS[0]
        ? text(`${inProgress}2`)
        : pluralLabel(
            {singular: labels[`${inProgress}1_singular`], plural: labels[`${inProgress}1_plural`]},
            daysLeft,
          ),
  };
}
