// The form in which Metro writes the browser app.
import {runInNewContext} from 'node:vm';

/** The modules of a built file, by their ids, with what each needs at once and what it may import later. */
export function readModules(text) {
  const modules = new Map();
  const __d = (factory, id, dependencies) => {
    const positions = {...dependencies};
    delete positions.paths;
    // Metro writes `import()` as a call that is also handed the paths.
    const laterPositions = [...`${factory}`.matchAll(/\(d\[(\d+)\],d\.paths/g)].map(([, at]) => at);
    const later = laterPositions.map(at => positions[at]);
    if (dependencies.paths && later.length === 0) {
      throw new Error(`The import() of module ${id} has another form`);
    }
    const uses = Object.entries(positions)
      .filter(([at]) => !laterPositions.includes(at))
      .map(([, use]) => use);
    const code = `__d(${factory},${id},${JSON.stringify(dependencies)});`;
    modules.set(id, {code, dependencies, uses, later});
  };
  // Only the definitions run: nothing asks for a module.
  runInNewContext(text, {__d, __r() {}});
  return modules;
}

/** These modules of a file, and those that they use in turn. */
export function collect(ids, modules, collected = new Set()) {
  for (const id of ids) {
    if (!modules.has(id) || collected.has(id)) continue;
    collected.add(id);
    collect(modules.get(id).uses, modules, collected);
  }
  return collected;
}

export function replaceIn(page, part, replacement) {
  const changed = page.replace(part, replacement);
  if (changed === page) throw new Error(`Metro's page has no ${part}`);
  return changed;
}
