export type CornerRadii = Record<'topLeft' | 'topRight' | 'bottomRight' | 'bottomLeft', number>;

/** The ring runs a second ahead of the count, for each second is drawn while it passes. */
export const getRingProgress = (secondsLeft: number, totalSeconds: number): number =>
  Math.min(1, (totalSeconds - secondsLeft + 1) / totalSeconds);

/** Clockwise along the edge of a view, from the middle of its top. */
export function getRingPath(
  width: number,
  height: number,
  corners: CornerRadii,
  inset: number,
): {d: string; length: number} {
  const right = Math.max(width - inset, inset);
  const bottom = Math.max(height - inset, inset);
  const widest = Math.min(right - inset, bottom - inset) / 2;
  const limit = (radius: number) => Math.max(0, Math.min(radius, widest));
  const topLeft = limit(corners.topLeft);
  const topRight = limit(corners.topRight);
  const bottomRight = limit(corners.bottomRight);
  const bottomLeft = limit(corners.bottomLeft);
  const arc = (radius: number, x: number, y: number) => `A${radius} ${radius} 0 0 1 ${x} ${y}`;
  const d = [
    `M${width / 2} ${inset}`,
    `H${right - topRight}`,
    arc(topRight, right, inset + topRight),
    `V${bottom - bottomRight}`,
    arc(bottomRight, right - bottomRight, bottom),
    `H${inset + bottomLeft}`,
    arc(bottomLeft, inset, bottom - bottomLeft),
    `V${inset + topLeft}`,
    arc(topLeft, inset + topLeft, inset),
    'Z',
  ].join(' ');
  const radii = topLeft + topRight + bottomRight + bottomLeft;
  const straight = 2 * (right - inset) + 2 * (bottom - inset) - 2 * radii;
  return {d, length: straight + (Math.PI / 2) * radii};
}
