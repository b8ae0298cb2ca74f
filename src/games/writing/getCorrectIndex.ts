import {getCheckpoints, type Point, resamplePoints, type Stroke} from './strokes';

// A finger is as thick on a small board as on a large one.
const MIN_TOLERANCE = 45;
const TOLERANCE_FACTOR = 0.182;
const CHECKPOINT_SPACING = 0.5;
const DRAWN_SPACING = 0.25;

/**
 * Judges a drawn line, "x y" pairs joined by ",": the index of the next stroke when the line has its
 * shape and direction, wherever on the board it was drawn; false when not; undefined when all
 * strokes are done.
 */
export function getCorrectIndex(
  correctCoordinates: readonly boolean[],
  drawnPoints: string,
  strokes: readonly Stroke[],
  size: number,
  firstX: number,
  firstY: number,
): number | false | undefined {
  const next = correctCoordinates.indexOf(false);
  const stroke = strokes[next];
  if (!stroke) return undefined;

  const tolerance = Math.max(MIN_TOLERANCE, TOLERANCE_FACTOR * size);
  const checkpoints = getCheckpoints(stroke, size, CHECKPOINT_SPACING * tolerance);
  const points = drawnPoints
    .split(',')
    .map((pair): Point => {
      const [x = Number.NaN, y = Number.NaN] = pair.trim().split(' ').map(Number.parseFloat);
      return {x, y};
    })
    .filter(({x, y}) => !Number.isNaN(x) && !Number.isNaN(y));
  const [start] = checkpoints;
  if (!points.length || !start) return false;

  const dx = start.x - firstX;
  const dy = start.y - firstY;
  let reached = 0;
  for (const {x, y} of resamplePoints(points, DRAWN_SPACING * tolerance)) {
    const checkpoint = checkpoints[reached];
    if (!checkpoint) break;
    const isNear =
      Math.abs(x + dx - checkpoint.x) < tolerance && Math.abs(y + dy - checkpoint.y) < tolerance;
    if (isNear) reached += 1;
  }
  return reached === checkpoints.length ? next : false;
}
