/*
 * Sets a caption in a row of full width, aligned to the start, with a gap of 8 below. Without a
 * label the row and its gap remain.
 */
import {View} from 'react-native';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import type {TextVariant} from '../theme/typography';
import {VUText} from './VUText';

/** The caption above a group of rows. */
export function LabelLarge({
  label,
  variant = 'label.lg',
  testID,
}: {
  label?: string;
  variant?: TextVariant;
  testID?: string;
}) {
  const {common} = useTheme().colors;
  return (
    <View style={{width: '100%', alignItems: 'flex-start', paddingBottom: spacing.sm}}>
      <VUText variant={variant} color={common[700]} testID={testID}>
        {label}
      </VUText>
    </View>
  );
}
