/*
 * Stacks a centred title and an optional description, and marks the title as a header for screen
 * readers. A missing or empty description renders nothing, so no gap is left below the title. The
 * props are plain strings, so `memo` can skip a render when they are equal; a change of theme
 * still comes through the hook.
 */
import {memo} from 'react';
import {View} from 'react-native';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import type {TextVariant} from '../theme/typography';
import {VUText} from './VUText';

type TitleCenteredProps = {
  title?: string;
  description?: string;
  titleVariant?: TextVariant;
  descriptionVariant?: TextVariant;
  testID?: string;
};

export const TitleCentered = memo(function TitleCentered({
  title,
  description,
  titleVariant = 'title.md',
  descriptionVariant = 'body.lg.default',
  testID,
}: TitleCenteredProps) {
  const {common} = useTheme().colors;
  return (
    <View style={{alignItems: 'center', gap: spacing.sm}}>
      <VUText
        variant={titleVariant}
        color={common[700]}
        style={{textAlign: 'center'}}
        accessibilityRole="header"
        testID={testID}
      >
        {title}
      </VUText>
      {description ? (
        <VUText variant={descriptionVariant} color={common[700]} style={{textAlign: 'center'}}>
          {description}
        </VUText>
      ) : null}
    </View>
  );
});
