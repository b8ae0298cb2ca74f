// Checks that the folders of src/ lean on each other in one direction. Types are free.
import {readdirSync, readFileSync} from 'node:fs';
import {sep} from 'node:path';
import {dirname, join} from 'node:path/posix';

/** From the ground up. Each folder may use those before it. */
const ORDER = [
  'lib',
  'navigation',
  'platform',
  'images',
  'store',
  'backend',
  'config',
  'ui',
  'content',
  'notifications',
  'curriculum',
  'progress',
  'motivation',
  'review',
  'exercise',
  'speaking',
  'result',
  'games',
  'support',
  'account',
  'onboarding',
  'lesson',
  'grammar-gym',
  'ai-tutor',
  'downloads',
  'year-end-story',
  'course',
  'profile',
  'review-tab',
  'script',
  'app',
];

const IMPORT = /^(?:import|export) (?!type )([^;]*?)from '([^']+)'|\bimport\(\s*'([^']+)'\)/gm;
const rankOf = file => ORDER.indexOf(file.split('/')[0]);

const faults = [];
for (const name of readdirSync('src', {recursive: true})) {
  const file = name.replaceAll(sep, '/');
  if (!/\.tsx?$/.test(file) || /\.test\.tsx?$/.test(file)) continue;
  const rank = rankOf(file);
  if (rank < 0) faults.push(`src/${file}: its folder has no place in ${import.meta.filename}`);
  for (const [, names, from, loaded] of readFileSync(join('src', file), 'utf8').matchAll(IMPORT)) {
    const path = from ?? loaded;
    if (names && /^{(\s*type [^,}]+,?)+\s*}\s*$/.test(names)) continue;
    if (!path.startsWith('@/') && !path.startsWith('.')) continue;
    const target = path.startsWith('@/') ? path.slice(2) : join(dirname(file), path);
    if (rankOf(target) > rank) faults.push(`src/${file} imports ${path}, which comes after it`);
  }
}
if (faults.length > 0) console.error(faults.join('\n'));
process.exitCode = faults.length > 0 ? 1 : 0;
