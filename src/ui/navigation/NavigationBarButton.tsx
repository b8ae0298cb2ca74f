import type {ReactNode} from 'react';
import {type ImageSourcePropType, View} from 'react-native';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';

type NavigationBarButtonProps = {
  state: 'active' | 'idle' | 'disabled' | 'badge';
  iconImage?: ImageSourcePropType;
  /** A drawn icon instead of the picture. */
  iconElement?: ReactNode;
  /** Only the label of the focused tab is emphasised. */
  hasStateLabelWeight?: boolean;
  label?: string;
  badgeText?: string;
  showDot?: boolean;
  testID?: string;
};

/** What a tab of the bottom bar shows; the bar makes the whole item pressable. */
export function NavigationBarButton({
  state,
  iconImage,
  iconElement,
  hasStateLabelWeight = false,
  label,
  badgeText = 'New!',
  showDot = false,
  testID,
}: NavigationBarButtonProps) {
  const {brand, common, error, neutralsDark, neutralsLight, secondary} = useTheme().colors;
  const color = {
    active: brand[500],
    idle: neutralsDark[200],
    badge: neutralsDark[200],
    disabled: neutralsLight[200],
  }[state];
  const picture =
    iconElement ??
    (iconImage ? (
      <ImageBase
        source={iconImage}
        alt="navigation button icon"
        style={{width: icon.md, height: icon.md}}
      />
    ) : null);
  return (
    <View testID={testID} style={{minWidth: 80}}>
      <View style={{alignItems: 'center', justifyContent: 'center', gap: spacing.xs}}>
        {picture ? (
          <View>
            {picture}
            {showDot ? (
              <View
                testID={`${testID || 'NavigationBarButton'}.Dot`}
                style={{
                  position: 'absolute',
                  top: -4,
                  right: -6,
                  width: 12,
                  height: 12,
                  borderRadius: 6,
                  borderWidth: 1.5,
                  borderColor: common[50],
                  backgroundColor: error[450],
                }}
              />
            ) : null}
          </View>
        ) : null}
        {label ? (
          <VUText
            variant={hasStateLabelWeight && state !== 'active' ? 'nav.regular' : 'nav.active'}
            color={color}
            numberOfLines={1}
            style={{maxWidth: 80}}
          >
            {label}
          </VUText>
        ) : null}
      </View>
      {state === 'badge' ? (
        <View
          style={{
            position: 'absolute',
            top: -32,
            right: 16,
            backgroundColor: secondary[400],
            borderRadius: radius.xs,
            paddingHorizontal: spacing.sm,
            paddingVertical: spacing.xs,
          }}
        >
          <VUText variant="body.sm.emphasized" color={common[50]}>
            {badgeText}
          </VUText>
        </View>
      ) : null}
    </View>
  );
}
