/*
 * Each row pins one rank in the order of the fields, including that blank text counts as missing
 * while a generation of 0 counts as present.
 */
import {storageMetadataToContentHashKey} from './contentHashKey';

test.each([
  [{md5Hash: ' abc ', generation: '7'}, 'abc'],
  [{md5Hash: '', generation: 0}, '0'],
  [{generation: ' ', metageneration: 3}, 'mg:3'],
  [{updated: 'today', timeCreated: 'yesterday'}, 'upd:today'],
  [{timeCreated: 'yesterday', size: 5}, 'tc:yesterday'],
  [{fullPath: 'words/1.json', size: 5}, 'fp:words/1.json#5'],
  [{size: 5}, 'sz:5'],
  [{fullPath: 'words/1.json'}, '1'],
])('%j has the key %s', (metadata, key) => {
  expect(storageMetadataToContentHashKey(metadata)).toBe(key);
});
