import {useState} from 'react';
import {View} from 'react-native';
import {useShownSpan} from '@/backend/useShownSpan';
import {ImageAssets} from '@/images/imageAssets';
import {updateVoiceSpeedAction} from '@/progress/gameSettings';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {ListInset} from '@/ui/lists/ListInset';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius} from '@/ui/theme/tokens';
import {VOICE_SPEEDS, voiceSpeedText} from './voiceSpeeds';

/** How fast the recorded voices speak. */
export function SoundSpeedScreen() {
  useShownSpan('SoundSpeedScreen');
  const dispatch = useAppDispatch();
  const text = useText();
  const {background} = useTheme().colors;
  const stored = useAppSelector(userPreferenceSelectors.selectVoiceSpeed);
  const [selected, setSelected] = useState(stored);
  return (
    <View
      accessibilityRole="radiogroup"
      style={{borderRadius: radius.md, overflow: 'hidden', backgroundColor: background[50]}}
    >
      {VOICE_SPEEDS.map((speed, position) => (
        <ListInset
          key={speed}
          testID={`ProfileSettings.VoiceSpeed.${speed}`}
          label={voiceSpeedText(speed, text)}
          selected={speed === selected}
          rightIcon={speed === selected ? ImageAssets.YELLOW_RADIO_ICON : ImageAssets.RADIO_ICON}
          isShowWhiteLine={position < VOICE_SPEEDS.length - 1}
          onPress={() => {
            setSelected(speed);
            dispatch(updateVoiceSpeedAction(speed));
          }}
        />
      ))}
    </View>
  );
}
