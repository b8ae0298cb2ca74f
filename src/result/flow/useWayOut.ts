import {useEffect, useEffectEvent, useState} from 'react';
import {type Place, planAfterLessonAction, type WayOutFacts} from './wayOut';

/**
 * Lets the pressed button be seen, or a window slide away, before the screen goes. Questions close
 * by themselves.
 */
const pauseAfter = (place?: Place) => (place === 'rating' || place === 'promotion' ? 200 : 500);

type WayOutInput = {
  facts: WayOutFacts;
  isRecorded: boolean;
  leave: () => void;
  /** What comes next takes the place of the summary without a pause. */
  leavesAtOnce: boolean;
};

/** Where the learner is on the way out of a result. */
export function useWayOut({facts, isRecorded, leave, leavesAtOnce}: WayOutInput) {
  const [{place, from}, setWay] = useState<{place: Place; from?: Place}>(() => ({
    place: planAfterLessonAction(undefined, facts),
  }));
  // Buttons may be pressed twice: the second press leads to the same place.
  const goOn = (passed = place) => {
    if (place !== 'gone') setWay({place: planAfterLessonAction(passed, facts), from: place});
  };

  const showWhatIsRecorded = useEffectEvent(() => goOn());
  useEffect(() => {
    if (isRecorded) showWhatIsRecorded();
  }, [isRecorded]);

  // Only while the result is there: what is on the screen after it would be closed instead.
  const leaveNow = useEffectEvent(leave);
  const pause = leavesAtOnce && from === 'summary' ? 0 : pauseAfter(from);
  useEffect(() => {
    if (place !== 'gone') return;
    const timer = setTimeout(leaveNow, pause);
    return () => clearTimeout(timer);
  }, [place, pause]);

  // Whoever is going sees their last place until they have gone.
  const shown = place === 'gone' ? from : place;
  // A celebration takes the place of the result for good.
  const isBehindChallenge =
    (shown === 'invite' || shown === 'prize') && !facts.hasStreakGrown && !facts.hasEarnedSaver;
  return {
    place,
    /** What the screen shows. */
    shown,
    isResultShown: shown === 'recording' || shown === 'summary' || isBehindChallenge,
    goOn: () => goOn(),
    /** Leaves without the celebrations. */
    skipStreak: () => goOn('saver'),
  };
}
