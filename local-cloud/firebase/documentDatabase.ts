/*
 * Answers a batch read and a commit on the document store, in Firestore's wire format. Each
 * document name first passes `ownPath`, which cuts it down to the store's path and refuses what is
 * not the learner's own. A commit runs in three passes: check all writes, compute the results as
 * drafts in memory, then store the drafts. `applyUpdate` decodes the fields sent and merges them
 * as the update mask says.
 */
import {type Documents, isJsonObject, type Json, type JsonObject} from '../data/documents';
import {type CloudRequest, HttpError, type Router, readJson} from '../http/router';
import {decodeFields, encodeFields, type ProtocolFields} from './documentValues';

interface Write {
  update?: {name: string; fields?: ProtocolFields};
  updateMask?: {fieldPaths?: string[]};
  updateTransforms?: unknown[];
  delete?: string;
  verify?: string;
  currentDocument?: {exists?: boolean; updateTime?: string};
}

/** The part of Cloud Firestore's protocol that its light client speaks. */
export function serveDocuments(
  router: Router,
  documents: Documents,
  learnerOf: (request: CloudRequest) => string | null,
): void {
  const path = '/v1/projects/{project}/databases/{database}/documents';

  /** A learner's own documents stand under their id. */
  function ownPath(name: string, request: CloudRequest): string {
    // `projects/p/databases/d/documents/users/u1/notes/n1` becomes `users/u1/notes/n1`. Only the
    // first two parts are compared, so whatever lies deeper under the learner's id is theirs as
    // well.
    const own = name.split('/documents/')[1] ?? '';
    const [collection, uid] = own.split('/');
    const learner = learnerOf(request);
    if (!learner || uid !== learner || !/^(users|analytics)$/.test(collection ?? '')) {
      throw refusal(403, 'PERMISSION_DENIED', 'Missing or insufficient permissions.');
    }
    return own;
  }

  router.on('POST', `${path}:batchGet`, request => {
    const names = (readJson(request) as {documents?: string[]}).documents ?? [];
    const readTime = documents.now();
    return {
      json: names.map(name => {
        // Results keep the order of the names, and a missing document gets an entry too. One
        // forbidden name refuses the whole batch.
        const document = documents.get(ownPath(name, request));
        if (!document) return {missing: name, readTime};
        const {data, createdAt: createTime, updatedAt: updateTime} = document;
        return {found: {name, fields: encodeFields(data), createTime, updateTime}, readTime};
      }),
    };
  });

  router.on('POST', `${path}:commit`, request => {
    const {writes = []} = readJson(request) as {writes?: Write[]};
    // All or nothing: everything is checked and computed before anything is written.
    const steps = writes.map(write => {
      // A write that names no document at all is refused by `ownPath`.
      const name = write.update?.name ?? write.delete ?? write.verify ?? '';
      const target = ownPath(name, request);
      // Conditions are held against the store as it was before the commit, not against earlier
      // writes of the same commit.
      checkCondition(write, name);
      return {write, target};
    });
    // The latest result for each path; null marks a deletion. Two writes to one document build on
    // each other here, and the store sees only the last state.
    const drafts = new Map<string, JsonObject | null>();
    for (const {write, target} of steps) {
      if (write.delete) drafts.set(target, null);
      // A write that only verifies has done its work in `checkCondition` and leaves no draft.
      if (!write.update) continue;
      if (write.updateTransforms?.length) {
        throw refusal(501, 'UNIMPLEMENTED', 'Server values are not supported');
      }
      // `has` is needed because a null draft must not fall back to the store: an update after a
      // deletion in the same commit starts from an empty document.
      const before = drafts.has(target) ? drafts.get(target) : documents.read(target);
      drafts.set(target, applyUpdate(before ?? {}, write));
    }
    for (const [target, data] of drafts) {
      if (data) documents.write(target, data);
      else documents.delete(target);
    }
    // Read after the writes; a deleted document has no update time of its own and reports this
    // one.
    const commitTime = documents.now();
    return {
      json: {
        commitTime,
        writeResults: steps.map(({target}) => ({
          updateTime: documents.get(target)?.updatedAt ?? commitTime,
        })),
      },
    };
  });

  function checkCondition({currentDocument}: Write, name: string): void {
    const document = documents.get(name.split('/documents/')[1] ?? '');
    if (currentDocument?.exists === true && !document) {
      throw refusal(404, 'NOT_FOUND', `No document to update: ${name}`);
    }
    if (currentDocument?.exists === false && document) {
      throw refusal(409, 'ALREADY_EXISTS', `Document already exists: ${name}`);
    }
    // The times are compared as exact text. A missing document fails here too, since it has none.
    if (currentDocument?.updateTime && currentDocument.updateTime !== document?.updatedAt) {
      throw refusal(400, 'FAILED_PRECONDITION', 'The document has changed since it was read');
    }
  }
}

/**
 * Without a mask the given fields replace the whole document. With one, only the named paths
 * change: {a: 1, b: 2, c: 3} with the mask a, b and the fields {a: 5} becomes {a: 5, c: 3}.
 */
function applyUpdate(before: JsonObject, {update, updateMask}: Write): JsonObject {
  let given: JsonObject;
  try {
    given = decodeFields(update?.fields);
  } catch (error) {
    // `decodeFields` throws on a kind of value it does not know; that is answered as the client's
    // error.
    throw refusal(400, 'INVALID_ARGUMENT', (error as Error).message);
  }
  if (!updateMask) return given;
  // `setAt` changes its argument in place, so it works on a copy and `before` stays as it was.
  const after = structuredClone(before);
  for (const fieldPath of updateMask.fieldPaths ?? []) {
    const names = splitFieldPath(fieldPath);
    setAt(after, names, valueAt(given, names));
  }
  return after;
}

/** `a.b` or, with unusual characters, `` a.`b-c` ``. */
function splitFieldPath(path: string): string[] {
  // Dots inside backticks do not split: `` `x.y`.z `` gives `x.y` and `z`. A backslash inside them
  // is dropped and the character after it kept.
  return [...path.matchAll(/`((?:[^`\\]|\\.)*)`|([^.]+)/g)].map(
    ([, quoted, plain]) => quoted?.replace(/\\(.)/g, '$1') ?? plain ?? '',
  );
}

function valueAt(data: JsonObject, names: string[]): Json | undefined {
  // `hasOwn` keeps inherited names such as `constructor` from passing as data. A path that leads
  // nowhere gives undefined, which `setAt` takes as a deletion.
  return names.reduce<Json | undefined>(
    (value, name) => (isJsonObject(value) && Object.hasOwn(value, name) ? value[name] : undefined),
    data,
  );
}

/** A named field without a value is deleted. */
function setAt(data: JsonObject, [name = '', ...rest]: string[], value: Json | undefined): void {
  // Assigning to this name could change the object's prototype instead of adding a field.
  if (name === '__proto__') throw refusal(400, 'INVALID_ARGUMENT', 'Not a name for a field');
  if (rest.length === 0) {
    if (value === undefined) delete data[name];
    else data[name] = value;
    return;
  }
  const known = data[name];
  // Anything but an object in the way is replaced: setting `a.b` to 2 in {a: 1} gives {a: {b: 2}}.
  const inner = isJsonObject(known) ? known : {};
  data[name] = inner;
  setAt(inner, rest, value);
}

function refusal(code: number, status: string, message: string): HttpError {
  return new HttpError(code, {error: {code, status, message}});
}
