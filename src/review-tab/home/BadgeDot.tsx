/*
 * Draws a small round dot whose fill is error[400] for the variant 'red' and secondary[500] for
 * every other string, so an unknown variant still gives a visible dot.
 */
import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius} from '@/ui/theme/tokens';

/** Points to something new. */
export function BadgeDot({variant, testID = 'BadgeDot'}: {variant: string; testID?: string}) {
  const {common, error, secondary} = useTheme().colors;
  return (
    <View
      testID={testID}
      style={{
        width: icon.sm,
        height: icon.sm,
        borderWidth: 2,
        borderColor: common[50],
        borderRadius: radius.round,
        backgroundColor: variant === 'red' ? error[400] : secondary[500],
      }}
    />
  );
}
