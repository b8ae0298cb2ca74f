import {View} from 'react-native';
import {useLabels} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {buildResultStatRows, type ResultStatCounts, type StatsVariant} from './resultStatRows';
import {WidgetStatsList} from './WidgetStatsList';

export function ResultStatsList({
  variant = 'lesson',
  ...counts
}: ResultStatCounts & {variant?: StatsVariant}) {
  const rows = buildResultStatRows({...counts, variant, labels: useLabels()});
  return (
    <View style={{width: '100%', gap: spacing.sm}}>
      {rows.map(({key, ...row}) => (
        <WidgetStatsList key={key} {...row} />
      ))}
    </View>
  );
}
