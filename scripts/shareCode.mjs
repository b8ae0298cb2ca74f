import {createHash} from 'node:crypto';
import {readdirSync, readFileSync, renameSync, rmSync, writeFileSync} from 'node:fs';
import {runInNewContext} from 'node:vm';

const BUILT = '_expo/static/js/web';

/**
 * Metro puts whatever two lazy screens share into one file, and every first page waits for it. Here
 * each screen brings its part of that file; the browser keeps the first copy of a module it meets.
 */
export function shareCode(dist) {
  const folder = `${dist}/${BUILT}`;
  const files = new Map(
    readdirSync(folder)
      .filter(name => name.endsWith('.js'))
      .map(name => [name, readFileSync(`${folder}/${name}`, 'utf8')]),
  );
  const sharedName = [...files.keys()].find(name => name.startsWith('__common'));
  if (!sharedName) return;
  const shared = readModules(files.get(sharedName));
  files.delete(sharedName);
  const page = readFileSync(`${dist}/index.html`, 'utf8');

  for (const [name, text] of [...files]) {
    const modules = readModules(text);
    if (!page.includes(name)) {
      const needed = [...modules.values()].flatMap(({uses}) => uses);
      files.set(name, `${copyWithUses(needed, shared)}\n${text}`);
      continue;
    }
    // The first page only ever imports shared modules later, so each can get a file of its own.
    let changed = text;
    for (const [id, {dependencies, uses}] of modules) {
      const later = uses.filter(use => shared.has(use));
      if (later.length === 0) continue;
      const paths = {...dependencies.paths};
      for (const use of later) {
        paths[use] = `/${BUILT}/shared-${use}.js`;
        files.set(`shared-${use}.js`, copyWithUses([use], shared));
      }
      const before = `,${id},${JSON.stringify(dependencies)})`;
      if (!changed.includes(before)) throw new Error(`Module ${id} of ${name} has another form`);
      const after = `,${id},${JSON.stringify({...dependencies, paths})})`;
      changed = changed.replace(before, () => after);
    }
    files.set(name, changed);
  }

  // New content needs new addresses, or else browsers would go on with the files they keep.
  const version = createHash('md5')
    .update([...files.values()].join())
    .digest('hex')
    .slice(0, 12);
  const renamed = `_expo/static/js/${version}`;
  const rename = text => text.replaceAll(`/${BUILT}/`, `/${renamed}/`);
  for (const [name, text] of files) writeFileSync(`${folder}/${name}`, rename(text));
  rmSync(`${folder}/${sharedName}`);
  renameSync(folder, `${dist}/${renamed}`);
  const sharedTag = new RegExp(`<script[^>]*${sharedName}[^>]*></script>`);
  writeFileSync(`${dist}/index.html`, rename(page.replace(sharedTag, '')));
}

/** The modules of a built file, by their ids. */
function readModules(text) {
  const modules = new Map();
  const __d = (factory, id, dependencies) => {
    const {paths = {}, ...positions} = dependencies;
    const uses = Object.values(positions).filter(use => !(use in paths));
    const code = `__d(${factory},${id},${JSON.stringify(dependencies)});`;
    modules.set(id, {code, dependencies, uses});
  };
  // Only the definitions run: nothing asks for a module.
  runInNewContext(text, {__d, __r() {}});
  return modules;
}

/** These modules, and the shared ones that they use in turn. */
function copyWithUses(ids, shared, copied = new Set()) {
  for (const id of ids) {
    if (!shared.has(id) || copied.has(id)) continue;
    copied.add(id);
    copyWithUses(shared.get(id).uses, shared, copied);
  }
  return [...copied].map(id => shared.get(id).code).join('\n');
}
