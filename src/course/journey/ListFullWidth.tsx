import type {ReactNode} from 'react';
import {type ImageSourcePropType, View} from 'react-native';
import {CrownIcon} from '@/curriculum/badges/CrownIcon';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** The bar above the path: the level and its crowns. It opens the choice of levels. */
export function ListFullWidth({
  title,
  showDescription,
  showCrownIcon,
  showTrailing,
  text,
  trailingIcon,
  onPress,
  children,
}: {
  title: string;
  state?: string;
  showDescription?: boolean;
  showCrownIcon?: boolean;
  showTrailing?: boolean;
  text?: string;
  trailingIcon?: ImageSourcePropType;
  onPress?: () => void;
  /** Buttons of their own, left of the trailing icon. */
  children?: ReactNode;
}) {
  const {background, common} = useTheme().colors;
  const testID = `CourseProgression.LevelHeader.${title}`;
  return (
    <View
      style={{
        flexDirection: 'row',
        borderBottomWidth: 1,
        borderBottomColor: background[100],
        backgroundColor: background[20],
      }}
    >
      <PressableBase
        testID="CourseProgression.LevelHeader.Button"
        accessibilityRole="button"
        isFullWidth={false}
        onPress={onPress}
        style={{
          flex: 1,
          justifyContent: 'center',
          paddingLeft: spacing.md,
          paddingVertical: spacing.base,
          borderRadius: 0,
        }}
      >
        <VUText variant="label.sm" color={common[700]} testID={`${testID}.Title`}>
          {title}
        </VUText>
        {showDescription ? (
          <View
            style={{
              flexDirection: 'row',
              alignItems: 'center',
              gap: spacing.sm,
              marginTop: spacing.xs,
            }}
          >
            {showCrownIcon ? <CrownIcon size="small" isActive /> : null}
            <VUText variant="caption.default" color={common[550]} testID={`${testID}.Description`}>
              {text}
            </VUText>
          </View>
        ) : null}
      </PressableBase>
      <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>{children}</View>
      {showTrailing ? (
        // The same as the title, so that a screen reader tells of one button.
        <PressableBase
          accessible={false}
          aria-hidden
          tabIndex={-1}
          isFullWidth={false}
          onPress={onPress}
          style={{justifyContent: 'center', paddingHorizontal: spacing.md, borderRadius: 0}}
        >
          <ImageBase
            source={trailingIcon}
            alt="trailing icon"
            style={{width: icon.sm, height: icon.sm}}
          />
        </PressableBase>
      ) : null}
    </View>
  );
}
