import {collect, readModules, replaceIn} from './builtModules.mjs';

/**
 * The browser takes long to open a database, and answers only between tasks. So the page itself runs what
 * `metro.config.js` has run first, and the app's code runs in a task of its own.
 */
export function runStorageFirst(page, files) {
  const [[runtimeTag, runtime], [appTag, app]] = page.matchAll(
    /<script src="[^"]*\/([^"/]+)" defer><\/script>/g,
  );
  const modules = readModules(files.get(app));
  const runs = [...files.get(app).matchAll(/^__r\((\d+)\);/gm)].map(([, id]) => Number(id));
  // The last one is the app.
  const first = runs.slice(0, -1);
  const code = [
    files.get(runtime),
    ...[...collect(first, modules)].map(id => modules.get(id).code),
    ...first.map(id => `__r(${id});`),
  ];
  files.delete(runtime);
  const script = `<script>${code.join('\n').replaceAll('</script', '<\\/script')}</script>`;
  const withFirst = replaceIn(replaceIn(page, runtimeTag, ''), '<title', tag => script + tag);
  return replaceIn(withFirst, appTag, appTag.replace('defer', 'async'));
}
