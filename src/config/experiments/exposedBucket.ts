/** 32-bit FNV-1a over UTF-16 code units, as an unsigned number. */
function hashOf(key: string): number {
  let hash = 0x811c9dc5;
  for (let i = 0; i < key.length; i++) {
    hash = Math.imul(hash ^ key.charCodeAt(i), 0x01000193);
  }
  return hash >>> 0;
}

/**
 * Whether a key lies in the exposed percentage. The same key always falls into the same bucket, on
 * every device; raising the percentage only adds keys. The caller builds the key, which decides the
 * population that is split.
 */
export function isUserInExposedBucket(key: string | null | undefined, pct: number): boolean {
  return !!key && hashOf(key) % 100 < pct;
}
