/**
 * Drawings that move, as Lottie documents. A part moves by its `motion`: `turn` (degrees), `shift`
 * (points), `scale` (1 is its size) and `opacity`, each a list of [frame, value].
 */
import {isPart} from '../../src/images/characters/drawingParts.ts';

const FRAMES_A_SECOND = 60;

/** Gives the named parts of a drawing their motion. */
export function animate(part, motions) {
  const children = part.children.map(child => (isPart(child) ? animate(child, motions) : child));
  return {...part, children, motion: motions[part.name] ?? part.motion};
}

/** Layers lie from back to front; a layer can be cut to the outline `clip`. */
export function toLottie({width, height, frames, layers}) {
  return {
    v: '5.7.0',
    fr: FRAMES_A_SECOND,
    ip: 0,
    op: frames,
    w: width,
    h: height,
    ddd: 0,
    assets: [],
    layers: layers
      .map(({content, clip}, index) => ({
        ty: 4,
        ind: index + 1,
        ip: 0,
        op: frames,
        st: 0,
        ks: transform({}),
        ...(clip && {
          hasMask: true,
          masksProperties: [
            {mode: 'a', inv: false, pt: still(outlines(clip)[0]), o: still(100), x: still(0)},
          ],
        }),
        shapes: [item(content)],
      }))
      .reverse(),
  };
}

const still = k => ({a: 0, k});

function moving(keys, toValue, isLinear) {
  if (keys.length === 1) return still(toValue(keys[0][1]));
  const [out, into] = isLinear ? [0, 1] : [0.42, 0.58];
  return {
    a: 1,
    k: keys.map(([frame, value], index) => ({
      t: frame,
      s: [toValue(value)].flat(),
      ...(index < keys.length - 1 && {
        o: {x: out, y: 0},
        i: {x: into, y: 1},
      }),
    })),
  };
}

function transform({pivot = [0, 0], turn = 0, motion = {}}) {
  const {shift = [[0, [0, 0]]], scale = [[0, 1]], opacity = [[0, 1]], isLinear} = motion;
  const [x, y] = pivot;
  return {
    a: still([x, y]),
    p: moving(shift, ([dx, dy]) => [round(x + dx), round(y + dy)], isLinear),
    r: moving(motion.turn ?? [[0, turn]], degrees => degrees, isLinear),
    s: moving(
      scale,
      value =>
        [value]
          .flat()
          .concat(value)
          .slice(0, 2)
          .map(one => round(one * 100)),
      isLinear,
    ),
    o: moving(opacity, value => value * 100, isLinear),
  };
}

/** Lottie draws the first of a list on top. */
function item(drawn) {
  if (isPart(drawn)) {
    const children = drawn.children.map(item).reverse();
    return {ty: 'gr', nm: drawn.name, it: [...children, {ty: 'tr', ...transform(drawn)}]};
  }
  const {d, fill, line, width, opacity = 1} = drawn;
  const paths = outlines(d);
  return {
    ty: 'gr',
    it: [
      ...paths.map(path => ({ty: 'sh', ks: still(path)})),
      ...(line
        ? [
            {
              ty: 'st',
              c: still(color(line)),
              o: still(opacity * 100),
              w: still(width),
              lc: 2,
              lj: 2,
            },
          ]
        : []),
      ...(fill ? [paint(fill, paths, opacity)] : []),
      {ty: 'tr', ...transform({})},
    ],
  };
}

function paint(fill, paths, opacity) {
  const o = still(opacity * 100);
  if (typeof fill === 'string') return {ty: 'fl', c: still(color(fill)), o, r: 1};
  const points = paths.flatMap(path => path.v);
  const [left, top] = [0, 1].map(axis => Math.min(...points.map(point => point[axis])));
  const [right, bottom] = [0, 1].map(axis => Math.max(...points.map(point => point[axis])));
  const [x, y] = [left + 0.35 * (right - left), top + 0.25 * (bottom - top)];
  const radius = 0.85 * Math.max(right - left, bottom - top);
  const [light, dark] = fill.map(one => color(one).slice(0, 3));
  return {
    ty: 'gf',
    t: 2,
    o,
    r: 1,
    s: still([round(x), round(y)]),
    e: still([round(x + radius), round(y)]),
    h: still(0),
    a: still(0),
    g: {p: 2, k: still([0, ...light, 1, ...dark])},
  };
}

const color = hex =>
  [1, 3, 5].map(at => round(Number.parseInt(hex.slice(at, at + 2), 16) / 255)).concat(1);

const round = number => Math.round(number * 100) / 100;

/** An outline of M, L, C and Z as Lottie's points with their handles. */
function outlines(d) {
  const paths = [];
  for (const [, command, numbers] of d.matchAll(/([MLCZ])([^MLCZ]*)/g)) {
    const values = (numbers.match(/-?[\d.]+/g) ?? []).map(Number);
    const path = paths.at(-1);
    if (command === 'M') paths.push({c: false, v: [values.map(round)], i: [[0, 0]], o: [[0, 0]]});
    else if (command === 'Z') close(path);
    else {
      const step = command === 'L' ? 2 : 6;
      for (let at = 0; at < values.length; at += step) {
        const [x, y] = values.slice(at + step - 2, at + step);
        if (command === 'C') {
          const [fromX, fromY] = path.v.at(-1);
          path.o[path.o.length - 1] = [round(values[at] - fromX), round(values[at + 1] - fromY)];
          path.i.push([round(values[at + 2] - x), round(values[at + 3] - y)]);
        } else path.i.push([0, 0]);
        path.v.push([round(x), round(y)]);
        path.o.push([0, 0]);
      }
    }
  }
  return paths;
}

/** An outline that came back to its start has that point only once. */
function close(path) {
  path.c = true;
  const [x, y] = path.v[0];
  const [lastX, lastY] = path.v.at(-1);
  if (path.v.length > 1 && x === lastX && y === lastY) {
    path.v.pop();
    path.o.pop();
    path.i[0] = path.i.pop();
  }
}
