const onTheWay = new Set<Promise<unknown>>();
let changes = 0;

/** Has readings wait for this write; one that already runs is done again. */
export function readingWaitsFor<Answer>(write: Promise<Answer>): Promise<Answer> {
  repeatReadings();
  onTheWay.add(write);
  const arrived = () => onTheWay.delete(write);
  write.then(arrived, arrived);
  return write;
}

/** For a change that comes from elsewhere: the answer of a reading that already runs may lack it. */
export function repeatReadings() {
  changes += 1;
}

/** A reading during which it has grown may lack something. */
export const countChanges = () => changes;

/** Nothing when there are none. */
export const writesArrived = () => (onTheWay.size > 0 ? Promise.allSettled(onTheWay) : undefined);
