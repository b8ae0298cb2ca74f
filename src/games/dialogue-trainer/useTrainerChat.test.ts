/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import type {ChatbotLine} from '@/content/dialogue-trainer/selectors';
import {useTrainerChat} from './useTrainerChat';

type Entry = [id: string, order: number, speaker?: number, original?: string];
const BOT = 9;
const dialogue = (...entries: Entry[]): ChatbotLine[] =>
  entries.map(([id, order, speaker = BOT, original = id], index) => ({
    id,
    order,
    index,
    original,
    speaker: speaker === BOT ? 1 : speaker,
    isBot: speaker === BOT,
    translation: '',
  }));

const LINES = dialogue(
  ['hello', 1],
  ['hello again', 1],
  ['how are you', 2],
  ['fine', 3, 0],
  ['fine, too', 3, 0, 'fi ne'],
  ['fine, sir', 3, 1, 'fine'],
  ['from a third voice', 3, 2],
  ['bye', 4],
  ['goodbye', 5, 0],
);

const ids = (lines: readonly ChatbotLine[]) => lines.map(({id}) => id);

function open(lines: ChatbotLine[]) {
  let endSound = () => {};
  const play = () =>
    new Promise<void>(resolve => {
      endSound = resolve;
    });
  const {result, unmount} = renderHook(() => useTrainerChat(lines, play));
  return {
    chat: () => result.current,
    unmount,
    endSound: () => act(async () => endSound()),
    send: (id: string) =>
      act(async () => {
        const line = lines.find(line => line.id === id);
        if (line) void result.current.addMessage(line);
      }),
  };
}

test('the other side speaks line after line, then the learner has a choice', async () => {
  const {chat, endSound, send} = open(LINES);
  expect(ids(chat().conversation)).toEqual(['hello']);
  await endSound();
  expect(ids(chat().conversation)).toEqual(['hello', 'how are you']);
  expect(ids(chat().options)).toEqual(['fine', 'fine, sir']);

  // An answer while the question is still heard does not repeat anything.
  await send('fine, sir');
  expect(chat().options).toEqual([]);
  await endSound();
  expect(ids(chat().conversation).slice(2)).toEqual(['fine, sir', 'bye']);
  expect(chat().isFinished).toBe(false);
  await send('goodbye');
  expect(chat()).toMatchObject({isFinished: true, completedPercentage: 100});

  act(() => chat().restart());
  expect(ids(chat().conversation)).toEqual(['hello']);
});

test('the learner may begin; a dialogue without lines has no end', () => {
  const {chat} = open(LINES.slice(3));
  expect(chat().conversation).toEqual([]);
  expect(chat().options).toHaveLength(2);
  expect(open([]).chat().isFinished).toBe(false);
});
