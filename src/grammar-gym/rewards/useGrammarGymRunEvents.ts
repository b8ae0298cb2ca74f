/*
 * Turns the ends and quits of a workout into analytics events, crowns and banana points, next to
 * the session's own state changes. The end of a game goes to the session first; then the same
 * action is run through the pure reducer on the rendered state, to see whether it leads to the
 * results. Refs remember what has already been handled, because they change at once while state
 * waits for the next render. Runs are numbered by trainAgainCount, so training again lets the new
 * run be reported and its results answered, while the quit mark holds for the whole visit.
 */
import {useNavigation} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {getGrammarGymLessonProperties} from '@/curriculum/lessonEvents';
import {MAX_CROWNS_PER_LESSON} from '@/curriculum/tiles/pathTiles';
import {playResultGameSound} from '@/exercise/sounds/playFile';
import {GAME_GRAMMAR_GYM_CODE, GAME_TYPES} from '@/lib/gameTypes';
import type {GrammarGymScene} from '@/navigation/routeParams';
import {useSetLessonCrownsMutation} from '@/progress/useSetLessonCrownsMutation';
import {useResultEntranceAnimation} from '@/result/flow/useResultEntranceAnimation';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {updateIsShowQuitModal} from '@/store/slices/localSettings';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {GRAMMAR_GYM_DEFAULTS, type GrammarGymSection} from '../file/grammarGymFile';
import {type GrammarGymAction, grammarGymSessionReducer} from '../session/grammarGymSession';
import type {GrammarGymSessionControl} from '../session/useGrammarGymSession';
import {awardBananaPoints} from './awardBananaPoints';
import {getGrammarGymQuitStep, getGrammarGymRunProperties} from './runProperties';

type RunEventsInput = {
  session: GrammarGymSessionControl;
  /** The games of the workout. */
  sections: readonly GrammarGymSection[];
  rulePageCount: number;
  scene: GrammarGymScene;
};

/**
 * What a workout earns and what is reported of it. The games and buttons go through here, and it tells
 * the session.
 */
export function useGrammarGymRunEvents({session, sections, rulePageCount, scene}: RunEventsInput) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const {mutate: setLessonCrowns} = useSetLessonCrownsMutation();
  const {positions: entrance, start: startEntrance} = useResultEntranceAnimation();
  const areEffectsOn = useAppSelector(userPreferenceSelectors.selectIsEffectEnabled);
  const [isEntranceDone, setIsEntranceDone] = useState(false);

  // This is the state of the last render. It doesn't change within a handler, even after the
  // session has been told of an action.
  const {state} = session;
  const {trainAgainCount} = state;
  // The runs of a visit are told apart by how often the learner trained again.
  const endedRun = useRef<number>(null);
  // Set at the first end of a run and kept through later ones, so training again doesn't move it.
  const firstEnd = useRef<number>(undefined);
  // Starts as null and not 0, because 0 is already the number of the first run.
  const answeredRun = useRef<number>(null);
  const hasQuit = useRef(false);

  // The lesson events belong to the first run alone. Later runs of the visit still send the gym's
  // own complete and quit events.
  const logLesson = (event: 'LESSON_COMPLETE' | 'LESSON_END') => {
    if (trainAgainCount > 0) return;
    dispatch(logEvent(AnalyticsEventName[event], getGrammarGymLessonProperties(scene)));
  };

  // Works out where the action leads without waiting for a render. This needs sections.length to
  // equal the gameCount of the session, or the two would disagree on which game is the last. With
  // two games, finishing the first gives step 'game' and nothing is reported; finishing the second
  // gives 'results'.
  function endRunAfter(action: GrammarGymAction) {
    const next = grammarGymSessionReducer(state, action, sections.length);
    if (next.step !== 'results' || endedRun.current === trainAgainCount) return;
    // Marked before anything is sent, so a second report of the last game in the same render stops
    // at the check above.
    endedRun.current = trainAgainCount;
    firstEnd.current ??= Date.now();
    // A missing id becomes NaN and fails the integer check, as "2.5" does; "7" gives 7.
    const unit = Number(scene.unitId);
    // A link can open the gym without its unit, and then nobody can say whose crowns these are.
    if (Number.isInteger(unit) && unit > 0) {
      setLessonCrowns({unit, lesson: GAME_GRAMMAR_GYM_CODE, crowns: MAX_CROWNS_PER_LESSON});
    }
    logLesson('LESSON_COMPLETE');
    // The figures come from next, since state doesn't hold the result of the last game yet.
    dispatch(
      logEvent(AnalyticsEventName.COMPLETE_GRAMMAR_GYM, getGrammarGymRunProperties(next, sections)),
    );
  }

  // Returns true just for the call that did the logging, which lets quit leave the screen once
  // even when pressed twice.
  function logQuit() {
    if (hasQuit.current) return false;
    hasQuit.current = true;
    logLesson('LESSON_END');
    dispatch(
      logEvent(AnalyticsEventName.QUIT_GRAMMAR_GYM, {
        ...getGrammarGymRunProperties(state, sections),
        ...getGrammarGymQuitStep(state, sections, rulePageCount),
      }),
    );
    return true;
  }

  /** Of the two buttons below the results only the first press counts. */
  function answerResults(answer: () => void) {
    // Training again raises trainAgainCount, so the buttons work anew below the next results.
    if (answeredRun.current === trainAgainCount) return;
    answeredRun.current = trainAgainCount;
    answer();
  }

  return {
    finishGame(sectionId: string, score: {correct: number; total: number}) {
      session.finishGame(sectionId, score);
      endRunAfter({type: 'finishGame', sectionId, ...score});
    },
    skipGame(sectionId: string, total: number) {
      session.skipGame(sectionId, total);
      endRunAfter({type: 'skipGame', sectionId, total});
    },
    continueAfterTimeUp(sectionId: string, total: number) {
      session.continueAfterTimeUp(sectionId, total);
      endRunAfter({type: 'continueAfterTimeUp', sectionId, total});
    },
    /** Before the first game there is nothing to lose, and nobody asks. */
    quit() {
      if (logQuit()) navigation.goBack();
    },
    /** The screen goes once the question has. */
    confirmQuit() {
      dispatch(updateIsShowQuitModal(false));
      logQuit();
    },
    showComplete: () =>
      answerResults(() => {
        const {bananaPoints} = GRAMMAR_GYM_DEFAULTS;
        // If the first run ended at 5000 and a second one at 9000, the award is still given 5000.
        dispatch(awardBananaPoints(GAME_TYPES.GRAMMAR_GYM, bananaPoints, firstEnd.current));
        session.complete();
        startEntrance(() => setIsEntranceDone(true));
        playResultGameSound(false, areEffectsOn);
      }),
    trainAgain: () => answerResults(session.trainAgain),
    entrance,
    isEntranceDone,
  };
}
