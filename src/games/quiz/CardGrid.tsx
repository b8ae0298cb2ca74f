import type {ReactNode} from 'react';
import {ScrollView} from 'react-native';
import {spacing} from '@/ui/theme/tokens';

/** Lays picture cards out in two columns. */
export function CardGrid({children, footer = 0}: {children: ReactNode; footer?: number}) {
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      // The cards have margins; their edges line up with what stands above.
      style={{flex: 1, marginTop: spacing.sm, marginHorizontal: -spacing.xs}}
      contentContainerStyle={{
        flexDirection: 'row',
        flexWrap: 'wrap',
        justifyContent: 'center',
        paddingBottom: footer,
      }}
    >
      {children}
    </ScrollView>
  );
}
