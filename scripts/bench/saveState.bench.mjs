import {median} from './localCloud.mjs';
import {measureOnPage} from './onPage.mjs';

export const name = 'Saving state with a whole course on the device';

export async function run(chromium) {
  const {megabytes, smallChanges, unitArrives, everything} = await measureOnPage(
    chromium,
    'saveStatePage.ts',
  );
  const smallChange = median(smallChanges);
  const ms = value => `${value.toFixed(1)} ms`;
  return [
    `the state, as text: ${megabytes.toFixed(1)} MB`,
    `a small change: ${ms(smallChange)} (${smallChange < 2 ? 'within' : 'ABOVE'} the 2 ms that it may take)`,
    `a unit's ten files arrive: ${ms(unitArrives)}`,
    `writing everything would take ${ms(everything)}, ${Math.round(everything / smallChange)} times the small change`,
  ];
}
