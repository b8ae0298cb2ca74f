import type {GrammarGym} from '@/grammar-gym/file/grammarGymFile';
import {getCompletedGrammarGyms} from './completedGrammarGyms';

const gym = (unit: number, topics: string[]) =>
  ({unit, sections: topics.map(topic => ({topic}))}) as GrammarGym;

test('lists the completed gyms of the course by their place on the path', () => {
  const gyms = getCompletedGrammarGyms({
    curriculumUnitIds: ['1', '2', '12', '4'],
    gyms: [
      gym(3, ['Gender', 'Plural']),
      gym(1, ['To be']),
      gym(2, ['Open']),
      gym(4, []),
      gym(9, ['x']),
    ],
    isCompleted: unitId => unitId !== '2',
  });
  expect(gyms).toEqual([
    {pathUnitId: '1', topic: 'To be', unit: 1, unitId: '1'},
    {pathUnitId: '3', topic: 'Gender', unit: 3, unitId: '12'},
  ]);
});
