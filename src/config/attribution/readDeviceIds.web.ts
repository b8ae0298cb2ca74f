/** A browser has no advertising ids. */
export async function readDeviceIds(): Promise<Record<string, unknown> | undefined> {
  return undefined;
}
