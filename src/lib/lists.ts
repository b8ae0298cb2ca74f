/** In random order, in place. Every order is equally likely. */
export function shuffleArray<T>(list: T[], random?: () => number): T[];
export function shuffleArray<T>(
  list: T[] | null | undefined,
  random?: () => number,
): T[] | null | undefined;
export function shuffleArray<T>(list: T[] | null | undefined, random = Math.random) {
  for (let last = (list?.length ?? 0) - 1; list && last > 0; last--) {
    const other = Math.floor(random() * (last + 1));
    [list[last], list[other]] = [list[other] as T, list[last] as T];
  }
  return list;
}

/** The same as a new list. */
export const shuffle = <T>(list: readonly T[], random = Math.random): T[] =>
  shuffleArray([...list], random);

export const removeElementsInArray = <T>(
  list: readonly T[] | null | undefined,
  excluded?: readonly T[] | null,
): T[] => (list ?? []).filter(element => !excluded?.includes(element));

/** Of items with the same text only the last stays, so that no game offers one answer twice. */
export function removeDuplicateObjectsInArray<T extends {original?: unknown}>(
  items: readonly T[],
): T[] {
  const lastOf = new Map(items.map((item, index) => [item.original, index]));
  return items.filter((item, index) => lastOf.get(item.original) === index);
}
