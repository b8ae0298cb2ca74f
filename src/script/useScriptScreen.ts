import {useEffect, useRef, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {
  cacheScriptAudio,
  isScriptAudioCached,
  prefetchScriptAudio,
} from '@/content/script/scriptAudio';
import {type ScriptCell, type ScriptContentFile, soundsOfScript} from '@/content/script/scriptFile';
import {playFile} from '@/exercise/sounds/playFile';
import {loadSound} from '@/platform/media/sound';
import {documentDirectory} from '@/platform/storage/files';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import {scriptContentSelectors} from '@/store/slices/scriptContent';
import {useLabels} from '@/ui/texts/useLabels';
import {scriptLabel, toScriptSections} from './scriptSections';

export const playScriptAudio = async (audioPath: string, isStillWanted?: () => boolean) =>
  playFile(await cacheScriptAudio(audioPath), {isStillWanted});

/** What is on the device of a language's script. */
export function useScriptContent(language: string) {
  const labels = useLabels();
  const script = useAppSelector(state => scriptContentSelectors.selectScript(state, language))
    ?.script as ScriptContentFile | undefined;
  return {
    script,
    sections: script ? toScriptSections(script, labels) : [],
    audioBundle: script?.audioBundle ?? null,
  };
}

export function useScriptScreen() {
  const dispatch = useAppDispatch();
  const labels = useLabels();
  const {audioBundle, script, sections} = useScriptContent(useAppSelector(selectTargetLanguage));
  const [selected, setSelected] = useState<ScriptCell>();
  const [playing, setPlaying] = useState<ScriptCell>();
  const latest = useRef<ScriptCell>(undefined);
  const audioLoading = useIsFetching(selected?.audio);

  useEffect(() => {
    if (script) void prefetchScriptAudio(soundsOfScript(script), audioBundle);
  }, [audioBundle, script]);

  return {
    title: scriptLabel(labels, 'txt_script'),
    toneClassLabel: scriptLabel(labels, 'txt_script_tone_class'),
    audioLabel: scriptLabel(labels, 'txt_script_audio', 'Play sound'),
    closeLabel: scriptLabel(labels, 'txt_script_close', 'Close'),
    sections,
    selected,
    playing: !!playing && playing === selected,
    audioLoading,
    onPressCharacter(cell: ScriptCell) {
      latest.current = cell;
      setSelected(cell);
      dispatch(logEvent(AnalyticsEventName.TAP_SCRIPT, {script_item: cell.id}));
    },
    onCloseDetail() {
      latest.current = undefined;
      setSelected(undefined);
    },
    onPlayAudio() {
      if (!selected?.audio || playing === selected) return;
      setPlaying(selected);
      // A recording that comes late must not be heard over another letter.
      void playScriptAudio(selected.audio, () => latest.current === selected)
        .catch(BugTracker.notify)
        .then(() => setPlaying(current => (current === selected ? undefined : current)));
    },
  };
}

/** Has the recording ready for a tap, and tells while it is fetched. */
function useIsFetching(audioPath: string | null | undefined): boolean {
  const [fetched, setFetched] = useState<string>();
  useEffect(() => {
    if (!audioPath) return;
    let isWanted = true;
    const prepare = async () => {
      const isCached = await isScriptAudioCached(audioPath);
      if (!isWanted) return;
      if (!isCached) setFetched(audioPath);
      await warmUp(await cacheScriptAudio(audioPath));
    };
    void prepare()
      // A tap tries again, and reports it.
      .catch(() => {})
      .then(() => {
        if (isWanted) setFetched(undefined);
      });
    return () => {
      isWanted = false;
      setFetched(undefined);
    };
  }, [audioPath]);
  return !!audioPath && fetched === audioPath;
}

/** The first sound after a start takes long to load, and so does a file that is read anew. */
async function warmUp(keptPath: string) {
  (await loadSound(`${documentDirectory}/${keptPath}`)).release();
}
