import {View} from 'react-native';
import {useLabels} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {buildResultStatRows, type ResultStatCounts, type StatsVariant} from './resultStatRows';
import {WidgetStatsList} from './WidgetStatsList';

/** The tiles have come to rest by then; one picture follows the other. */
const FIRST_POP_MS = 700;
const NEXT_POP_MS = 200;

export function ResultStatsList({
  variant = 'lesson',
  ...counts
}: ResultStatCounts & {variant?: StatsVariant}) {
  const rows = buildResultStatRows({...counts, variant, labels: useLabels()});
  return (
    <View style={{width: '100%', gap: spacing.sm}}>
      {rows.map(({key, ...row}, index) => (
        <WidgetStatsList key={key} {...row} popsAtMs={FIRST_POP_MS + index * NEXT_POP_MS} />
      ))}
    </View>
  );
}
