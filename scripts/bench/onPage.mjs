import {join} from 'node:path';
import {chromium} from '@playwright/test';
import {build} from 'esbuild';

/** Calls `measure()` of a page script built from the app's own modules, with the browser's real storage. */
export async function measureOnPage(executablePath, script) {
  const {outputFiles} = await build({
    entryPoints: [join(import.meta.dirname, script)],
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
    return await page.evaluate('measure()');
  } finally {
    await browser.close();
  }
}
