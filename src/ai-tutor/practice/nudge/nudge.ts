/** How long the learner may think before the tutor helps. */
export const PRACTICE_NUDGE_SILENCE_MS = 8000;

/** What the nudge looks at. */
export type NudgeScene = {
  isRunning: boolean;
  agentState: string;
  /** The microphone listens, or is about to. */
  isRecording: boolean;
  openPanel: string;
  hasDraft: boolean;
  learnerLineCount: number;
  /** Of the phrase that would help; -1 when there is none. */
  phraseIndex: number;
};

export type NudgeState = {
  /** Whether the tips are open, and who opened them. */
  balloon: 'closed' | 'tips' | 'nudge';
  /** "armed": the tutor has spoken, and it is the learner's turn. One nudge for each turn. */
  stage: 'waiting' | 'armed' | 'nudged';
};

export const NUDGE_AT_FIRST: NudgeState = {balloon: 'closed', stage: 'waiting'};

/** What changes with the scene. */
export function followScene(state: NudgeState, before: NudgeScene, now: NudgeScene): NudgeState {
  let {balloon, stage} = state;
  const hasTutorFinished = before.agentState === 'speaking' && now.agentState !== 'speaking';
  if (hasTutorFinished && stage === 'waiting') stage = 'armed';
  const hasLearnerSpoken = now.learnerLineCount !== before.learnerLineCount;
  if (hasLearnerSpoken && now.learnerLineCount > 0) stage = 'waiting';
  if (now.openPanel === 'keyboard' && before.openPanel !== 'keyboard') balloon = 'closed';
  if (now.isRecording && !before.isRecording && balloon === 'nudge') balloon = 'closed';
  return {balloon, stage};
}

/** Whether the silence counts. */
export function isNudgeDue({balloon, stage}: NudgeState, scene: NudgeScene): boolean {
  return (
    scene.isRunning &&
    stage === 'armed' &&
    scene.agentState !== 'speaking' &&
    scene.agentState !== 'thinking' &&
    !scene.isRecording &&
    scene.openPanel === 'none' &&
    !scene.hasDraft &&
    balloon === 'closed' &&
    scene.phraseIndex >= 0
  );
}
