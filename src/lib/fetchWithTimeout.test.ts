import {fetchWithTimeout} from './fetchWithTimeout';

test('what has come of an answer when its time is over is no answer, also where it ends like one', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, init) => {
    const start = (stream: ReadableStreamDefaultController) => {
      stream.enqueue(new TextEncoder().encode('half'));
      // As Android does it.
      init?.signal?.addEventListener('abort', () => stream.close());
    };
    return new Response(new ReadableStream({start}));
  });
  const answer = fetchWithTimeout('http://slow.test', {timeout: 10}, response => response.text());
  await expect(answer).rejects.toThrow('Network request failed');
});
