import {wait} from './wait';

/**
 * Runs it again after each of the pauses while it fails, then fails as the last attempt did. A
 * failure that `canPass` says no to ends it at once.
 */
export async function retry<Result>(
  run: (attempt: number) => Promise<Result>,
  pauses: readonly number[],
  canPass: (error: unknown) => boolean = () => true,
): Promise<Result> {
  for (const [index, pause] of pauses.entries()) {
    try {
      return await run(index + 1);
    } catch (error) {
      if (!canPass(error)) throw error;
    }
    await wait(pause);
  }
  return run(pauses.length + 1);
}
