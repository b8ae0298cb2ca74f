import {chooseStart} from './useIntroStartNavigation';

const firstInstall = {
  isAppInChina: false,
  isConsentPending: true,
  isFirstInstall: true,
  isUniversal: true,
};

test.each([
  ['courses', {}],
  ['tutorial', {isUniversal: false}],
  ['signUp', {isFirstInstall: false}],
  ['signUp', {isFirstInstall: false, isUniversal: false}],
  ['consent', {isAppInChina: true}],
  ['courses', {isAppInChina: true, isConsentPending: false, isFirstInstall: false}],
])('"Get started!" leads to %s with %j', (start, facts) => {
  expect(chooseStart({...firstInstall, ...facts})).toBe(start);
});
