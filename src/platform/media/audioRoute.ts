import {type NativeModule, requireOptionalNativeModule} from 'expo';

const OUTPUT_KINDS = [
  'wired',
  'bluetoothA2DP',
  'bluetoothLE',
  'bluetoothHFP',
  'speaker',
  'receiver',
] as const;
const CHANGE_REASONS = ['newDeviceAvailable', 'oldDeviceUnavailable', 'categoryChange'] as const;

/** Where the sound comes out. */
export type AudioOutputKind = (typeof OUTPUT_KINDS)[number] | 'other';
export type AudioRouteChangeReason = (typeof CHANGE_REASONS)[number] | 'other';

type RouteChange = {outputs?: unknown; reason?: unknown};
declare class AudioRoute extends NativeModule<{
  AudioRouteChanged: (change: RouteChange) => void;
}> {
  getOutputs(): Promise<unknown>;
}

const knownOr = <Known extends string>(known: readonly Known[], value: unknown): Known | 'other' =>
  known.find(entry => entry === value) ?? 'other';

const toOutputs = (values: unknown): AudioOutputKind[] =>
  Array.isArray(values) ? values.map(value => knownOr(OUTPUT_KINDS, value)) : [];

const findModule = () => requireOptionalNativeModule<AudioRoute>('AudioRoute');

/** Fails where the device can't tell. */
export async function getAudioOutputs(): Promise<AudioOutputKind[]> {
  const audioRoute = findModule();
  if (!audioRoute) throw new Error('AudioRoute native module is missing');
  return toOutputs(await audioRoute.getOutputs());
}

export function addAudioRouteListener(
  changed: (outputs: AudioOutputKind[], reason: AudioRouteChangeReason) => void,
): () => void {
  const subscription = findModule()?.addListener('AudioRouteChanged', ({outputs, reason}) =>
    changed(toOutputs(outputs), knownOr(CHANGE_REASONS, reason)),
  );
  return () => subscription?.remove();
}
