import type {ReactNode} from 'react';
import {View, type ViewProps} from 'react-native';
import {spacing} from '@/ui/theme/tokens';

/** A row of tiles that goes on in the next line. */
export function GamesSorting({
  isRightToLeft = false,
  style,
  ...rest
}: ViewProps & {isRightToLeft?: boolean; children: ReactNode}) {
  return (
    <View
      {...rest}
      style={[
        {
          flexDirection: isRightToLeft ? 'row-reverse' : 'row',
          flexWrap: 'wrap',
          alignContent: 'flex-start',
          gap: spacing.sm,
        },
        style,
      ]}
    />
  );
}
