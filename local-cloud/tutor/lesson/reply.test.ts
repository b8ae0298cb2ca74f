import type {LearnerPhrase} from '../../../sample-course/lib/tutorScript';
import {expectedPhrases, type LearnerAction, type Progress, reply, type Script} from './reply';

const phrase = (th: string): LearnerPhrase => {
  const said = {th, ro: `${th} read`, en: `${th} meant`};
  return {...said, spoken: [said, {...said, th: `${th} politely`}]};
};
const step = (name: string) => ({task: name, cue: phrase(`${name}?`), answer: phrase(name)});
const script: Script = {
  id: 'th-u01',
  lesson: {
    title: 'Order a coffee',
    greeting: {text: 'hello'},
    taught: [
      {text: 'say', phrase: phrase('one')},
      {text: 'say', phrase: phrase('two')},
    ],
    scene: {title: '', place: '', goal: '', steps: [step('a'), step('b'), step('c')]},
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

/** What the tutor says and sends while the learner does all this, one list for each turn. */
function play(actions: (LearnerAction | 'right' | 'wrong')[], canPractise = true): string[][] {
  let progress: Progress = {place: {at: 'start'}, canPractise};
  return actions.map(action => {
    const [, right = null] = expectedPhrases(script, progress.place);
    const answer = {right, wrong: null};
    const done: LearnerAction =
      typeof action === 'string' ? {type: 'answer', phrase: answer[action]} : action;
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

const toOffer = [{type: 'join'}, 'right', 'right'] as const;
const toEndOfScene = [...toOffer, {type: 'start'}, 'right', 'right', 'right'] as const;
const offer = ['practice_offered', 'ready? ready'];
const goodbye = ['bye', 'conversation_ended'];

test('a whole lesson: lines to repeat, a scene with a typing mistake and a hint, a goodbye', () => {
  const lesson = play([
    ...toOffer,
    {type: 'start'},
    'wrong',
    'right',
    {type: 'nudge', phrase: 1},
    'right',
    'right',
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
    [...toOffer, 'right'],
    ['learner_ro', 'practice_started th-u01 voice', 'a?'],
  ],
  [
    'a scene is declined by voice',
    [...toOffer, {type: 'answer', phrase: script.remarks.decline}],
    ['learner_ro', 'practice_declined', ...goodbye],
  ],
  ['a start that came too late', [...toOffer, {type: 'start'}, {type: 'cancel'}], offer],
  ['a scene that was stopped', [...toOffer, {type: 'start'}, {type: 'stop'}], goodbye],
  [
    'a scene that is too hard',
    [...toOffer, {type: 'start'}, 'right', 'wrong', 'wrong', 'wrong'],
    ['practice_ended turn_limit 1', 'unfinished'],
  ],
  [
    'who comes back goes on where they were',
    [{type: 'join'}, 'right', {type: 'join'}],
    ['welcome back', 'expected_line', 'say two'],
  ],
  ['who comes back into a scene', [...toOffer, {type: 'start'}, 'right', {type: 'join'}], ['b?']],
  ['who comes back after the scene', [...toEndOfScene, {type: 'join'}], goodbye],
  ['who talks on after the scene', [...toEndOfScene, 'wrong'], goodbye],
])('%s', (_, actions, last) => {
  expect(play(actions).at(-1)).toEqual(last);
});

test('an app without scenes is offered none', () => {
  expect(play([...toOffer], false).at(-1)).toEqual(['learner_ro', 'right', ...goodbye]);
});
