import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useState} from 'react';
import {View} from 'react-native';
import {SoundSpeedScreen} from '@/exercise/settings/SoundSpeedScreen';
import {ImageAssets} from '@/images/imageAssets';
import type {SettingRoutes} from '@/navigation/routeParams';
import {toggleAutoPlaySound, updateSoundEffect} from '@/progress/gameSettings';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {LabelLarge} from '@/ui/typography/LabelLarge';
import {SettingsPageFrame} from './SettingsPageFrame';
import {SettingsRows} from './SettingsRows';

export function SettingsSound({
  navigation,
}: Pick<NativeStackScreenProps<SettingRoutes, 'settings-sound'>, 'navigation'>) {
  const text = useText();
  return (
    <SettingsPageFrame title={text('settings_sounds')} onBack={navigation.goBack}>
      <SettingsSectionBody testID="SoundScene.SettingsSectionBody" />
    </SettingsPageFrame>
  );
}

export function SettingsSectionBody({testID}: {testID?: string}) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const text = useText();
  // The switches move at once, without waiting for the store.
  const [isEffectEnabled, setEffectEnabled] = useState(
    () => store.getState().userPreference.isEffectEnabled,
  );
  const [isAutoPlayOn, setAutoPlayOn] = useState(
    () => store.getState().userPreference.isSoundAutoPlayOn,
  );
  return (
    <View testID={testID} style={{gap: spacing.lg}}>
      <SettingsRows
        rows={[
          {
            testID: 'ProfileSettings.SoundEffects',
            isSwitch: true,
            label: text('setting_txt_effect'),
            image: ImageAssets.SOUND_SETTING,
            switchValue: isEffectEnabled,
            onToggle: isOn => {
              setEffectEnabled(isOn);
              dispatch(updateSoundEffect(isOn));
            },
          },
          {
            testID: 'ProfileSettings.AutoPlaySound',
            isSwitch: true,
            label: text('setting_txt_autoplay') || 'Auto play sound',
            image: ImageAssets.PLAY_ICON_OUTLINE,
            switchValue: isAutoPlayOn,
            onToggle: isOn => {
              setAutoPlayOn(isOn);
              dispatch(toggleAutoPlaySound(isOn));
            },
          },
        ]}
      />
      <View>
        <LabelLarge label={text('setting_txt_voice_speed')} />
        <SoundSpeedScreen />
      </View>
    </View>
  );
}

/** The speed alone, for links to it. */
export function VoiceSpeedPage({
  navigation,
}: Pick<NativeStackScreenProps<SettingRoutes, 'settings-sound-speed'>, 'navigation'>) {
  const text = useText();
  return (
    <SettingsPageFrame title={text('setting_txt_voice_speed')} onBack={navigation.goBack}>
      <SoundSpeedScreen />
    </SettingsPageFrame>
  );
}
