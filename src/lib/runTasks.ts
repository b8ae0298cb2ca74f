/**
 * Runs the tasks, at most `limit` at a time, and gives their results in the order of the tasks. The
 * first failure, or the signal, ends the run: no further task starts, and running ones go unheard.
 */
export function runTasks<Result>(
  tasks: readonly (() => Promise<Result> | Result)[],
  limit: number,
  signal?: AbortSignal,
): Promise<Result[]> {
  return new Promise((resolve, reject) => {
    const results: Result[] = [];
    let next = 0;
    let finished = 0;
    let isOver = false;

    function end(settle: () => void) {
      if (isOver) return;
      isOver = true;
      signal?.removeEventListener('abort', cancel);
      settle();
    }
    const cancel = () => end(() => reject(signal?.reason));

    async function work() {
      while (!isOver && next < tasks.length) {
        const index = next++;
        try {
          results[index] = (await tasks[index]?.()) as Result;
          finished++;
        } catch (error) {
          end(() => reject(error));
        }
      }
      if (finished === tasks.length) end(() => resolve(results));
    }

    if (signal?.aborted) return cancel();
    signal?.addEventListener('abort', cancel);
    for (let worker = 0; worker < Math.max(1, Math.min(limit, tasks.length)); worker++) void work();
  });
}
