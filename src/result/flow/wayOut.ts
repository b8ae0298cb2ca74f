/** What decides which places the learner comes through after an activity. */
export type WayOutFacts = {
  hasReview: boolean;
  hasStreakGrown: boolean;
  hasReachedMilestone: boolean;
  hasEarnedSaver: boolean;
  /** Of a challenge, as is the prize. */
  isInviteDue: boolean;
  isPrizeDue: boolean;
  isRatingDue: boolean;
  isPromotionDue: boolean;
  isPushAskDue: boolean;
};

const always = () => true;

/** The way from a finished activity back to the path, in its order. Each place says who sees it. */
const WAY_OUT = {
  review: facts => facts.hasReview,
  /** The result comes in and is being recorded. */
  recording: always,
  summary: always,
  streak: facts => facts.hasStreakGrown,
  reward: facts => facts.hasReachedMilestone,
  saver: facts => facts.hasEarnedSaver,
  // A prize is enough for once.
  invite: facts => facts.isInviteDue && !facts.isPrizeDue,
  prize: facts => facts.isPrizeDue,
  rating: facts => facts.isRatingDue,
  // One question is enough.
  promotion: facts => facts.isPromotionDue && !facts.isRatingDue && !facts.isPushAskDue,
  pushAsk: facts => facts.isPushAskDue,
  gone: always,
} satisfies Record<string, (facts: WayOutFacts) => boolean>;

export type Place = keyof typeof WAY_OUT;
const PLACES = Object.keys(WAY_OUT) as Place[];

/** Where the learner comes after a place; without one, where the way begins. */
export function planAfterLessonAction(place: Place | undefined, facts: WayOutFacts): Place {
  const ahead = place ? PLACES.slice(PLACES.indexOf(place) + 1) : PLACES;
  return ahead.find(candidate => WAY_OUT[candidate](facts)) ?? 'gone';
}
