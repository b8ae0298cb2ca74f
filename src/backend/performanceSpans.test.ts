import {settings} from '@/platform/settings';
import {sendSpan} from './performanceSpans';

test('with a key, spans go to the tracing service and nowhere else', () => {
  jest.useFakeTimers({now: 5_000});
  settings.errorReporterKey = 'k1';
  const send = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  sendSpan('navigation', performance.now() - 250, {route: 'home'});

  expect(send.mock.calls.map(([url]) => url)).toEqual(['https://k1.otlp.bugsnag.com/v1/traces']);
  const {resourceSpans} = JSON.parse(String(send.mock.calls[0]?.[1]?.body));
  expect(resourceSpans[0].scopeSpans[0].spans).toEqual([
    expect.objectContaining({
      traceId: expect.stringMatching(/^[0-9a-f]{32}$/),
      spanId: expect.stringMatching(/^[0-9a-f]{16}$/),
      startTimeUnixNano: '4750000000',
      endTimeUnixNano: '5000000000',
      attributes: [{key: 'route', value: {stringValue: 'home'}}],
    }),
  ]);
});
