type Guard = typeof import('./initGuard');

let guard: Guard;
beforeEach(() => {
  jest.isolateModules(() => {
    guard = require('./initGuard');
  });
});

it('holds the start until somebody listens for links, and starts once', () => {
  const init = jest.fn(({markSuccess}) => markSuccess());
  guard.invokeAppsFlyerInitSdkOnce(init);
  guard.invokeAppsFlyerInitSdkOnce(init);
  expect(init).not.toHaveBeenCalled();
  guard.markUdlListenerAttached();
  guard.invokeAppsFlyerInitSdkOnce(init);
  expect(init).toHaveBeenCalledTimes(1);
});

it('tries again after a failure, a crash and a start that never answered', () => {
  guard.markUdlListenerAttached();
  guard.invokeAppsFlyerInitSdkOnce(({markFailure}) => markFailure());
  const crash = () => {
    throw new Error('No native part');
  };
  expect(() => guard.invokeAppsFlyerInitSdkOnce(crash)).toThrow('No native part');
  guard.invokeAppsFlyerInitSdkOnce(() => {});
  expect(guard.isAppsFlyerNativeInitInFlight()).toBe(true);
  guard.releaseAppsFlyerNativeInitInFlight();
  const init = jest.fn();
  guard.invokeAppsFlyerInitSdkOnce(init);
  expect(init).toHaveBeenCalledTimes(1);
});
