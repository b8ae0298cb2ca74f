import {spacing} from '@/ui/theme/tokens';

/** How far the light around the mascot may reach over the column of the texts. */
const LIGHT = 40;

export const getHoldPledgeTextColumnMaxWidth = (windowWidth: number): number =>
  Math.max(0, windowWidth - 2 * spacing.md);

export const getHoldPledgeHeroPressableCapWidth = (textColumnWidth: number): number =>
  textColumnWidth + LIGHT;

export const getHoldPledgeRingBox = (diameter: number) => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
});

export const getHoldPledgeHeroPressableStyle = (diameter: number, maxWidth: number) => ({
  ...getHoldPledgeRingBox(diameter),
  maxWidth,
});

/** A disc that shines. */
export const getHoldPledgeHaloLayerStyle = (
  diameter: number,
  backgroundColor: string,
  shadowColor: string,
  shadowRadius: number,
) => ({
  ...getHoldPledgeRingBox(diameter),
  position: 'absolute' as const,
  backgroundColor,
  boxShadow: `0 0 ${shadowRadius}px ${shadowColor}`,
});

export function getHoldPledgeMascotFrameStyle(diameter: number, size: number) {
  const inset = Math.max(0, (diameter - size) / 2);
  return {position: 'absolute' as const, left: inset, top: inset, width: size, height: size};
}
