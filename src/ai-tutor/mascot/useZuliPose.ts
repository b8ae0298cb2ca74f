import {useEffect, useState} from 'react';
import type {ZuliState} from '@/ai-tutor/room/practice-session/practiceTypes';
import type {ZuliPose} from '@/images/characters/ZuliTalking';
import {useReduceMotion} from '@/platform/system/reducedMotion';

const pose = (tilt: number, leftWing: number, rightWing: number): ZuliPose => ({
  tilt,
  leftWing,
  rightWing,
});

/** One after the other, round and round; each for `every` ms. */
const POSES: Record<ZuliState, {every: number; poses: readonly ZuliPose[]}> = {
  idle: {every: 2800, poses: [pose(0, 0, 0), pose(-2.5, 3, -2), pose(0, 0, 0), pose(2.5, 2, -4)]},
  // A wing at the ear, and a nod now and then.
  listening: {every: 1900, poses: [pose(6, 0, -112), pose(4, 3, -106), pose(7, 0, -114)]},
  // With wings and beak.
  speaking: {
    every: 1150,
    poses: [
      pose(0, 12, -14),
      pose(-3, 58, -10),
      pose(2, 20, -34),
      pose(3, 8, -72),
      pose(0, 34, -36),
      pose(-2, 10, -52),
    ],
  },
};

/** How Zuli stands: she changes it from time to time, by what she does. */
export function useZuliPose(state: ZuliState): ZuliPose {
  const isStill = useReduceMotion();
  const [turn, setTurn] = useState(0);
  const {every, poses} = POSES[state];
  useEffect(() => {
    if (isStill) return;
    const timer = setInterval(() => setTurn(last => last + 1), every);
    return () => clearInterval(timer);
  }, [every, isStill]);
  return poses[isStill ? 0 : turn % poses.length] ?? pose(0, 0, 0);
}
