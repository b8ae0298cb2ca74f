import {useEffect} from 'react';
import {type ImageSourcePropType, ScrollView, StyleSheet, View} from 'react-native';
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
  const pictureSize = 0.75 * useWindowSize().width;
  useEffect(() => {
    dispatch(logScreenViewEvent(ScreenNames.RATE_US));
  }, [dispatch]);
  useHardwareBackHandler(onPressClose);

  return (
    <View
      testID={testID}
      accessibilityViewIsModal
      style={[
        StyleSheet.absoluteFill,
        {
          backgroundColor: common[50],
          paddingTop: top + spacing.lg,
          paddingBottom: isIOS ? spacing.xxl : bottom + spacing.sm,
          paddingHorizontal: spacing.md,
        },
      ]}
    >
      <PressableBase
        testID="RatingView.Close"
        accessibilityRole="button"
        accessibilityLabel={text('btn_close')}
        isFullWidth={false}
        onPress={onPressClose}
        style={{alignSelf: 'flex-start', paddingHorizontal: spacing.sm}}
      >
        <Glyph name="close" size={25} color={neutralsDark[500]} />
      </PressableBase>
      <ScrollView
        style={{flex: 1}}
        contentContainerStyle={{
          flexGrow: 1,
          alignItems: 'center',
          justifyContent: 'center',
          gap: spacing.lg,
          paddingVertical: spacing.md,
        }}
      >
        <TitleCentered title={title} titleVariant="title.lg" description={subTitle} />
        <ImageBase
          source={image}
          alt={
            source === ScreenNames.RATE_US
              ? 'Rate your experience with Vantu'
              : 'Rate Vantu in settings'
          }
          resizeMode="contain"
          style={{width: pictureSize, height: pictureSize}}
        />
      </ScrollView>
      <View style={{gap: spacing.md}}>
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
