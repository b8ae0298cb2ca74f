import {chromium} from '@playwright/test';
import {build} from 'esbuild';

export const name = 'Saving state with a whole course on the device';

/** Runs the app's own persistence on a page of its own, with the browser's real storage. */
export async function run(executablePath) {
  const {outputFiles} = await build({
    entryPoints: [new URL('saveStatePage.ts', import.meta.url).pathname],
    bundle: true,
    write: false,
    // The browser's twins first, as in the app.
    resolveExtensions: ['.web.ts', '.ts', '.mjs', '.js'],
  });
  const browser = await chromium.launch({executablePath});
  try {
    const page = await browser.newPage();
    await page.route('http://localhost/', route =>
      route.fulfill({contentType: 'text/html', body: '<!doctype html>'}),
    );
    await page.goto('http://localhost/');
    await page.addScriptTag({content: outputFiles[0].text});
    const {megabytes, smallChange, unitArrives, everything} = await page.evaluate('measure()');
    const ms = value => `${value.toFixed(1)} ms`;
    return [
      `the state, as text: ${megabytes.toFixed(1)} MB`,
      `a small change: ${ms(smallChange)} (${smallChange < 2 ? 'within' : 'ABOVE'} the 2 ms that it may take)`,
      `a unit's ten files arrive: ${ms(unitArrives)}`,
      `writing everything would take ${ms(everything)}, ${Math.round(everything / smallChange)} times the small change`,
    ];
  } finally {
    await browser.close();
  }
}
