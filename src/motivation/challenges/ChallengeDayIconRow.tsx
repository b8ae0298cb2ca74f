/*
 * Draws a wrapping row of `total` pictures, the first `litCount` of them lit. Each sits in a slot
 * of fixed size and rests on its bottom edge, so lit and unlit pictures may differ in height
 * without shifting the row.
 */
import {View} from 'react-native';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon, spacing} from '@/ui/theme/tokens';
import type {DayIcons} from './challengeCatalog';

type ChallengeDayIconRowProps = DayIcons & {litCount: number; total: number};

/** One light for each day. Lights of different heights stand on one line. */
export function ChallengeDayIconRow({
  litCount,
  total,
  lit,
  litSize,
  unlit,
  unlitSize,
}: ChallengeDayIconRowProps) {
  return (
    <View
      testID="ChallengeDayIconRow"
      style={{flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs}}
    >
      {Array.from({length: total}, (_, index) => {
        // Days count from 1 but indexes from 0: with `litCount` 3 and `total` 7, indexes 0 to 2
        // are lit, which are days 1 to 3.
        const isLit = index < litCount;
        const size = isLit ? litSize : unlitSize;
        const day = index + 1;
        return (
          <View
            key={day}
            testID="ChallengeDayIconRow.Slot"
            style={{
              width: icon.md,
              height: icon.md,
              alignItems: 'center',
              justifyContent: 'flex-end',
              paddingBottom: size.height < icon.md ? 1 : 0,
            }}
          >
            <ImageBase
              source={isLit ? lit : unlit}
              alt={`Day ${day} ${isLit ? 'lit' : 'unlit'}`}
              style={size}
            />
          </View>
        );
      })}
    </View>
  );
}
