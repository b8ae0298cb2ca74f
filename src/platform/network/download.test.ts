import {fetch} from 'expo/fetch';
import {downloadFile} from './download';

jest.mock('expo/fetch', () => ({fetch: jest.fn()}));
jest.mock('../storage/files', () => ({writeFile: jest.fn()}));

test('an answer that stops halfway ends the download', async () => {
  jest.useFakeTimers();
  const half = new ReadableStream({start: body => body.enqueue(new Uint8Array([1]))});
  (fetch as jest.Mock).mockResolvedValue(new Response(half));
  const outcome = downloadFile({url: 'https://files.test/a', path: '/a'}).catch(
    (error: Error) => error.name,
  );
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await outcome).toBe('SilenceError');
});
