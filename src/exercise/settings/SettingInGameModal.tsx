import {useState} from 'react';
import {useShownSpan} from '@/backend/useShownSpan';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {toggleAutoPlaySound, toggleTranscript, updateSoundEffect} from '@/progress/gameSettings';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useText} from '@/ui/texts/useLabels';
import {SettingsModal} from './SettingsModal';
import {voiceSpeedText} from './voiceSpeeds';

type SettingInGameModalProps = {
  isVisible: boolean;
  setIsSettingModalVisible: (isVisible: boolean) => void;
  isShowSoundEffect?: boolean;
  isShowAutoPlay?: boolean;
};

/** The settings of a game screen. Keep it mounted; only its sheet opens and closes. */
export function SettingInGameModal({
  isVisible,
  setIsSettingModalVisible,
  isShowSoundEffect = true,
  isShowAutoPlay = true,
}: SettingInGameModalProps) {
  useShownSpan(VANTU_SCREENS.SettingInGameModal);
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const text = useText();
  const voiceSpeed = useAppSelector(userPreferenceSelectors.selectVoiceSpeed);
  const {hasTranscript} = useAppSelector(selectTargetLanguageData);
  const [isSpeedPage, setSpeedPage] = useState(false);
  // A switch moves at once, without waiting for the store.
  const [{isTranscriptOn, isEffectEnabled, isSoundAutoPlayOn}, setSwitches] = useState(
    () => store.getState().userPreference,
  );
  const change = (
    changes: Partial<Record<'isTranscriptOn' | 'isEffectEnabled' | 'isSoundAutoPlayOn', boolean>>,
  ) => setSwitches(latest => ({...latest, ...changes}));

  return (
    <SettingsModal
      title={text('setting_txt_settingHeader')}
      isVisible={isVisible}
      closeModal={() => setIsSettingModalVisible(false)}
      hasTranscript={hasTranscript}
      transcriptTitle={text('purchase_txt_benefit_19')}
      isTranscriptEnabled={isTranscriptOn}
      onTranscriptToggle={isOn => {
        change({isTranscriptOn: isOn});
        dispatch(toggleTranscript(isOn));
      }}
      isShowSoundEffect={isShowSoundEffect}
      soundEffectTitle={text('setting_txt_effect')}
      soundEffect={isEffectEnabled}
      onSoundEffectPressed={isOn => {
        change({isEffectEnabled: isOn});
        dispatch(updateSoundEffect(isOn));
      }}
      isShowAutoPlay={isShowAutoPlay}
      autoplayTitle={text('setting_txt_autoplay')}
      soundInGames={isSoundAutoPlayOn}
      onSoundInGamesPressed={isOn => {
        change({isSoundAutoPlayOn: isOn});
        dispatch(toggleAutoPlaySound(isOn));
      }}
      soundSpeedTitle={text('setting_txt_voice_speed')}
      currentVoiceSpeed={voiceSpeedText(voiceSpeed, text)}
      isSoundModal={isSpeedPage}
      setIsSoundModal={setSpeedPage}
    />
  );
}

export const renderSettingModalIfNeeded = (
  isVisible: boolean,
  setIsSettingModalVisible: (isVisible: boolean) => void,
) => (
  <SettingInGameModal isVisible={isVisible} setIsSettingModalVisible={setIsSettingModalVisible} />
);
