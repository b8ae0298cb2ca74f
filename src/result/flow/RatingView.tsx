import {useEffect, useState} from 'react';
import {type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {ScreenNames} from '@/config/analytics/vocabulary';
import {useWindowSize} from '@/platform/device/windowSize';
import {isIOS} from '@/platform/platformConstant';
import {useAppDispatch} from '@/store/hooks';
import {GhostButton} from '@/ui/buttons/GhostButton';
import {MainButton} from '@/ui/buttons/MainButton';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {Glyph} from '@/ui/pictures/Glyph';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {TitleCentered} from '@/ui/typography/TitleCentered';

type RatingViewProps = {
  source: string;
  title: string;
  subTitle: string;
  image: ImageSourcePropType;
  primaryButtonText: string;
  secondaryButtonText: string;
  onPrimaryButtonPress: () => void;
  onSecondaryButtonPress: () => void;
  onPressClose: () => void;
  testID?: string;
};

/** Asks for a rating, over the whole screen. */
export function RatingView({
  source,
  title,
  subTitle,
  image,
  primaryButtonText,
  secondaryButtonText,
  onPrimaryButtonPress,
  onSecondaryButtonPress,
  onPressClose,
  testID,
}: RatingViewProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {common, neutralsDark} = useTheme().colors;
  const {top, bottom} = useSafeAreaInsets();
  const {width, height} = useWindowSize();
  const [textsEnd, setTextsEnd] = useState(0);
  const [buttonsStart, setButtonsStart] = useState(0);
  useEffect(() => {
    dispatch(logScreenViewEvent(ScreenNames.RATE_US));
  }, [dispatch]);
  useHardwareBackHandler(onPressClose);

  // The picture stands in the middle of the screen, or where texts and buttons leave it room.
  const room = Math.max(0, buttonsStart - textsEnd - 2 * spacing.sm);
  const pictureSize = Math.min(0.75 * width, room);
  const pictureTop = Math.max((height - pictureSize) / 2, textsEnd + spacing.sm);
  return (
    <View
      testID={testID}
      accessibilityViewIsModal
      style={[StyleSheet.absoluteFill, {alignItems: 'center', backgroundColor: common[50]}]}
    >
      <ImageBase
        source={image}
        alt={
          source === ScreenNames.RATE_US
            ? 'Rate your experience with Vantu'
            : 'Rate Vantu in settings'
        }
        resizeMode="contain"
        style={{position: 'absolute', top: pictureTop, width: pictureSize, height: pictureSize}}
      />
      <View
        onLayout={({nativeEvent: {layout}}) => setTextsEnd(layout.y + layout.height)}
        style={{position: 'absolute', top: 4 * spacing.xl, left: spacing.md, right: spacing.md}}
      >
        <TitleCentered title={title} titleVariant="title.lg" description={subTitle} />
      </View>
      <PressableBase
        testID="RatingView.Close"
        accessibilityRole="button"
        accessibilityLabel={text('btn_close')}
        isFullWidth={false}
        onPress={onPressClose}
        style={{
          position: 'absolute',
          top: top + spacing.lg,
          left: spacing.md,
          paddingHorizontal: spacing.sm,
        }}
      >
        <Glyph name="close" size={25} color={neutralsDark[500]} />
      </PressableBase>
      <View
        onLayout={({nativeEvent: {layout}}) => setButtonsStart(layout.y)}
        style={{
          position: 'absolute',
          bottom: isIOS ? spacing.xxl : bottom + spacing.sm,
          left: spacing.md,
          right: spacing.md,
          gap: spacing.md,
        }}
      >
        <MainButton
          labelVariant="label.lg"
          wide
          testID="RatingView.PrimaryButton"
          onPress={onPrimaryButtonPress}
        >
          {primaryButtonText}
        </MainButton>
        <GhostButton
          labelVariant="label.lg"
          wide
          variant="quitModalButton"
          textStyle={{color: neutralsDark[200]}}
          testID="RatingView.SecondaryButton"
          onPress={onSecondaryButtonPress}
        >
          {secondaryButtonText}
        </GhostButton>
      </View>
    </View>
  );
}
