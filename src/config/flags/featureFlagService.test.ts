import {FeatureFlagServiceClass} from './featureFlagService';

let flags: FeatureFlagServiceClass;
beforeEach(() => {
  flags = new FeatureFlagServiceClass();
});

it('puts an override before the remote value, and that before the default', () => {
  expect(flags.get('ghostCrownsEnabled')).toBe(false);
  flags.initialize({ghostCrownsEnabled: true}, {merge: true});
  expect(flags.get('ghostCrownsEnabled')).toBe(true);
  flags.setLocalOverride('ghostCrownsEnabled', false);
  expect(flags.get('ghostCrownsEnabled')).toBe(false);
  flags.clearLocalOverride('ghostCrownsEnabled');
  expect(flags.get('ghostCrownsEnabled')).toBe(true);
});

it('keeps values that a later map lacks only when merging', () => {
  flags.initialize({ghostCrownsEnabled: true});
  flags.initialize({termsToPracticeEnabled: true}, {merge: true});
  expect(flags.get('ghostCrownsEnabled')).toBe(true);
  flags.initialize({});
  expect(flags.get('ghostCrownsEnabled')).toBe(false);
});

it('is settled by a map, not by the lack of one', () => {
  const listener = jest.fn();
  flags.subscribe(listener);
  flags.initialize(null, {merge: true});
  expect(flags.isSettled()).toBe(false);
  expect(listener).not.toHaveBeenCalled();
  flags.initialize({}, {merge: true});
  expect(flags.isSettled()).toBe(true);
  expect(listener).toHaveBeenCalledTimes(1);
});

it('evaluates the rule sets of flags that ask for it and keeps the last good value', () => {
  const context = {appId: 'org.vantu.universal', appVersion: '1.0', platform: 'android'} as const;
  const onError = jest.fn();
  flags.setOnRuleSetError(onError);
  const blocked = {schema_version: 1, default_value: true, rules: []};
  flags.initialize({isWebAppLearningBlocked: blocked}, {merge: true});
  expect(flags.get('isWebAppLearningBlocked')).toBe(false);
  flags.initialize({isWebAppLearningBlocked: blocked}, {merge: true, context});
  expect(flags.get('isWebAppLearningBlocked')).toBe(true);
  flags.initialize({isWebAppLearningBlocked: {schema_version: 2}}, {merge: true});
  expect(flags.get('isWebAppLearningBlocked')).toBe(true);
  expect(onError.mock.calls).toEqual([
    ['isWebAppLearningBlocked', 'has no evaluation context'],
    ['isWebAppLearningBlocked', 'is invalid (unsupported schema_version: 2)'],
  ]);
});

it('answers typed reads with a fixed value when a flag has another type', () => {
  flags.initialize({pushAskAfterLessonPct: '90', aiTutorCoursePathRolloutPct: {en_th: 30}});
  expect(flags.getNumber('pushAskAfterLessonPct')).toBe(0);
  expect(flags.getBoolean('aiTutorCoursePathRolloutPct')).toBe(false);
  expect(flags.getObject('aiTutorCoursePathRolloutPct')).toEqual({en_th: 30});
});
