/** How many characters have to be added, taken out or replaced to make one text of the other. */
export function levenshteinDistance(a: string, b: string): number {
  const [from, to] = [[...a], [...b]];
  let row = Array.from({length: to.length + 1}, (_, count) => count);
  for (const [i, character] of from.entries()) {
    const next = [i + 1];
    for (const [j, other] of to.entries()) {
      next.push(
        Math.min(
          (row[j] ?? 0) + (character === other ? 0 : 1),
          (row[j + 1] ?? 0) + 1,
          (next[j] ?? 0) + 1,
        ),
      );
    }
    row = next;
  }
  return row[to.length] ?? 0;
}

/** From 0 to 100. */
export function stringSimilarityPercent(a: string, b: string): number {
  if (a === b) return 100;
  const longest = Math.max([...a].length, [...b].length);
  return Math.round((100 * (longest - levenshteinDistance(a, b))) / longest);
}
