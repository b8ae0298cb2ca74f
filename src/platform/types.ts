// What the phone's and the browser's modules have in common. Each module exports its own types too.

export interface DeviceInfo {
  appVersion: string;
  brand: string;
  buildId: string;
  buildNumber: string;
  bundleId: string;
  isEmulator: boolean;
  manufacturer: string;
  model: string;
  systemName: string;
  systemVersion: string;
  uniqueId: string;
  userAgent: string;
}

/** A named store of texts that answers at once. */
export interface KeyValue {
  getString(key: string): string | undefined;
  set(key: string, value: string): void;
  delete(key: string): void;
  keys(): string[];
}

/** New values by key; null deletes. */
export type TreeBatch = ReadonlyMap<string, string | null>;

/** Where the state tree is kept: many values that belong together. */
export interface TreeStorage {
  load(): Promise<Map<string, string>>;
  /**
   * All or nothing, even when the app dies during it; calls take effect in their order.
   * With `replaceAll` every value that is not in the batch goes.
   */
  write(batch: TreeBatch, replaceAll: boolean): Promise<void>;
}

/** Paths are absolute, without "file://" and without a slash at the end. */
export interface FileStat {
  name: string;
  path: string;
  isDirectory: boolean;
  /** Bytes; 0 for a directory. */
  size: number;
  /** Milliseconds since 1970; 0 when unknown. */
  modified: number;
}
