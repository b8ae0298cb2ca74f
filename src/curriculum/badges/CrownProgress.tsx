import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {CrownIcon} from './CrownIcon';

/** The crowns of a level or unit, "12/210". */
export function CrownProgress({
  earnedCrowns,
  totalCrowns,
  isDisabled = false,
}: {
  earnedCrowns: number;
  totalCrowns: number;
  isDisabled?: boolean;
}) {
  const {background} = useTheme().colors;
  return (
    <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.xs}}>
      <CrownIcon size="small" isActive={!isDisabled} />
      <VUText variant="body.sm.default" color={background[300]}>
        {`${earnedCrowns}/${totalCrowns}`}
      </VUText>
    </View>
  );
}
