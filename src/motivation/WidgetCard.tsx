import type {ReactNode} from 'react';
import {View, type ViewStyle} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

type WidgetCardProps = {
  /** Beside the content; without one the content is as wide as the card. */
  picture?: ReactNode;
  /** Without it the card doesn't answer to a tap. */
  onPress?: () => void;
  testID?: string;
  children: ReactNode;
};

/** The frame of the cards on the streak's page. */
export function WidgetCard({picture, onPress, testID, children}: WidgetCardProps) {
  const {neutralsLight} = useTheme().colors;
  const style: ViewStyle = {
    width: '100%',
    flexDirection: 'row',
    gap: spacing.base,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderColor: neutralsLight[200],
    borderRadius: radius.md,
  };
  const content = (
    <>
      {picture}
      <View style={{flex: 1, gap: spacing.sm}}>{children}</View>
    </>
  );
  // Not a disabled button: the buttons inside would count as disabled, too.
  if (!onPress) {
    return (
      <View testID={testID} style={style}>
        {content}
      </View>
    );
  }
  return (
    <PressableBase testID={testID} accessibilityRole="button" onPress={onPress} style={style}>
      {content}
    </PressableBase>
  );
}

export function CardPicture({image, alt}: {image: number; alt: string}) {
  return <ImageBase source={image} alt={alt} style={{width: icon.xxl, height: icon.xxl}} />;
}

/** A card's title; the sign at its end says that a tap tells more. */
export function CardTitle({children}: {children: ReactNode}) {
  return (
    <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
      <View style={{flex: 1}}>{children}</View>
      <ImageBase
        source={ImageAssets.ICON_INFO_24_LIGHT}
        alt="Information icon"
        style={{width: icon.md, height: icon.md}}
      />
    </View>
  );
}
