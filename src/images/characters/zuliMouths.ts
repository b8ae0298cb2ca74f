/** A shape of Zuli's beak: how far it opens, from 0 to 1, and how wide it is; 1 is its own width. */
type Mouth = {readonly open: number; readonly width: number};

/** By viseme: 0 while Zuli doesn't speak, 12 at rest between words, the others for sounds. */
export const ZULI_MOUTHS: readonly Mouth[] = [
  {open: 0.22, width: 1},
  {open: 1, width: 1.02}, // a, loud
  {open: 0.3, width: 0.74}, // u
  {open: 0.88, width: 0.94}, // aw
  {open: 0.62, width: 1.12}, // e
  {open: 0.22, width: 1.18}, // s, i
  {open: 0.72, width: 0.72}, // o
  {open: 0.1, width: 0.96}, // m, b, p
  {open: 0.34, width: 0.84}, // sh, ch
  {open: 0.5, width: 0.98}, // r, l
  {open: 0.4, width: 1.1}, // n, d, t
  {open: 0.28, width: 0.94}, // k, h
  {open: 0, width: 1},
];
