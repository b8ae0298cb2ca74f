import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

/** One dot for each page; that of the shown one, counted from 0, is filled. */
export function PageDots({count, shown}: {count: number; shown: number}) {
  const {background, primary} = useTheme().colors;
  return Array.from({length: count}, (_, page) => (
    <View
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
      key={page}
      style={{
        width: icon.xs,
        height: icon.xs,
        marginHorizontal: spacing.xs,
        borderRadius: radius.round,
        backgroundColor: page === shown ? primary[500] : background[100],
      }}
    />
  ));
}
