import {useEffect, useRef} from 'react';
import {isDeviceOnline} from '@/backend/connectivity';
import {BugTracker} from '@/backend/errors/bugTracker';
import {fetchUnitSoundsOnly} from '@/content/download/fetchUnitSounds';
import {deviceUnitIdAt} from '@/lib/unitIds';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';
import {
  cancelPlayingSound,
  getUnitFromAssetId,
  playFile,
  type SoundOptions,
  stopPlayingSound,
} from './playFile';

/** `playFile` that first fetches a unit's sounds again when one of them has gone. */
export type PlaySound = (assetId: string, options?: SoundOptions) => Promise<boolean>;

/** The unit on screen is known by its index; "00" also says that none was opened yet. */
const getSelectedUnit = (index: string) =>
  !index || index === '00' ? undefined : deviceUnitIdAt(index);

/** Those under way. Each row of a list has a player of its own, and all wait for the same sounds. */
const downloads = new Map<string, Promise<boolean>>();

export function useSoundPlayer() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  async function fetchSounds(unit: string): Promise<boolean> {
    // Without a network the download would try for minutes, and the sound seem to play meanwhile.
    if (!(await isDeviceOnline())) return false;
    await dispatch(fetchUnitSoundsOnly(unit));
    return true;
  }

  async function recoverMissingSound(assetId: string): Promise<boolean> {
    const selected = uiSelectors.selectCurrentSelectedUnit(store.getState());
    const unit = getUnitFromAssetId(assetId) || getSelectedUnit(selected);
    if (!unit) return false;
    const key = `${selectTargetLanguage(store.getState())} ${unit}`;
    const running = downloads.get(key);
    if (running) return running;
    const download = fetchSounds(unit)
      .catch(error => {
        BugTracker.notify(error);
        return false;
      })
      .finally(() => downloads.delete(key));
    downloads.set(key, download);
    return download;
  }

  const play: PlaySound = (assetId, options) =>
    playFile(assetId, {
      ...options,
      // A sound that comes late must not be heard on the next screen.
      isStillWanted: () => !isLeft.current && options?.isStillWanted?.() !== false,
      download: recoverMissingSound,
    });

  return {play, recoverMissingSound, stopPlayingSound, cancelPlayingSound};
}
