/*
 * Runs the pure rules of the nudge inside React: each render compares the scene with the last one
 * seen, moves the state on, and starts or stops a timer for the silence. When the timer ends, the
 * balloon opens and a control packet asks the tutor to say the phrase.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {sendPracticeControl} from '@/ai-tutor/room/packets/practiceControl';
import type {LocalParticipant} from '@/platform/live-room/types';
import {
  followScene,
  isNudgeDue,
  NUDGE_AT_FIRST,
  type NudgeScene,
  PRACTICE_NUDGE_SILENCE_MS,
} from './nudge';

type Nudge = NudgeScene & {lessonId: string; localParticipant: LocalParticipant | undefined};

/** Helps a learner who stays silent: shows what to say, and asks the tutor to say it. */
export function useAITutorPracticeNudge({lessonId, localParticipant, ...scene}: Nudge) {
  // State and last scene are stored together, so a change of scene is applied just once.
  const [{state, seen}, setMemory] = useState({state: NUDGE_AT_FIRST, seen: scene});
  const next = followScene(state, seen, scene);
  // Compared field by field, because scene is a new object at each render; comparing the objects
  // would set state without end.
  const isSceneNew = (Object.keys(scene) as (keyof NudgeScene)[]).some(
    key => scene[key] !== seen[key],
  );
  if (isSceneNew) setMemory({state: next, seen: scene});

  const hearTip = () => {
    // Without a participant nothing is sent, but the balloon still opens.
    if (!localParticipant) return;
    sendPracticeControl(localParticipant, 'nudge', {phrase: scene.phraseIndex}).catch(error =>
      reportAITutorError(error, 'practiceControl', {lessonId, control: 'nudge'}),
    );
  };
  // Reads the scene of the latest render when the timer ends, without being a dependency that
  // would restart it.
  const nudge = useEffectEvent(() => {
    // The stage "nudged" keeps the nudge from being due again in this turn.
    setMemory(memory => ({...memory, state: {balloon: 'nudge', stage: 'nudged'}}));
    hearTip();
  });
  const isDue = isNudgeDue(next, scene);
  // One number holds both whether the nudge is due and for which phrase, so a change in either
  // restarts the timer.
  const phraseIndex = isDue ? scene.phraseIndex : -1;
  useEffect(() => {
    // Another phrase gets its own time.
    if (phraseIndex < 0) return;
    const timer = setTimeout(nudge, PRACTICE_NUDGE_SILENCE_MS);
    return () => clearTimeout(timer);
  }, [phraseIndex]);

  return {
    isTipsOpen: next.balloon !== 'closed',
    toggleTips() {
      // Leaves the stage alone: closing tips while still "armed" starts a fresh silence.
      setMemory(memory => {
        const balloon = memory.state.balloon === 'closed' ? 'tips' : 'closed';
        return {...memory, state: {...memory.state, balloon}};
      });
    },
    hearTip,
  };
}
