import type {Crowns} from './profileProgress';

/** The crowns as a number; 0 where there are none. */
export const crownCount = (crowns: Crowns | null | undefined): number =>
  Number(typeof crowns === 'object' ? crowns?.crowns : crowns) || 0;
