import type {LessonContentList} from '@/content/selectors/contentItems';
import {selectSpeakingContent} from './speakingContent';

const words: LessonContentList = [{}, {w1: {original: 'cat'}, w2: {original: 'dog'}}];
const sentences: LessonContentList = [{}, {s1: {original: 'A cat.'}, s2: {original: 'A dog.'}}];
const slot = {unit: '01', lesson: '02', wordId: 'w2', itemIndex: 0};

test.each([
  ['word', {...slot, sentenceId: 's2'}, 'dog'],
  ['sentence', {...slot, sentenceId: 's2'}, 'A dog.'],
  ['sentence', {...slot, sentenceId: 'gone'}, 'A cat.'],
  ['sentence', {...slot, sentenceId: 'gone', itemIndex: 7}, 'dog'],
  ['word', {...slot, wordId: 'gone'}, 'cat'],
  ['word', {...slot, wordId: 'gone', itemIndex: 7}, undefined],
] as const)('the %s of %j', (reads, asked, text) => {
  expect(
    selectSpeakingContent({words, sentences, lesson: '02', slot: asked, reads}).asset?.original,
  ).toBe(text);
});
