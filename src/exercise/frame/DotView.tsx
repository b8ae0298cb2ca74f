import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

/** One dot for each step; those that are done are filled. */
export function DotView({
  currentGameIndex,
  length = 0,
}: {
  currentGameIndex: number;
  length?: number;
}) {
  const {background, primary} = useTheme().colors;
  return (
    <View style={{flexDirection: 'row', alignItems: 'center', justifyContent: 'center'}}>
      {Array.from({length}, (_, index) => index + 1).map(dot => (
        <View
          key={dot}
          style={{
            width: icon.xs,
            height: icon.xs,
            borderRadius: radius.round,
            marginHorizontal: spacing.xs,
            backgroundColor: currentGameIndex >= dot ? primary[500] : background[50],
          }}
        />
      ))}
    </View>
  );
}
