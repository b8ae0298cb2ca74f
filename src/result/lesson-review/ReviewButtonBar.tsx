import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isIOS} from '@/platform/platformConstant';
import {BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

type ReviewButtonBarProps = {
  testID: string;
  onPressContinue: () => void;
  /** The way back to what was answered wrong. */
  correctMistakes?: {count: number; onPress: () => void};
};

/** Leads on from a review. */
export function ReviewButtonBar({testID, onPressContinue, correctMistakes}: ReviewButtonBarProps) {
  const text = useText();
  const {common, neutralsLight} = useTheme().colors;
  const {bottom} = useSafeAreaInsets();
  return (
    <View
      style={{
        backgroundColor: common[50],
        borderTopWidth: 1,
        borderTopColor: neutralsLight[200],
        paddingHorizontal: spacing.md,
      }}
    >
      <BottomNavMain
        buttonBottomPadding={isIOS ? spacing.lg : bottom + spacing.xs}
        primary={{
          text: text('btn_continue'),
          variant: 'primary',
          testID,
          onPress: onPressContinue,
        }}
        secondary={
          correctMistakes && {
            text: text('btn_correct_mistakes', correctMistakes.count),
            variant: 'tertiary',
            onPress: correctMistakes.onPress,
          }
        }
      />
    </View>
  );
}
