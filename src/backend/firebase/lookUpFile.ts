import {httpFetch} from '@/lib/http';
import {firebaseApp, firebaseLocalCloud} from './app';
import {auth} from './auth';

const SERVER = 'https://firebasestorage.googleapis.com';

const CODES: Readonly<Record<number, string>> = {
  401: 'storage/unauthenticated',
  402: 'storage/quota-exceeded',
  403: 'storage/unauthorized',
  404: 'storage/object-not-found',
};

/** What the storage tells of a file. */
export type StoredFile = {
  /** Anyone can download the file there. */
  url: string;
  fullPath: string;
  size: number;
  md5Hash?: string;
  generation?: string;
  metageneration?: string;
  updated?: string;
  timeCreated?: string;
};

/**
 * Fails with the library's codes. The library itself would ask twice, for the address and for the
 * rest, and could take neither back: hanging lookups would hold all connections of a browser.
 */
export async function lookUpFile(path: string, signal?: AbortSignal): Promise<StoredFile> {
  const server = firebaseLocalCloud()?.url ?? SERVER;
  const name = path.replace(/^\//, '');
  const {storageBucket} = firebaseApp().options;
  const address = `${server}/v0/b/${storageBucket}/o/${encodeURIComponent(name)}`;
  const token = await auth.get().currentUser?.getIdToken();
  const headers = token ? {Authorization: `Firebase ${token}`} : undefined;

  const response = await httpFetch(address, {headers, signal});
  if (!response.ok) {
    const code = CODES[response.status] ?? 'storage/unknown';
    throw Object.assign(new Error(`The storage answered ${response.status} for ${name}`), {code});
  }
  const {downloadTokens, size, ...metadata} = await response.json();
  const [downloadToken] = String(downloadTokens ?? '').split(',');
  return {
    ...metadata,
    fullPath: name,
    size: Number(size ?? 0),
    url: `${address}?alt=media&token=${downloadToken}`,
  };
}
