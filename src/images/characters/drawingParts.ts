/** One colour, or the light and the dark end of a soft shading with the light from the upper left. */
type Paint = string | readonly [light: string, dark: string];

/** Its outline uses the absolute commands M, L, C and Z only. */
export interface Shape {
  readonly d: string;
  readonly fill?: Paint;
  readonly line?: string;
  readonly width?: number;
  readonly opacity?: number;
}

/** Shapes that move together, from back to front. */
export interface Part {
  readonly name: string;
  readonly pivot?: readonly [x: number, y: number];
  /** Degrees, clockwise. */
  readonly turn?: number;
  readonly children: readonly (Part | Shape)[];
}

/** All characters stand in a square of this size. */
export const DRAWING_SIZE = 240;

export type Box = readonly [x: number, y: number, width: number, height: number];

export function isPart(item: Part | Shape): item is Part {
  return 'children' in item;
}

export function ellipse(x: number, y: number, rx: number, ry = rx): string {
  const [a, b] = [rx * 0.5523, ry * 0.5523];
  return [
    `M${x} ${y - ry}`,
    `C${x + a} ${y - ry} ${x + rx} ${y - b} ${x + rx} ${y}`,
    `C${x + rx} ${y + b} ${x + a} ${y + ry} ${x} ${y + ry}`,
    `C${x - a} ${y + ry} ${x - rx} ${y + b} ${x - rx} ${y}`,
    `C${x - rx} ${y - b} ${x - a} ${y - ry} ${x} ${y - ry}Z`,
  ].join('');
}

/** The same outline on the other side of the character. */
export function mirror(d: string): string {
  let isX = true;
  return d.replace(/[MLCZ]|-?[\d.]+/g, token => {
    if (/[MLCZ]/.test(token)) {
      isX = true;
      return token;
    }
    const value = isX ? DRAWING_SIZE - Number(token) : Number(token);
    isX = !isX;
    return String(value);
  });
}

/** The name under which a drawing defines a shading. */
export function shadingName([light, dark]: Exclude<Paint, string>): string {
  return `${light}-${dark}`.replaceAll('#', '');
}

/** Each shading of the drawing by its name. */
export function shadingsOf(item: Part | Shape): Map<string, Exclude<Paint, string>> {
  if (isPart(item)) return new Map(item.children.flatMap(child => [...shadingsOf(child)]));
  const {fill} = item;
  return new Map(fill && typeof fill !== 'string' ? [[shadingName(fill), fill]] : []);
}
