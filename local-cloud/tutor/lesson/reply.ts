import type {AITutorRoomPacket, TeachPacket} from '@/ai-tutor/room/packets/aiTutorRoomPacket';
import {
  type TutorLesson,
  type TutorLine,
  type TutorPhrase,
  type TutorRemarks,
  waysToSay,
} from '../../../sample-course/lib/tutorScript';

/** How far a learner has come. */
export type Place =
  | {at: 'start' | 'offer' | 'finished' | 'end'}
  | {at: 'lines'; line: number; tries: number}
  | {at: 'scene'; step: number; tries: number};

export interface Progress {
  place: Place;
  /** The learner's app has told that it can play a scene. */
  canPractise: boolean;
}

/** Which of some phrases the learner has said or typed. */
type FindIn = (phrases: readonly TutorPhrase[]) => TutorPhrase | null;

export type LearnerAction =
  /** Came in, or came back after the connection was lost. */
  | {type: 'join'}
  | {type: 'answer'; findIn: FindIn}
  | {type: 'start' | 'skip' | 'cancel' | 'stop' | 'continue' | 'say_expected'}
  | {type: 'say' | 'nudge'; phrase: number};

/** What the tutor does: say a line, or send the app a packet. */
export type TutorAct = {say: TutorLine} | {send: AITutorRoomPacket | TeachPacket};

export interface Script {
  id: string;
  lesson: TutorLesson;
  remarks: TutorRemarks;
}

export interface Reply {
  place: Place;
  acts: TutorAct[];
}

const MOST_TRIES_IN_TALK = 2;
const MOST_TRIES_IN_SCENE = 3;

/** All that the learner is ever to say in a lesson, in every right way. */
export const phrasesOf = ({lesson, remarks}: Script): TutorPhrase[] =>
  [
    ...lesson.taught.map(({phrase}) => phrase),
    ...lesson.scene.steps.map(({answer}) => answer),
    remarks.offer.phrase,
    remarks.decline,
  ].flatMap(waysToSay);

/** The tutor's answer to what the learner did; nothing when it means nothing here. */
export function reply(
  script: Script,
  {place, canPractise}: Progress,
  action: LearnerAction,
): Reply | undefined {
  switch (place.at) {
    case 'start':
      if (action.type !== 'join') return undefined;
      return after([{say: script.lesson.greeting}], teach(script, 0));
    case 'lines':
      return replyToLine(script, place, canPractise, action);
    case 'offer':
      return replyToOffer(script, action);
    case 'scene':
      return replyInScene(script, place, action);
    case 'finished':
      // "Continue" may have got lost: who is back, or talks on, has also left the scene.
      return ['continue', 'join', 'answer'].includes(action.type) ? sayGoodbye(script) : undefined;
    case 'end':
      return action.type === 'join' ? {place, acts: [END]} : undefined;
  }
}

const END: TutorAct = {send: {type: 'conversation_ended'}};

const after = (acts: TutorAct[], next: Reply): Reply => ({...next, acts: [...acts, ...next.acts]});

function teach({lesson}: Script, line: number): Reply {
  const taught = lesson.taught[line];
  return {
    place: {at: 'lines', line, tries: 0},
    acts: taught ? [expecting(taught.phrase), {say: taught}] : [],
  };
}

/** The app shows the learner what to say until they have spoken. */
const expecting = (phrase: TutorPhrase): TutorAct => ({
  send: {type: 'expected_line', ...shown(phrase)},
});

const shown = ({th, ro, en}: TutorPhrase): TutorPhrase => ({th, ro, en});

function replyToLine(
  script: Script,
  place: Extract<Place, {at: 'lines'}>,
  canPractise: boolean,
  action: LearnerAction,
): Reply | undefined {
  const {lesson, remarks} = script;
  const phrase = lesson.taught[place.line]?.phrase;
  if (action.type === 'join' || !phrase) {
    return after([{say: remarks.welcomeBack}], teach(script, place.line));
  }
  if (action.type === 'say_expected') return {place, acts: [{say: {phrase}}]};
  if (action.type !== 'answer') return undefined;

  const said = action.findIn(phrase.spoken);
  const tries = place.tries + 1;
  if (!said && tries < MOST_TRIES_IN_TALK) {
    return {
      place: {...place, tries},
      // Last, for the app drops what it was told in the very moment in which the learner spoke.
      acts: [{say: {...wrong(remarks, place.line), phrase}}, expecting(phrase)],
    };
  }
  const isLast = place.line === lesson.taught.length - 1;
  const next = isLast
    ? canPractise
      ? offerScene(script)
      : sayGoodbye(script)
    : teach(script, place.line + 1);
  return said
    ? after([romanised(said), {say: right(remarks, place.line)}], next)
    : after([{say: remarks.enough}], next);
}

function offerScene({id, lesson, remarks}: Script): Reply {
  const {title, place, goal, steps} = lesson.scene;
  const [first, second, third] = steps;
  const offer: TutorAct = {
    send: {
      type: 'practice_offered',
      lesson_id: id,
      scene_id: `${id}-scene`,
      title,
      place,
      goal,
      steps: [first.task, second.task, third.task],
      phrases: [shown(first.answer), shown(second.answer), shown(third.answer)],
      can_say_phrases: true,
    },
  };
  return {place: {at: 'offer'}, acts: [offer, {say: remarks.offer}]};
}

function replyToOffer(script: Script, action: LearnerAction): Reply | undefined {
  const {lesson, remarks} = script;
  switch (action.type) {
    case 'join':
    case 'cancel': // the start came too late
      return offerScene(script);
    case 'start':
      return startScene(script, 'tap');
    case 'skip':
      return sayGoodbye(script);
    case 'say':
      return {
        place: {at: 'offer'},
        acts: [{say: {phrase: lesson.scene.steps[action.phrase]?.answer}}],
      };
    case 'answer': {
      const said = action.findIn([...remarks.offer.phrase.spoken, ...remarks.decline.spoken]);
      if (!said) return {place: {at: 'offer'}, acts: [{say: remarks.offer}]};
      // There are many ways to say either, but each has its one meaning.
      const isReady = said.en === remarks.offer.phrase.en;
      const next = isReady ? startScene(script, 'voice') : declineScene(script);
      return after([romanised(said)], next);
    }
  }
  return undefined;
}

const declineScene = (script: Script): Reply =>
  after(
    [{send: {type: 'practice_declined', lesson_id: script.id, via: 'voice'}}],
    sayGoodbye(script),
  );

const startScene = (script: Script, via: 'tap' | 'voice'): Reply =>
  after([{send: {type: 'practice_started', lesson_id: script.id, via}}], playStep(script, 0));

const playStep = ({lesson}: Script, step: number): Reply => ({
  place: {at: 'scene', step, tries: 0},
  acts: [{say: {phrase: lesson.scene.steps[step]?.cue}}],
});

function replyInScene(
  script: Script,
  place: Extract<Place, {at: 'scene'}>,
  action: LearnerAction,
): Reply | undefined {
  const {lesson, remarks} = script;
  const {steps} = lesson.scene;
  switch (action.type) {
    case 'join':
      return playStep(script, place.step);
    case 'cancel': // the start came too late
      return offerScene(script);
    case 'stop':
      return sayGoodbye(script);
    case 'nudge':
      return {place, acts: [hint(script, action.phrase)]};
    case 'answer':
      break;
    default:
      return undefined;
  }

  const answerTo = (step: number) => action.findIn(steps[step]?.answer.spoken ?? []);
  const said = answerTo(place.step);
  if (said) {
    // Who has asked for two mangoes isn't asked how many they would like.
    let next = place.step + 1;
    while (answerTo(next)?.th === said.th) next++;
    const done = steps.map((_, step) => step).slice(place.step, next);
    return after(
      [
        romanised(said),
        ...done.map((step): TutorAct => ({send: {type: 'practice_step_done', step}})),
      ],
      next === steps.length
        ? endScene('goal_reached', steps.length, remarks.finished)
        : playStep(script, next),
    );
  }
  // Who tries here what they have just learned made no mistake.
  const taught = action.findIn(lesson.taught.flatMap(({phrase}) => phrase.spoken));
  if (taught) return {place, acts: [romanised(taught), hint(script, place.step)]};
  const tries = place.tries + 1;
  if (tries === MOST_TRIES_IN_SCENE) {
    return endScene('turn_limit', place.step, remarks.unfinished);
  }
  const phrase = steps[place.step]?.answer;
  return {place: {...place, tries}, acts: [{say: {...wrong(remarks, tries), phrase}}]};
}

const hint = ({lesson, remarks}: Script, step: number): TutorAct => ({
  say: {...remarks.hint, phrase: lesson.scene.steps[step]?.answer},
});

const endScene = (
  outcome: 'goal_reached' | 'turn_limit',
  stepsDone: number,
  remark: TutorLine,
): Reply => ({
  place: {at: 'finished'},
  acts: [{send: {type: 'practice_ended', outcome, steps_done: stepsDone}}, {say: remark}],
});

const sayGoodbye = ({lesson}: Script): Reply => ({
  place: {at: 'end'},
  acts: [{say: lesson.farewell}, END],
});

const romanised = ({ro}: TutorPhrase): TutorAct => ({send: {type: 'learner_ro', ro}});

const right = (remarks: TutorRemarks, turn: number) => pick(remarks.right, turn);
const wrong = (remarks: TutorRemarks, turn: number) => pick(remarks.wrong, turn);
const pick = (lines: TutorLine[], turn: number): TutorLine => lines[turn % lines.length] ?? {};
