import {hasFreeSttSpeakingCodes, omitFreeSttSpeakingCodes} from './freeSttSpeakingCodes';

test('courses lose the codes that the app must not keep', () => {
  const courses = {th: {lang: 'Thai', langCodeSpeakingIos: 'th-TH'}, es: undefined};
  const kept = omitFreeSttSpeakingCodes(courses);
  expect(kept).toEqual({th: {lang: 'Thai'}, es: {}});
  expect([courses, kept].map(hasFreeSttSpeakingCodes)).toEqual([true, false]);
});
