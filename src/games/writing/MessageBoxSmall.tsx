import {View} from 'react-native';
import {PLAY_ANIMATION, SHOW_GUIDE, WRITING_MODE} from '@/lib/constants';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {WritingMode} from './useWritingGameData';

const TIPS = {
  [PLAY_ANIMATION]: 'game_writing_tip_watch',
  [SHOW_GUIDE]: 'game_writing_tip_trace',
  [WRITING_MODE]: 'game_writing_tip_draw',
} as const;

/** Says what to do on the board. It keeps its room when it is empty, or the board would grow. */
export function MessageBoxSmall({mode, isEmpty}: {mode: WritingMode; isEmpty: boolean}) {
  const text = useText();
  const {common, neutralsLight} = useTheme().colors;
  return (
    <View style={{width: '100%', height: spacing.xxl}}>
      {isEmpty ? null : (
        <View
          style={{
            flex: 1,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: radius.md,
            backgroundColor: neutralsLight[100],
          }}
        >
          <VUText variant="body.sm.default" color={common[700]}>
            {text(TIPS[mode])}
          </VUText>
        </View>
      )}
    </View>
  );
}
