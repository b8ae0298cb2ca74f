/** @jest-environment ./jest.browser.js */
import {renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore} from '@/progress/testing';
import {useDatedPlanGoal} from './datedPlanGoal';

// Jest lifts these mocks above the imports, so the hook's module already sees an iPhone and the
// main app when it loads.
jest.mock('@/platform/platformConstant', () => ({isIOS: true, PLATFORM: 'ios'}));
jest.mock('@/store/edition', () => ({isAppUniversal: () => true}));

/**
 * Each call builds its own store, so a reveal saved by one case can't decide the next. Both the
 * hook's result and the saved record are read after the layout effect has run.
 */
const planFor = (enabled: boolean, nativeLanguage = 'en') => {
  const rules = {schema_version: 1, default_value: {enabled}, rules: []};
  const store = createLearnerStore({
    auth: {nativeLanguage} as never,
    configs: {remoteConfigs: {onboardingDatedPlanEnabled: rules}} as never,
  });
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const {result} = renderHook(() => useDatedPlanGoal(['Write messages in Thai'], {}, 9), {wrapper});
  return {goal: result.current, saved: store.getState().datedPlan2636};
};

// The plan counts from today, so the clock is fixed at 5 March (months start at 0). Nine weeks are
// 63 days, which leads to May 7.
beforeEach(() => jest.useFakeTimers({now: new Date(2026, 2, 5, 20)}));
afterEach(() => jest.useRealTimers());

test('the first plan that an iPhone shows may name the day of the goal', () => {
  expect(planFor(true)).toEqual({
    goal: {line: 'Write messages in Thai by May 7, 2026', tag: 'May 7'},
    saved: {arm: 'variant', firstRevealDay: '2026-03-05'},
  });
  const none = {line: '', tag: ''};
  expect(planFor(false)).toEqual({
    goal: none,
    saved: {arm: 'control', firstRevealDay: '2026-03-05'},
  });
  // A learner with Thai as native language gets no date and leaves no record, unlike the control
  // arm above.
  expect(planFor(true, 'th')).toEqual({goal: none, saved: {}});
});
