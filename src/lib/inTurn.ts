const last = new Map<string, Promise<unknown>>();

/** Runs it once all that was started under the same name before has ended. */
export function inTurn<Result>(name: string, run: () => Promise<Result>): Promise<Result> {
  const turn = (last.get(name) ?? Promise.resolve()).then(run, run);
  last.set(name, turn);
  const leave = () => {
    if (last.get(name) === turn) last.delete(name);
  };
  turn.then(leave, leave);
  return turn;
}
