import {createHash} from 'node:crypto';
import {mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs';
import {collect, readModules, replaceIn} from './builtModules.mjs';
import {runStorageFirst} from './runStorageFirst.mjs';

const BUILT = '_expo/static/js/web';
/** Smaller shared parts are copied: another file would cost more than it saves. */
const SMALLEST_FILE = 30_000;
/** Home comes at every start, so its parts are copied up to this size. */
const SMALLEST_FILE_OF_HOME = 60_000;

/**
 * The page can load several files for one `import()`. The browser keeps the first copy of a module. Theirs
 * count only once all have come: an `import()` that finds its module there doesn't ask for the others.
 */
const LOAD_SEVERAL = `<script>
{
  let load;
  const waiting = new Map();
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    get: () => load,
    set(loadOne) {
      const define = __d;
      __d = (...module) => {
        const {pathname} = new URL(document.currentScript?.src ?? '', location);
        const modules = waiting.get(pathname);
        if (modules) modules.push(module);
        else define(...module);
      };
      load = async paths => {
        const files = paths.split(' ');
        for (const file of files) if (!waiting.has(file)) waiting.set(file, []);
        await Promise.all(files.map(loadOne));
        for (const file of files) {
          for (const module of waiting.get(file)) define(...module);
          waiting.set(file, []);
        }
      };
    },
  });
}
</script>`;

/** Who is signed in sees home first, so the browser fetches its code beside the page's own. */
const fetchHome = paths => `<script>
if (localStorage.getItem('localStorage/opensHome')) {
  for (const href of '${paths}'.split(' ')) {
    document.head.append(Object.assign(document.createElement('link'), {rel: 'preload', as: 'script', href}));
  }
}
</script>`;

/**
 * Metro puts whatever two lazy screens share into one file, and every first page waits for it. Here
 * what the same screens share becomes a file that comes with the first of them.
 */
export function shareCode(dist) {
  const folder = `${dist}/${BUILT}`;
  const files = new Map(
    readdirSync(folder)
      .filter(name => name.endsWith('.js'))
      .map(name => [name, readFileSync(`${folder}/${name}`, 'utf8')]),
  );
  const sharedName = [...files.keys()].find(name => name.startsWith('__common'));
  if (!sharedName) throw new Error("Metro's file of shared modules has another name");
  const shared = readModules(files.get(sharedName));
  files.delete(sharedName);
  const page = readFileSync(`${dist}/index.html`, 'utf8');

  // Whatever an `import()` can ask for: a file of Metro's, or a shared module.
  const parts = new Map();
  const isFirst = name => page.includes(name);
  for (const [name, text] of files) {
    const modules = readModules(text);
    if (!isFirst(name)) parts.set(name, collect([...modules.values()].flatMap(usesOf), shared));
    for (const id of [...modules.values()].flatMap(laterOf)) {
      if (shared.has(id)) parts.set(nameOf(id), collect([id], shared));
    }
  }
  for (const id of [...shared.values()].flatMap(laterOf)) {
    if (shared.has(id)) parts.set(nameOf(id), collect([id], shared));
  }

  // Modules that the same parts need go together.
  const groups = new Map();
  for (const id of shared.keys()) {
    const users = [...parts].filter(([, ids]) => ids.has(id)).map(([name]) => name);
    const key = users.join(' ');
    groups.set(key, {users, ids: [...(groups.get(key)?.ids ?? []), id]});
  }
  const home = [...parts.keys()].find(name => name.startsWith('HomeRoute-'));
  const filesOf = new Map([...parts.keys()].map(name => [name, [name]]));
  for (const {users, ids} of groups.values()) {
    const code = ids.map(id => shared.get(id).code).join('\n');
    const name = `shared-${ids[0]}.js`;
    const isShared = user =>
      users.length > 1 && code.length >= (user === home ? SMALLEST_FILE_OF_HOME : SMALLEST_FILE);
    for (const user of users) {
      if (isShared(user)) {
        files.set(name, code);
        filesOf.get(user).unshift(name);
      } else {
        files.set(user, `${code}\n${files.get(user) ?? ''}`);
      }
    }
  }

  const pathsOf = name =>
    filesOf
      .get(name)
      .filter(file => files.has(file))
      .map(file => `/${BUILT}/${file}`)
      .join(' ');
  for (const [name, text] of files) {
    let changed = text;
    for (const [id, {dependencies, later}] of readModules(text)) {
      if (later.length === 0) continue;
      const paths = {};
      for (const target of later) {
        const own = dependencies.paths?.[target]?.split('/').at(-1);
        if (own || shared.has(target)) paths[target] = pathsOf(own ?? nameOf(target));
      }
      const before = `,${id},${JSON.stringify(dependencies)})`;
      if (!changed.includes(before)) throw new Error(`Module ${id} of ${name} has another form`);
      const after = `,${id},${JSON.stringify({...dependencies, paths})})`;
      changed = changed.replace(before, () => after);
    }
    files.set(name, changed);
  }

  const sharedTag = new RegExp(`<script[^>]*${sharedName}[^>]*></script>`);
  const ownPage = runStorageFirst(replaceIn(page, sharedTag, ''), files);

  // New content needs new addresses, or else browsers would go on with the files they keep.
  const version = createHash('md5')
    .update([...files.values()].join())
    .digest('hex')
    .slice(0, 12);
  const renamed = `_expo/static/js/${version}`;
  const rename = text => text.replaceAll(`/${BUILT}/`, `/${renamed}/`);
  mkdirSync(`${dist}/${renamed}`);
  for (const [name, text] of files) writeFileSync(`${dist}/${renamed}/${name}`, rename(text));
  rmSync(folder, {recursive: true, maxRetries: 9});
  const beforeScripts = `${LOAD_SEVERAL}${fetchHome(pathsOf(home))}$&`;
  writeFileSync(`${dist}/index.html`, rename(replaceIn(ownPage, '<script src', beforeScripts)));
}

const nameOf = id => `module-${id}.js`;
const usesOf = module => module.uses;
const laterOf = module => module.later;
