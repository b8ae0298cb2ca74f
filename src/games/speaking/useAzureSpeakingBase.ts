import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {selectWrittenNumbers} from '@/content/selectors/unitContent';
import type {SoundPlaying, SpeakingGameProps} from '@/exercise/contract';
import type {TakeView} from '@/speaking/take/take';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectNativeLanguageData, selectTargetLanguageData} from '@/store/selectors/languages';
import {updateIsShowToast, updateToastMessage} from '@/store/slices/localSettings';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useText} from '@/ui/texts/useLabels';
import {useRecording} from '../useRecording';
import {useAzureSpeakingRecordPlayback} from './replay/useAzureSpeakingRecordPlayback';
import {selectIsRateLimited} from './speakingLimit';
import {useAzureSpeakingMicReadiness} from './useAzureSpeakingMicReadiness';
import {useSpeakingGameData} from './useSpeakingGameData';

/** What a speaking exercise knows and can do, apart from the take itself. */
export function useAzureSpeakingBase(
  props: SpeakingGameProps,
  {isSpeaking, isRecognitionActive}: TakeView,
) {
  const {currentGameData} = props;
  const text = useText();
  const dispatch = useAppDispatch();
  const [soundPlaying, setSoundPlaying] = useState<SoundPlaying>(null);
  // True while the sheet about the blocked microphone is open.
  const [isPermissionGranted, setIsPermissionGranted] = useState(false);
  const {playRecording, isSoundAutoPlayOn, voiceSpeed} = useRecording({
    currentGameData,
    setSoundPlaying,
  });
  const data = useSpeakingGameData(props, isRecognitionActive);
  const playback = useAzureSpeakingRecordPlayback(() => {
    dispatch(updateToastMessage(text('txt_desc_speaking_error_general')));
    dispatch(updateIsShowToast(true));
  });

  return {
    ...data,
    ...playback,
    ...useAzureSpeakingMicReadiness(isSpeaking, props.currentGameIndex === 0),
    dispatch,
    navigation: useNavigation(),
    writtenNumbers: useAppSelector(state => selectWrittenNumbers(state, currentGameData.unit)),
    targetLanguageData: useAppSelector(selectTargetLanguageData),
    nativeLanguageData: useAppSelector(selectNativeLanguageData),
    isRateLimited: useAppSelector(selectIsRateLimited),
    isEffectEnabled: useAppSelector(userPreferenceSelectors.selectIsEffectEnabled),
    isSoundAutoPlayOn,
    voiceSpeed,
    soundPlaying,
    /** Not while the microphone listens: it would hear the app say the text. */
    playSound(isSlow = false) {
      if (!isRecognitionActive) void playRecording(data.mainAssetName, isSlow);
    },
    /** The sheet that leads to the system's settings is open. */
    isPermissionGranted,
    setIsPermissionGranted,
  };
}

export type SpeakingBaseState = ReturnType<typeof useAzureSpeakingBase>;
