import {Linking} from 'react-native';

/** Calls back with each link that opens the running app; gives the function that ends it. */
export function addUrlListener(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({url}) => listener(url));
  return () => subscription.remove();
}

/** The link that started the app, or null. On Android the newest one, also when the app ran already. */
export function getInitialUrl(): Promise<string | null> {
  return Linking.getInitialURL();
}

/** Whether something on the device opens such links. */
export function canOpenUrl(url: string): Promise<boolean> {
  return Linking.canOpenURL(url);
}

/** Opens a link outside the app; fails when nothing on the device opens it. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}
