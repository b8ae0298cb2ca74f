import {type Place, planAfterLessonAction, type WayOutFacts} from './wayOut';

const NOTHING: WayOutFacts = {
  hasReview: false,
  hasStreakGrown: false,
  hasReachedMilestone: false,
  hasEarnedSaver: false,
  isInviteDue: false,
  isPrizeDue: false,
  isRatingDue: false,
  isPromotionDue: false,
  isPushAskDue: false,
};

function wayThrough(facts: Partial<WayOutFacts>): Place[] {
  const places = [planAfterLessonAction(undefined, {...NOTHING, ...facts})];
  while (places.at(-1) !== 'gone')
    places.push(planAfterLessonAction(places.at(-1), {...NOTHING, ...facts}));
  return places;
}

test.each<[Partial<WayOutFacts>, Place[]]>([
  [{}, []],
  [{hasStreakGrown: true}, ['streak']],
  [
    {hasStreakGrown: true, hasReachedMilestone: true, hasEarnedSaver: true, isPromotionDue: true},
    ['streak', 'reward', 'saver', 'promotion'],
  ],
  [{hasStreakGrown: true, isPromotionDue: true, isPushAskDue: true}, ['streak', 'pushAsk']],
  [{isInviteDue: true, isRatingDue: true, isPromotionDue: true}, ['invite', 'rating']],
  [{isInviteDue: true, isPrizeDue: true}, ['prize']],
])('after the summary, %o leads through %o', (facts, places) => {
  expect(wayThrough(facts)).toEqual(['recording', 'summary', ...places, 'gone']);
  expect(wayThrough({...facts, hasReview: true})[0]).toBe('review');
});
