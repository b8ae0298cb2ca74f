/** Gaps, margins and paddings. */
export const spacing = {
  none: 0,
  xs: 4,
  sm: 8,
  base: 12,
  md: 16,
  lg: 24,
  xl: 32,
  xxl: 40,
  xxxl: 64,
} as const;

/** Corner radii; `round` makes anything up to 768 points across fully round. */
export const radius = {xs: 4, sm: 8, base: 12, md: 16, lg: 24, xl: 40, round: 384} as const;

/** Sides of square icons and pictures. */
export const icon = {xs: 8, sm: 16, md: 24, lg: 32, xl: 40, xxl: 48, xxxl: 64} as const;
