import type {LearnerPhrase} from '../../../sample-course/lib/tutorScript';
import {type LearnerAction, type Progress, reply, type Script} from './reply';

const phrase = (th: string, ...others: string[]): LearnerPhrase => {
  const said = {th, ro: `${th} read`, en: `${th} meant`};
  return {...said, spoken: [said, ...others.map(other => ({...said, th: other}))]};
};
const step = (name: string, ...others: string[]) => ({
  task: name,
  cue: phrase(`${name}?`),
  answer: phrase(name, ...others),
});
const script: Script = {
  id: 'th-u01',
  lesson: {
    title: 'Order a coffee',
    greeting: {text: 'hello'},
    taught: [
      {text: 'say', phrase: phrase('one')},
      {text: 'say', phrase: phrase('two')},
    ],
    scene: {
      title: '',
      place: '',
      goal: '',
      steps: [step('a', 'a with b'), step('b', 'a with b'), step('c')],
    },
    farewell: {text: 'bye'},
  },
  remarks: {
    right: [{text: 'right'}],
    wrong: [{text: 'wrong'}],
    enough: {text: 'enough'},
    welcomeBack: {text: 'welcome back'},
    offer: {text: 'ready?', phrase: phrase('ready')},
    decline: phrase('later'),
    hint: {text: 'hint'},
    finished: {text: 'finished'},
    unfinished: {text: 'unfinished'},
  },
};

/**
 * What the tutor says and sends, one list for each turn.
 *
 * @param actions what the learner does, or says
 */
function play(actions: (LearnerAction | string)[], canPractise = true): string[][] {
  let progress: Progress = {place: {at: 'start'}, canPractise};
  return actions.map(action => {
    const done: LearnerAction =
      typeof action === 'string'
        ? {type: 'answer', findIn: phrases => phrases.find(({th}) => th === action) ?? null}
        : action;
    const {place, acts} = reply(script, progress, done) ?? {place: progress.place, acts: []};
    progress = {...progress, place};
    return acts.map(act => {
      if ('say' in act) return [act.say.text, act.say.phrase?.th].filter(Boolean).join(' ');
      const {type, ...fields} = act.send;
      return ['practice_step_done', 'practice_started', 'practice_ended'].includes(type)
        ? `${type} ${Object.values(fields).join(' ')}`
        : type;
    });
  });
}

const toOffer = [{type: 'join'}, 'one', 'two'] as const;
const toEndOfScene = [...toOffer, {type: 'start'}, 'a', 'b', 'c'] as const;
const offer = ['practice_offered', 'ready? ready'];
const goodbye = ['bye', 'conversation_ended'];

test('a whole lesson: lines to repeat, a scene with a typing mistake and a hint, a goodbye', () => {
  const lesson = play([
    ...toOffer,
    {type: 'start'},
    'wrong',
    'a',
    {type: 'nudge', phrase: 1},
    'b',
    'c',
    {type: 'continue'},
  ]);
  expect(lesson).toEqual([
    ['hello', 'expected_line', 'say one'],
    ['learner_ro', 'right', 'expected_line', 'say two'],
    ['learner_ro', 'right', ...offer],
    ['practice_started th-u01 tap', 'a?'],
    ['wrong a'],
    ['learner_ro', 'practice_step_done 0', 'b?'],
    ['hint b'],
    ['learner_ro', 'practice_step_done 1', 'c?'],
    ['learner_ro', 'practice_step_done 2', 'practice_ended goal_reached 3', 'finished'],
    goodbye,
  ]);
});

test.each<[string, Parameters<typeof play>[0], string[]]>([
  [
    'twice wrong is enough',
    [{type: 'join'}, 'wrong', 'wrong'],
    ['enough', 'expected_line', 'say two'],
  ],
  ['a line to repeat is said again', [{type: 'join'}, {type: 'say_expected'}], ['one']],
  ['a phrase of the offer is said', [...toOffer, {type: 'say', phrase: 2}], ['c']],
  [
    'a scene begins by voice',
    [...toOffer, 'ready'],
    ['learner_ro', 'practice_started th-u01 voice', 'a?'],
  ],
  [
    'a scene is declined by voice',
    [...toOffer, 'later'],
    ['learner_ro', 'practice_declined', ...goodbye],
  ],
  ['a start that came too late', [...toOffer, {type: 'start'}, {type: 'cancel'}], offer],
  ['a scene that was stopped', [...toOffer, {type: 'start'}, {type: 'stop'}], goodbye],
  [
    'a scene that is too hard',
    [...toOffer, {type: 'start'}, 'a', 'wrong', 'wrong', 'wrong'],
    ['practice_ended turn_limit 1', 'unfinished'],
  ],
  [
    'what the lesson has taught is no mistake in the scene',
    [...toOffer, {type: 'start'}, 'one', 'two', 'one'],
    ['learner_ro', 'hint a'],
  ],
  [
    'who has answered the next question, too, is not asked it',
    [...toOffer, {type: 'start'}, 'a with b'],
    ['learner_ro', 'practice_step_done 0', 'practice_step_done 1', 'c?'],
  ],
  [
    'who comes back goes on where they were',
    [{type: 'join'}, 'one', {type: 'join'}],
    ['welcome back', 'expected_line', 'say two'],
  ],
  ['who comes back into a scene', [...toOffer, {type: 'start'}, 'a', {type: 'join'}], ['b?']],
  ['who comes back after the scene', [...toEndOfScene, {type: 'join'}], goodbye],
  ['who talks on after the scene', [...toEndOfScene, 'wrong'], goodbye],
])('%s', (_, actions, last) => {
  expect(play(actions).at(-1)).toEqual(last);
});

test('an app without scenes is offered none', () => {
  expect(play([...toOffer], false).at(-1)).toEqual(['learner_ro', 'right', ...goodbye]);
});
