import {type ReactNode, type RefObject, useEffect, useRef, useState} from 'react';
import {View} from 'react-native';
import {BugTracker} from '@/backend/errors/bugTracker';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type SharePictureProps = {
  /** The page stays for as long as it slides away. */
  isOpen: boolean;
  /** The size of the picture, which is shown as large as there is room, up to half. */
  width: number;
  height: number;
  title: string;
  description: string;
  buttonTestID: string;
  /** Draws the picture and gives its path, or nothing when that failed. */
  picture: RefObject<{capture: () => Promise<string | undefined>} | null>;
  /** Takes a while, during which another press does nothing. */
  onShare: (path: string) => Promise<void>;
  children: ReactNode;
};

/** A picture to share, and below it what for. */
export function SharePicture({
  isOpen,
  width,
  height,
  title,
  description,
  buttonTestID,
  picture,
  onShare,
  children,
}: SharePictureProps) {
  const text = useText();
  const {common, neutralsDark, neutralsLight} = useTheme().colors;
  const [scale, setScale] = useState(0);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = !isOpen;
    return () => {
      isGone.current = true;
    };
  }, [isOpen]);

  const drawAndShare = async () => {
    const path = await picture.current?.capture();
    // The learner may have left while the picture was drawn.
    if (path && !isGone.current) await onShare(path);
  };
  const isSharing = useRef(false);
  const share = async () => {
    if (isSharing.current) return;
    isSharing.current = true;
    await drawAndShare().catch(BugTracker.notify);
    isSharing.current = false;
  };
  return (
    <View style={{flex: 1, padding: spacing.md, gap: spacing.md}}>
      <View
        onLayout={({nativeEvent: {layout}}) =>
          setScale(Math.min(layout.width / width, layout.height / height))
        }
        style={{flex: 1, maxHeight: height / 2, alignItems: 'center'}}
      >
        <View
          style={{
            width: width * scale,
            height: height * scale,
            overflow: 'hidden',
            borderRadius: radius.md,
          }}
        >
          <View style={{transform: [{scale}], transformOrigin: 'top left'}}>{children}</View>
          <View
            style={{
              position: 'absolute',
              inset: 0,
              borderWidth: 2,
              borderColor: neutralsLight[200],
              borderRadius: radius.md,
            }}
          />
        </View>
      </View>
      <View style={{gap: spacing.xs}}>
        <VUText
          variant="title.lg"
          color={common[700]}
          accessibilityRole="header"
          style={{textAlign: 'center'}}
        >
          {title}
        </VUText>
        <VUText variant="body.md.default" color={common[700]} style={{textAlign: 'center'}}>
          {description}
        </VUText>
      </View>
      <ButtonLarge
        labelVariant="label.lg"
        variant="tertiary"
        testID={buttonTestID}
        onPress={() => void share()}
        startIcon={
          <ImageBase
            source={ImageAssets.ICON_ARROW_SHARE_OUTLINE_24}
            alt="share icon"
            style={{width: icon.md, height: icon.md}}
          />
        }
        style={{marginTop: 'auto'}}
        textStyle={{color: neutralsDark[400]}}
      >
        {text('btn_share')}
      </ButtonLarge>
    </View>
  );
}
