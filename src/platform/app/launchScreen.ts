import {hide, preventAutoHideAsync} from 'expo-splash-screen';

/** Without this the system takes its picture away with the app's first, still empty frame. */
export function keepLaunchScreen(): void {
  void preventAutoHideAsync();
}

/** Takes the system's launch picture away. */
export function hideLaunchScreen(): void {
  // Layout effects run before the system has the first frame; without the picture the window would be empty.
  requestAnimationFrame(() => hide());
}
