import {View} from 'react-native';
import {LOADING_ANIM_VANTU_BOOK} from '@/images/animations';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** Shown while the speech service is asked for its keys. */
export function SpeakingGamePreparingLesson() {
  const text = useText();
  const {common} = useTheme().colors;
  return (
    <View
      testID="SpeakingGamePreparingLesson"
      style={{flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md}}
    >
      <LottiePlayer
        source={LOADING_ANIM_VANTU_BOOK}
        autoPlay
        loop
        style={{width: 272, height: 192}}
      />
      <VUText variant="label.lg" color={common[700]}>
        {text('loading_txt_downloading')}
      </VUText>
    </View>
  );
}
