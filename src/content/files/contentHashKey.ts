/**
 * Derives a short key from the metadata of a stored object, taking the first usable field from the
 * hash down to the size. Prefixes such as `mg:` and `upd:` keep values of different fields from
 * being taken for each other.
 */
type StorageMetadata = {
  md5Hash?: string;
  generation?: string | number;
  metageneration?: string | number;
  updated?: string;
  timeCreated?: string;
  fullPath?: string;
  size?: number;
};

const isKnown = (value: unknown) => value !== undefined && value !== null;
/**
 * Zero becomes the text `0`, which is truthy, so a generation of 0 is used and not skipped.
 */
const trimmed = (value: unknown) => (isKnown(value) ? String(value).trim() : '');

/** Changes when the stored object changes. It is only ever compared with another one. */
export function storageMetadataToContentHashKey(metadata: StorageMetadata): string {
  const {md5Hash, generation, metageneration, updated, timeCreated, fullPath, size} = metadata;
  if (trimmed(md5Hash)) return trimmed(md5Hash);
  if (trimmed(generation)) return trimmed(generation);
  if (trimmed(metageneration)) return `mg:${trimmed(metageneration)}`;
  if (isKnown(updated)) return `upd:${updated}`;
  if (isKnown(timeCreated)) return `tc:${timeCreated}`;
  if (!isKnown(size)) return '1';
  return isKnown(fullPath) ? `fp:${fullPath}#${size}` : `sz:${size}`;
}
