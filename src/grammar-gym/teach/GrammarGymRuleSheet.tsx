import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import type {Teach} from '../file/grammarGymFile';
import {GrammarGymTeachBody} from './GrammarGymTeachBody';

type GrammarGymRuleSheetProps = {teach: Teach; isOpen: boolean; onClose: () => void};

/** The rule of a game, to look up while it is played. */
export function GrammarGymRuleSheet({teach, isOpen, onClose}: GrammarGymRuleSheetProps) {
  const text = useText();
  const {common} = useTheme().colors;
  const {bottom, top} = useSafeAreaInsets();
  return (
    <VUBottomSheet
      testID="GrammarGym.RuleSheet"
      isOpen={isOpen}
      onClose={onClose}
      scrollable
      topInset={top}
      contentStyle={{paddingHorizontal: spacing.md}}
      footerComponent={
        <View
          style={{
            paddingHorizontal: spacing.md,
            paddingTop: spacing.sm,
            paddingBottom: bottom + spacing.sm,
            backgroundColor: common[50],
          }}
        >
          <ButtonLarge variant="primary" testID="GrammarGym.RuleSheet.GotIt" onPress={onClose}>
            {text('btn_got_it')}
          </ButtonLarge>
        </View>
      }
    >
      <GrammarGymTeachBody teach={teach} />
    </VUBottomSheet>
  );
}
