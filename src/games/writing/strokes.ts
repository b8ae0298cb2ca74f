import {svgPathProperties} from 'svg-path-properties';

/** Characters are drawn in a square of this side; each stroke begins with "M". */
const SQUARE = 100;

export type Point = {x: number; y: number};
/** Absolute; `code` is a capital letter. */
type PathCommand = Partial<Record<'x1' | 'y1' | 'x2' | 'y2' | 'x' | 'y', number>> & {
  code: string;
};
export type Stroke = PathCommand[];

/** The numbers that follow each letter. Arcs are not used in characters. */
const OPERANDS: Readonly<Record<string, readonly (keyof Omit<PathCommand, 'code'>)[]>> = {
  M: ['x', 'y'],
  L: ['x', 'y'],
  T: ['x', 'y'],
  H: ['x'],
  V: ['y'],
  Q: ['x1', 'y1', 'x', 'y'],
  S: ['x2', 'y2', 'x', 'y'],
  C: ['x1', 'y1', 'x2', 'y2', 'x', 'y'],
};

/** The strokes of a character. */
export const parseSvg = (pathData = ''): Stroke[] =>
  pathData
    .split('M')
    .filter(piece => piece.trim())
    .map(piece => parseStroke(`M${piece}`));

function parseStroke(pathData: string): Stroke {
  const commands: Stroke = [];
  let from: Point = {x: 0, y: 0};
  for (const [, letter = '', operands = ''] of pathData.matchAll(/([a-z])([^a-z]*)/gi)) {
    const code = letter.toUpperCase();
    const names = OPERANDS[code] ?? [];
    const numbers = (operands.match(/[-+]?(?:\d+\.?\d*|\.\d+)(?:e[-+]?\d+)?/gi) ?? []).map(Number);
    // One letter may stand for several commands; further moves are lines.
    for (let first = 0; first === 0 || first < numbers.length; first += names.length || Infinity) {
      const command: PathCommand = {code: code === 'M' && first > 0 ? 'L' : code};
      names.forEach((name, index) => {
        const origin = letter === code ? 0 : name.startsWith('x') ? from.x : from.y;
        command[name] = origin + (numbers[first + index] ?? 0);
      });
      commands.push(command);
      from = {x: command.x ?? from.x, y: command.y ?? from.y};
    }
  }
  return commands;
}

export const convertPathToString = (command: PathCommand, size: number): string =>
  command.code +
  (OPERANDS[command.code] ?? []).map(name => ((command[name] ?? 0) / SQUARE) * size).join(' ');

const scaleStroke = (stroke: Stroke, size: number) =>
  stroke.map(command => `${convertPathToString(command, size)} `).join('');

/** The strokes as path data for a board of that size, and which of them were drawn right. */
export const createStrokes = (strokes: readonly Stroke[], size: number) => ({
  correctCoordinates: strokes.map(() => false),
  strokes: strokes.map(stroke => scaleStroke(stroke, size)),
});

export const getPathLength = (pathData: string) => new svgPathProperties(pathData).getTotalLength();

/** Points at equal distances along the stroke on the board; the last one is its end. */
export function getCheckpoints(stroke: Stroke, size: number, spacing: number): Point[] {
  const path = new svgPathProperties(scaleStroke(stroke, size));
  const length = path.getTotalLength();
  const {x = 0, y = 0} = stroke[0] ?? {};
  const points: Point[] = [{x: (x / SQUARE) * size, y: (y / SQUARE) * size}];
  for (let at = spacing; at < length; at += spacing) points.push(path.getPointAtLength(at));
  if (length > 0) points.push(path.getPointAtLength(length));
  return points;
}

/** The same for a drawn line. */
export function resamplePoints(points: readonly Point[], spacing: number): Point[] {
  const [start] = points;
  if (!start) return [];
  const resampled = [start];
  let from = start;
  let toNext = spacing;
  for (const to of points.slice(1)) {
    let distance = Math.hypot(to.x - from.x, to.y - from.y);
    while (distance >= toNext) {
      const part = toNext / distance;
      from = {x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part};
      resampled.push(from);
      distance -= toNext;
      toNext = spacing;
    }
    toNext -= distance;
    from = to;
  }
  if (from !== resampled.at(-1)) resampled.push(from);
  return resampled;
}
