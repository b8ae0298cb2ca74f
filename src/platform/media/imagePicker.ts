import {hasPlatformFeatureAsync} from 'expo-device';
import {File} from 'expo-file-system';
import type {ImagePickerResult} from 'expo-image-picker';
import {Platform} from 'react-native';

export async function hasCamera(): Promise<boolean> {
  return Platform.OS !== 'android' || hasPlatformFeatureAsync('android.hardware.camera.any');
}

/** Lets the learner choose a picture; gives its address on the device, or null when cancelled. */
export async function pickPhoto(): Promise<string | null> {
  const {launchImageLibraryAsync} = await import('expo-image-picker');
  return addressOf(await launchImageLibraryAsync({mediaTypes: ['images']}));
}

/** The same with a new picture. The app has to have the permission for the camera. */
export async function takePhoto({quality}: {quality: number}): Promise<string | null> {
  const {launchCameraAsync} = await import('expo-image-picker');
  return addressOf(await launchCameraAsync({mediaTypes: ['images'], quality}));
}

/** The chosen picture itself, by its address. */
export const readPhoto = (address: string): Promise<Uint8Array> => new File(address).bytes();

function addressOf(result: ImagePickerResult): string | null {
  return result.assets?.[0]?.uri ?? null;
}
