import {setAudioModeAsync, setIsAudioActiveAsync} from 'expo-audio';
import {Platform} from 'react-native';
import {keepScreenOn} from '../app/keepScreenOn';

// An iPhone has one audio session for all that the app plays and hears. Closing it ends every sound
// and the microphone, and only then does the music of another app go on.

/** The next page may begin with a sound. */
const QUIET_MS = 1000;

let isOpen = false;
let isPageLeft = false;
let holders = 0;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Sounds play even when the phone is silenced, and other apps' sounds pause for them. */
export async function claimAudio(): Promise<void> {
  await setAudioModeAsync({interruptionMode: 'doNotMix', playsInSilentMode: true});
}

/**
 * For as long as something is played or heard, which also keeps the screen on. Call the returned
 * function once, at its end.
 */
export function holdAudio(): () => void {
  const letScreenGo = keepScreenOn();
  holders++;
  isOpen = true;
  isPageLeft = false;
  clearTimeout(timer);
  return () => {
    holders--;
    letScreenGo();
    closeWhenQuiet();
  };
}

/** The page that played was left: other apps may sound again as soon as this one is quiet. */
export function giveAudioBack(): void {
  isPageLeft = true;
  closeWhenQuiet();
}

function closeWhenQuiet(): void {
  // Android's players give way by themselves, and would stay silent after this.
  if (!isOpen || !isPageLeft || holders > 0 || Platform.OS !== 'ios') return;
  clearTimeout(timer);
  timer = setTimeout(() => {
    isOpen = false;
    setIsAudioActiveAsync(false).catch(() => {}); // a call may have taken it already
  }, QUIET_MS);
}
