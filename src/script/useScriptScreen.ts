import {useEffect, useState} from 'react';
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
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import {scriptContentSelectors} from '@/store/slices/scriptContent';
import {useLabels} from '@/ui/texts/useLabels';
import {scriptLabel, toScriptSections} from './scriptSections';

const playScriptAudio = async (audioPath: string) => playFile(await cacheScriptAudio(audioPath));

export function useScriptScreen() {
  const dispatch = useAppDispatch();
  const labels = useLabels();
  const language = useAppSelector(selectTargetLanguage);
  const script = useAppSelector(state => scriptContentSelectors.selectScript(state, language))
    ?.script as ScriptContentFile | undefined;
  const [selected, setSelected] = useState<ScriptCell>();
  const [playing, setPlaying] = useState(false);
  const audioLoading = useIsFetching(selected?.audio);

  useEffect(() => {
    if (script) void prefetchScriptAudio(soundsOfScript(script), script.audioBundle);
  }, [script]);

  return {
    title: scriptLabel(labels, 'txt_script'),
    toneClassLabel: scriptLabel(labels, 'txt_script_tone_class'),
    audioLabel: scriptLabel(labels, 'txt_script_audio', 'Play sound'),
    closeLabel: scriptLabel(labels, 'txt_script_close', 'Close'),
    sections: script ? toScriptSections(script, labels) : [],
    selected,
    playing,
    audioLoading,
    onPressCharacter(cell: ScriptCell) {
      setSelected(cell);
      dispatch(logEvent(AnalyticsEventName.TAP_SCRIPT, {script_item: cell.id}));
    },
    onCloseDetail: () => setSelected(undefined),
    onPlayAudio() {
      if (!selected?.audio || playing) return;
      setPlaying(true);
      void playScriptAudio(selected.audio)
        .catch(BugTracker.notify)
        .then(() => setPlaying(false));
    },
  };
}

/** Fetches the recording unless it is on the device, and tells while that lasts. */
function useIsFetching(audioPath: string | null | undefined): boolean {
  const [fetched, setFetched] = useState<string>();
  useEffect(() => {
    if (!audioPath) return;
    let isWanted = true;
    void isScriptAudioCached(audioPath).then(isCached => {
      if (isCached || !isWanted) return;
      setFetched(audioPath);
      void cacheScriptAudio(audioPath)
        .catch(() => {})
        .then(() => {
          if (isWanted) setFetched(undefined);
        });
    });
    return () => {
      isWanted = false;
      setFetched(undefined);
    };
  }, [audioPath]);
  return !!audioPath && fetched === audioPath;
}
