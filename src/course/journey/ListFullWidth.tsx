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
}: {
  title: string;
  state?: string;
  showDescription?: boolean;
  showCrownIcon?: boolean;
  showTrailing?: boolean;
  text?: string;
  trailingIcon?: ImageSourcePropType;
  onPress?: () => void;
}) {
  const {background, common} = useTheme().colors;
  const testID = `CourseProgression.LevelHeader.${title}`;
  return (
    <PressableBase
      testID="CourseProgression.LevelHeader.Button"
      accessibilityRole="button"
      onPress={onPress}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        paddingHorizontal: spacing.md,
        paddingVertical: spacing.base,
        borderRadius: 0,
        borderBottomWidth: 1,
        borderBottomColor: background[100],
        backgroundColor: background[20],
      }}
    >
      <View style={{flexShrink: 1}}>
        <VUText variant="label.sm" color={common[700]} isInRow testID={`${testID}.Title`}>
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
      </View>
      {showTrailing ? (
        <ImageBase
          source={trailingIcon}
          alt="trailing icon"
          style={{width: icon.sm, height: icon.sm}}
        />
      ) : null}
    </PressableBase>
  );
}
