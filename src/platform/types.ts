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
  /** All values, but for those whose keys begin with one of these. */
  load(without?: readonly string[]): Promise<Map<string, string>>;
  /**
   * All or nothing, even when the app dies during it; calls take effect in their order.
   * With `replaceAll` every value that is not in the batch goes.
   */
  write(batch: TreeBatch, replaceAll: boolean): Promise<void>;
}

/** Records that outlive a kill of the app at any moment. */
export interface KeptRecords<Item extends {id: string}> {
  load(): Promise<Item[]>;
  has(id: string): Promise<boolean>;
  /** All or nothing; a record that is put again replaces the one with its id. */
  change(put: readonly Item[], removed?: readonly string[]): Promise<void>;
}

/** Paths are absolute, without "file://" and without a slash at the end. */
export interface FileStat {
  name: string;
  path: string;
  isDirectory: boolean;
  /** Milliseconds since 1970; 0 when unknown. */
  modified: number;
}

/** In layout units. */
export interface Size {
  width: number;
  height: number;
}

export interface Frame extends Size {
  x: number;
  y: number;
}

export interface AlertButton {
  text: string;
  onPress?: () => void;
  /** iPhones set the button that changes nothing apart from the others. */
  style?: 'cancel';
}

export interface AlertOptions {
  /** A touch beside the alert, or the back button, closes it. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

/** What the share sheet answers. Closing it without choosing is no failure. */
export interface ShareResult {
  success: boolean;
  dismissedAction: boolean;
  /** May name the chosen app. */
  message: string;
}

/** As Android spells them, on every platform. */
export type PermissionName =
  | 'android.permission.RECORD_AUDIO'
  | 'android.permission.CAMERA'
  | 'android.permission.POST_NOTIFICATIONS'
  | 'ios.permission.SPEECH_RECOGNITION';

/**
 * "denied" can be asked again (or was never asked), "blocked" can only be changed in the system
 * settings, "unavailable" means that nobody could tell.
 */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';

/** Why the app asks; shown before the question is put once more. */
export interface PermissionRationale {
  title: string;
  message: string;
  buttonPositive: string;
  buttonNegative?: string;
  buttonNeutral?: string;
}

export interface NotificationChannel {
  id: string;
  name: string;
}

export interface LocalNotification {
  id: string;
  title: string;
  body: string;
  channelId: string;
  /** When it appears, in milliseconds since 1970. */
  timestamp: number;
}

/** The home-screen widget, as far as the device has one. */
export interface Widget {
  setItem?(key: string, text: string): void;
  /** Draws the widget again from its items. */
  reload?(): void;
  /** Whether the learner has put one on the home screen. */
  hasWidget?(): Promise<boolean>;
}

/** A sound that is ready to be played. */
export interface LoadedSound {
  /** Seconds. */
  duration: number;
  /**
   * True when the sound reached its end, false when it was stopped or broke off. At a rate of 0
   * nothing is heard and the answer comes at once.
   */
  play(options?: {rate?: number; volume?: number}): Promise<boolean>;
  pause(): void;
  /** Ends the sound for good and frees its player. */
  release(): void;
}

/** An absolute path on the device, an address, or a sound of the app package. */
export type SoundSource = string | number;

export type MicrophoneOptions = {
  sampleRate: number;
  /** What Android prepares the sound for: one of its `MediaRecorder.AudioSource`. */
  audioSource: number;
};
