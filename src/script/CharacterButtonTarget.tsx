import {View, type ViewStyle} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** What fills a row up needs the same border and padding, or the characters get wider than it. */
const BOX: ViewStyle = {
  flex: 1,
  minWidth: icon.xxl,
  borderRadius: radius.md,
  borderWidth: 2,
  paddingHorizontal: spacing.xs,
};

/** A character of the grid; all of a row are equally wide and high. */
export function CharacterButtonTarget({
  glyph,
  romanization,
  onPress,
  testID,
}: {
  glyph: string;
  romanization: string;
  onPress: () => void;
  testID: string;
}) {
  const {common, neutralsLight} = useTheme().colors;
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={`${glyph} ${romanization}`.trim()}
      isFullWidth={false}
      onPress={onPress}
      style={[BOX, {alignItems: 'center', borderColor: neutralsLight[200]}]}
    >
      <VUText variant="target.lg.emphasized" color={common[700]} style={{textAlign: 'center'}}>
        {glyph}
      </VUText>
      {romanization ? (
        <VUText
          variant="caption.default"
          color={common[550]}
          isPaddingTop={false}
          style={{textAlign: 'center', marginTop: spacing.xs}}
        >
          {romanization}
        </VUText>
      ) : null}
    </PressableBase>
  );
}

/** Fills a short row up. */
export function CharacterPlaceholder({testID}: {testID: string}) {
  const {surface} = useTheme().colors;
  return (
    <View
      testID={testID}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[BOX, {backgroundColor: surface.secondary.bg.high, borderColor: 'transparent'}]}
    />
  );
}
