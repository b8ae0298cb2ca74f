import {dialogueCoverImages} from './dialogueCoverImages';
import {flagImages} from './flagImages';
import {ImageAssets} from './imageAssets';
import {transparentUnitCoverImages} from './transparentUnitCoverImages';
import {tutorImages} from './tutorImages';
import {unitCoverImages} from './unitCoverImages';
import {unitImages} from './unitImages';

it('knows the words of every unit of the regular courses', () => {
  expect(Object.keys(unitImages)).toHaveLength(2029);
  for (const id of ['a0101003', 'a0201004', 'a5204003', 'a6101003', 'a11101000', 'a31004003']) {
    expect(unitImages[id]).toEqual(expect.any(Number));
  }
  // Past the end of the lesson, a unit between the runs, a speaking lesson, a sentence.
  for (const id of ['a0101004', 'a5301000', 'a7101000', 'a0105000', 'a0101100']) {
    expect(unitImages[id]).toBeUndefined();
  }
});

it('gives the same number to constants that share a picture', () => {
  expect(ImageAssets.IMAGE_CIRCLE_VANTU).toBe(ImageAssets.DIALOG_VANTU);
  expect(ImageAssets.ICON_CLOSE).not.toBe(ImageAssets.NEW_ICON_CLOSE);
});

it('has the covers that screens look up, and nothing for the others', () => {
  const covers = [
    [unitCoverImages, 53, [0, 52], [53, 61]],
    [transparentUnitCoverImages, 106, [1, 50, 61, 310], [51, 52, '01']],
    [dialogueCoverImages, 20, [1, 20], [21]],
    [tutorImages, 19, [1, 19], [20]],
    [flagImages, 82, ['zh-TW', 'yue'], ['zh-tw', 'id', '']],
  ] as const;
  for (const [table, size, present, missing] of covers) {
    expect(Object.keys(table)).toHaveLength(size);
    for (const key of present) expect(table[key]).toEqual(expect.any(Number));
    for (const key of missing) expect(table[key]).toBeUndefined();
  }
});
