/** How far from a page, in pages, a scroll view may come to rest. */
const TOLERANCE = 0.02;

/** The page at which a row of pages rests; nothing while it is on its way. */
export function getRestingPage(offset: number, width: number, count: number): number | undefined {
  const position = Math.min(Math.max(offset / width, 0), count - 1);
  const page = Math.round(position);
  return Math.abs(position - page) < TOLERANCE ? page : undefined;
}
