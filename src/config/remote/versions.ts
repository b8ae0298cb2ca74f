/** The version without its pre-release or build suffix: "3.12.1-beta.2" gives "3.12.1". */
export function releaseVersion(version: string): string {
  return version.split(/[-+]/, 1)[0] ?? version;
}

function versionPieces(version: string): number[] | null {
  const pieces = version.split('.');
  return pieces.every(piece => /^\d+$/.test(piece)) ? pieces.map(Number) : null;
}

/** Compares dotted versions piece by piece; null when one of them is no such version. */
export function compareSemver(left: string, right: string): -1 | 0 | 1 | null {
  const a = versionPieces(left);
  const b = versionPieces(right);
  if (!a || !b) return null;
  for (let i = 0; i < Math.max(a.length, b.length); i++) {
    const difference = (a[i] ?? 0) - (b[i] ?? 0);
    if (difference !== 0) return difference < 0 ? -1 : 1;
  }
  return 0;
}

/**
 * Whether the app's version keeps an inclusive bound. Only the app's version loses its suffix: a
 * bound with one never matches, so that a typing error in the configuration cannot open a rule.
 */
export function versionSatisfies(
  appVersion: string | undefined,
  bound: unknown,
  side: 'min' | 'max',
): boolean {
  if (typeof bound !== 'string' || !appVersion) return false;
  const order = compareSemver(releaseVersion(appVersion), bound);
  if (order === null) return false;
  return side === 'min' ? order >= 0 : order <= 0;
}
