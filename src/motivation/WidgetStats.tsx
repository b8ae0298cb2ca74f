import {View} from 'react-native';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {useAppDispatch} from '@/store/hooks';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type WidgetStatsProps<Id extends string> = {
  id: Id;
  image?: number;
  stat?: string;
  /** What the first line is about. */
  statLabel?: string;
  /** What analytics calls that which a tap opens. */
  screen_view?: string;
  testID?: string;
  onClick?: (id: Id) => void;
  /** The tile only tells. */
  isDisabled?: boolean;
};

/** A tile with one fact; several share a row. */
export function WidgetStats<Id extends string>({
  id,
  image,
  stat,
  statLabel,
  screen_view = '',
  testID,
  onClick,
  isDisabled = false,
}: WidgetStatsProps<Id>) {
  const dispatch = useAppDispatch();
  const {background, common, neutralsLight} = useTheme().colors;
  return (
    <PressableBase
      testID={testID}
      disabled={isDisabled}
      accessibilityRole={isDisabled ? undefined : 'button'}
      accessibilityLabel={`${stat} ${statLabel}`}
      onPress={() => {
        onClick?.(id);
        dispatch(logScreenViewEvent(screen_view));
      }}
      style={[
        {
          flex: 1,
          flexDirection: 'row',
          alignItems: 'center',
          gap: spacing.sm,
          paddingHorizontal: spacing.base,
          borderRadius: radius.md,
        },
        isDisabled
          ? {paddingVertical: spacing.md, backgroundColor: background[20], opacity: 1}
          : {paddingVertical: spacing.base, borderWidth: 1, borderColor: neutralsLight[200]},
      ]}
    >
      {image ? (
        <ImageBase
          source={image}
          alt={id}
          resizeMode="contain"
          style={{width: icon.md, height: icon.md}}
        />
      ) : null}
      {stat && statLabel ? (
        <View style={{flex: 1}}>
          <VUText variant="label.md" color={common[700]}>
            {stat}
          </VUText>
          <VUText variant="body.sm.default" color={common[550]}>
            {statLabel}
          </VUText>
        </View>
      ) : null}
    </PressableBase>
  );
}
