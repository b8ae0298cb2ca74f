const MOUTH_MS = 70;

/** The browser itself leads a part of the mouth to its next size, beside the work of the page. */
export const glide = (size: number): number => size;

/** Keeps the painted picture of a part, which would be painted anew for each of its moves. */
export const MOVING = {willChange: 'transform'};

export const GLIDING = {
  ...MOVING,
  transitionProperty: 'transform',
  transitionDuration: MOUTH_MS,
  transitionTimingFunction: 'ease-out',
} as const;
