import {hasPlatformFeatureAsync} from 'expo-device';
import type {ImagePickerResult} from 'expo-image-picker';
import {Platform} from 'react-native';

export async function hasCamera(): Promise<boolean> {
  return Platform.OS !== 'android' || hasPlatformFeatureAsync('android.hardware.camera.any');
}

/** Lets the learner choose a picture; gives its address on the device, or null when cancelled. */
export async function pickPhoto(): Promise<string | null> {
  const {launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode} = await import(
    'expo-image-picker'
  );
  return addressOf(
    await launchImageLibraryAsync({
      mediaTypes: ['images'],
      // Drawn anew, for a phone's own file may be of a kind that browsers can't show, and tells where it was
      // taken. On Android `native/patches` leaves the place out.
      quality: 0.9,
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    }),
  );
}

/** The same with a new picture. The app has to have the permission for the camera. */
export async function takePhoto({quality}: {quality: number}): Promise<string | null> {
  const {launchCameraAsync} = await import('expo-image-picker');
  return addressOf(await launchCameraAsync({mediaTypes: ['images'], quality}));
}

/** The chosen picture itself, by its address. Uploads can't take bytes here: React Native makes no Blob of them. */
export function readPhoto(address: string): Promise<Blob> {
  return new Promise((resolve, reject) => {
    // Expo's `fetch` makes Blobs of its own, which the network layer doesn't know.
    const request = new XMLHttpRequest();
    request.responseType = 'blob';
    request.onload = () => resolve(request.response);
    request.onerror = () => reject(new Error(`The photo can't be read: ${address}`));
    request.open('GET', address);
    request.send();
  });
}

function addressOf(result: ImagePickerResult): string | null {
  return result.assets?.[0]?.uri ?? null;
}
