import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {useText} from '@/ui/texts/useLabels';
import {colorTokens} from '@/ui/theme/colors';
import {spacing} from '@/ui/theme/tokens';
import {LAST_SLIDE} from '../storySlides';

type StoryButtonsProps = {
  isStartEnabled: boolean;
  onClose: () => void;
  onNext: () => void;
  onShare: () => void;
  onStart: () => void;
  slideIndex: number;
};

const WIDTH = {maxWidth: 540} as const;

export function StoryButtons({slideIndex, isStartEnabled, ...actions}: StoryButtonsProps) {
  const text = useText();
  const {bottom} = useSafeAreaInsets();
  const isIntro = slideIndex === 0;
  const second = isIntro
    ? ({key: 'btn_share', name: 'Share', onPress: actions.onShare} as const)
    : slideIndex === LAST_SLIDE
      ? ({key: 'btn_close', name: 'Done', onPress: actions.onClose} as const)
      : ({key: 'btn_next', name: 'Next', onPress: actions.onNext} as const);
  return (
    <View
      style={{
        alignItems: 'center',
        gap: spacing.sm,
        paddingHorizontal: spacing.md,
        paddingTop: spacing.sm,
        paddingBottom: Math.max(bottom, spacing.sm),
      }}
    >
      {isIntro ? (
        <ButtonLarge
          testID="VantuWrapped.Story.Start"
          disabled={!isStartEnabled}
          accessibilityState={{busy: !isStartEnabled}}
          onPress={actions.onStart}
          style={WIDTH}
        >
          {text('txt_start')}
        </ButtonLarge>
      ) : (
        <ButtonLarge testID="VantuWrapped.Story.Share" onPress={actions.onShare} style={WIDTH}>
          {text('btn_share')}
        </ButtonLarge>
      )}
      <ButtonLarge
        variant="secondary"
        testID={`VantuWrapped.Story.${second.name}`}
        onPress={second.onPress}
        style={WIDTH}
        textStyle={{color: colorTokens.common[550]}}
      >
        {text(second.key)}
      </ButtonLarge>
    </View>
  );
}
