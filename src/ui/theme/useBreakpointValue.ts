import {useWindowSize} from '@/platform/device/windowSize';

/** The widths of the window from which each one counts. */
export const breakpoints = {base: 0, sm: 360, md: 768, lg: 1024} as const;

const FROM_WIDEST = ['lg', 'md', 'sm'] as const;

/** One of the values, by the width of the window: that of the widest breakpoint which has one. */
export function useBreakpointValue<Value>(
  values: {base: Value} & Partial<Record<keyof typeof breakpoints, Value>>,
): Value {
  const {width} = useWindowSize();
  for (const name of FROM_WIDEST) {
    const value = values[name];
    if (width >= breakpoints[name] && value !== undefined) return value;
  }
  return values.base;
}
