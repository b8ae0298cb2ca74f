import {type ImageSourcePropType, type StyleProp, View, type ViewStyle} from 'react-native';
import {IconButtonSmallStroke} from '@/ui/buttons/IconButtonSmallStroke';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type GameTitleControlsProps = {
  title: string;
  description?: string;
  trailingIcon?: ImageSourcePropType;
  /** What a screen reader says for the icon. */
  trailingLabel?: string;
  onClickTrailingIcon?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** What to do in this step. */
export function GameTitleControls({
  title,
  description,
  trailingIcon,
  trailingLabel,
  onClickTrailingIcon,
  containerStyle,
}: GameTitleControlsProps) {
  const {neutralsDark} = useTheme().colors;
  return (
    <View
      style={[
        {flexDirection: 'row', alignItems: 'center', width: '100%', gap: spacing.sm},
        containerStyle,
      ]}
    >
      <View style={{flex: 1}}>
        <VUText variant="label.md" color={neutralsDark[400]} accessibilityRole="header">
          {title}
        </VUText>
        {description ? (
          <VUText variant="body.sm.default" color={neutralsDark[200]}>
            {description}
          </VUText>
        ) : null}
      </View>
      {trailingIcon && onClickTrailingIcon ? (
        <IconButtonSmallStroke
          image={trailingIcon}
          alt={trailingLabel}
          onPress={onClickTrailingIcon}
        />
      ) : null}
    </View>
  );
}
