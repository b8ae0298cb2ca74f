import {fetchFirebaseContent, readPublishedHash} from '../files/fetchFirebaseContent';
import {readAndCleanupCacheFile} from '../files/storageFiles';
import {fetchScriptContentIfChanged} from './fetchScriptContent';

jest.mock('@/backend/errors/breadcrumbs', () => ({leaveBreadcrumb: jest.fn()}));
jest.mock('../files/fetchFirebaseContent', () => ({
  fetchFirebaseContent: jest.fn(async () => ({url: 'script', hashKey: 'new', fileSize: 1})),
  readPublishedHash: jest.fn(),
}));
jest.mock('../files/storageFiles', () => ({
  downloadStorageFile: async (url: string) => url,
  readAndCleanupCacheFile: jest.fn(),
}));

const cell = {id: 'a', glyph: 'ก', romanization: '', soundInScript: 'k', audio: null, extra: 1};
const script = (changes: object = {}, version: unknown = 1) => ({
  schemaVersion: version,
  sections: [
    {
      titleKey: 'title',
      descriptionKey: '',
      level: 'sub',
      separated: false,
      cells: [{...cell, ...changes}],
    },
  ],
});

test.each([
  ['a newer file', 'new', script(), {hash: 'new', script: script()}],
  ['the same file', 'old', script(), null],
  ['no file', null, script(), null],
  ['a hash that can not be read', undefined, script(), {hash: 'new', script: script()}],
  ['another version', 'new', script({}, '2'), 'Unsupported script schemaVersion 2 for th'],
  ['no letters at all', 'new', null, 'Unsupported script schemaVersion undefined for th'],
  ['a damaged letter', 'new', script({toneClass: null}), 'Malformed script.json for th'],
])('%s', async (_, published, content, expected) => {
  jest.mocked(readPublishedHash).mockResolvedValue(published);
  jest.mocked(readAndCleanupCacheFile).mockResolvedValue(JSON.stringify(content));
  const outcome = await fetchScriptContentIfChanged('th', 'old').catch(error => error.message);
  expect(outcome).toEqual(expected);
  const isAsked = published !== 'old' && published !== null;
  expect(jest.mocked(fetchFirebaseContent).mock.calls.length > 0).toBe(isAsked);
  jest.mocked(fetchFirebaseContent).mockClear();
});
