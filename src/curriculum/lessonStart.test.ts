import {buildLessonStartPayload, getUnitAnalytics} from './lessonStart';

test('a unit is named by its place in the course and by its own number', () => {
  const order = ['61', '62', '1', '7'];
  expect(getUnitAnalytics(order, '07')).toEqual({unit_id: 4, unit_storage_id: 7});
  expect(getUnitAnalytics(order, '09', {recommended: false})).toEqual({
    unit_id: 9,
    unit_storage_id: 9,
    recommended: false,
  });
});

test('a lesson is named by its code', () => {
  const unit = {unitId: 1, unitStorageId: 61};
  const named = (gameType?: string) => {
    const {lesson_id, lesson_type} = buildLessonStartPayload({gameType, lesson: '02', ...unit});
    return [lesson_id, lesson_type];
  };
  expect(named('speaking')).toEqual([5, 'speaking_lesson']);
  expect(named('lesson')).toEqual([2, 'lesson']);
  expect(named()).toEqual([2, null]);
  expect(buildLessonStartPayload(unit)).not.toHaveProperty('exam_engine');
});
