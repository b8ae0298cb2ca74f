import {StyleSheet} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

export function useAITutorRoomStyles() {
  const {common, error} = useTheme().colors;
  return StyleSheet.create({
    container: {flex: 1, backgroundColor: common[50]},
    header: {paddingHorizontal: spacing.md},
    sttError: {color: error[500], textAlign: 'center', marginTop: spacing.xs},
  });
}
