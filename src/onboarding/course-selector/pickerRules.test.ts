import {getLanguagePickerContinue, isSameCourseTap} from './pickerRules';

const opened = {
  isOnboarding: false,
  isTargetLanguageInvalid: false,
  isLoadingLanguageChange: false,
  targetLanguage: 'th',
  nativeLanguage: 'en',
  openedWith: {targetLanguage: 'th', nativeLanguage: 'en'},
};

test.each([
  ['disabled', {}],
  ['enabled', {targetLanguage: 'es'}],
  ['enabled', {nativeLanguage: 'de'}],
  ['enabled', {isOnboarding: true}],
  ['disabled', {isOnboarding: true, isTargetLanguageInvalid: true}],
  ['loading', {isLoadingLanguageChange: true, isTargetLanguageInvalid: true}],
])('"Continue" is %s with %j', (state, facts) => {
  expect(getLanguagePickerContinue({...opened, ...facts})).toBe(state);
});

test('the present course can be tapped in vain, but not in onboarding', () => {
  expect(isSameCourseTap({...opened, langCode: 'th'})).toBe(true);
  expect(isSameCourseTap({...opened, langCode: 'es'})).toBe(false);
  expect(isSameCourseTap({...opened, langCode: 'th', isOnboarding: true})).toBe(false);
});
