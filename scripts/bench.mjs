// Measures what must stay fast. Each file in `scripts/bench/` that ends in .bench.mjs exports
// `name` and `run`, which gives its findings as lines. Look at the ratios: they hold on a busy machine, too.
import {readdirSync} from 'node:fs';
import {findChromium} from '../e2e/chromium.mjs';

const chromium = findChromium();
if (!chromium) {
  console.error('The benchmarks need a Chromium; CHROMIUM can name one.');
  process.exit(1);
}

const folder = new URL('bench/', import.meta.url);
for (const file of readdirSync(folder).filter(name => name.endsWith('.bench.mjs'))) {
  const {name, run} = await import(new URL(file, folder));
  console.log(`\n${name}`);
  for (const line of await run(chromium)) console.log(`  ${line}`);
}
