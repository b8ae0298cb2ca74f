import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {useTheme} from '@/ui/theme/theme';

/** The strip under a step, set off by a thin line. */
export function BottomStrip({
  children,
  style,
}: {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}) {
  const {background, common} = useTheme().colors;
  return (
    <View
      style={[
        {
          width: '100%',
          borderTopWidth: 1,
          borderTopColor: background[100],
          backgroundColor: common[50],
        },
        style,
      ]}
    >
      {children}
    </View>
  );
}
