import {useEffect, useRef} from 'react';
import {ScrollView, View} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {ImageAssets} from '@/images/imageAssets';
import {getWindowSize} from '@/platform/device/windowSize';
import {useAppDispatch} from '@/store/hooks';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {Glyph} from '@/ui/pictures/Glyph';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import type {LabelKey} from '@/ui/texts/labels';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {HighlightText} from './HighlightText';
import {OrluneStepItemList} from './OrluneStepItemList';

const SLIDE_MS = 500;
const CLOSE_MS = 100;

type OrluneModalProps = {
  gameType: string;
  onPressRedeem: () => void;
  onPressClose: () => void;
};

/** Offers a free lesson with a tutor. */
export function OrluneModal({gameType, onPressRedeem, onPressClose}: OrluneModalProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {title, subtitle} = useOrluneTitle(gameType);
  const {common, neutralsLight, secondary} = useTheme().colors;
  const {top, bottom} = useSafeAreaInsets();
  const offset = useSharedValue(getWindowSize().height);
  const panel = useAnimatedStyle(() => ({transform: [{translateY: offset.get()}]}));

  const isClosed = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const close = () => {
    if (isClosed.current) return;
    isClosed.current = true;
    onPressClose();
  };
  const slideAway = () => {
    offset.set(withTiming(getWindowSize().height, {duration: SLIDE_MS}));
    clearTimeout(timer.current);
    timer.current = setTimeout(close, CLOSE_MS);
  };
  useHardwareBackHandler(close);
  useEffect(() => {
    dispatch(logScreenViewEvent('orlune_modal'));
    offset.set(withTiming(0, {duration: SLIDE_MS}));
    return () => clearTimeout(timer.current);
  }, [dispatch, offset]);

  return (
    <View style={{flex: 1, backgroundColor: common[50]}}>
      <Animated.View testID="OrluneModal" accessibilityViewIsModal style={[{flex: 1}, panel]}>
        <ScrollView
          style={{flex: 1}}
          contentContainerStyle={{alignItems: 'center', gap: spacing.md, paddingBottom: spacing.lg}}
        >
          <ImageBase
            source={ImageAssets.ORLUNE_MODAL_BANNER}
            alt="Orlune Banner"
            resizeMode="cover"
            style={{width: '100%', height: 226 + top}}
          />
          <View style={{width: '100%', gap: spacing.md, paddingHorizontal: spacing.md}}>
            <VUText
              accessibilityRole="header"
              variant="title.lg"
              color={common[700]}
              style={{textAlign: 'center'}}
            >
              {title}
            </VUText>
            <HighlightText
              variant="body.md.default"
              color={common[700]}
              content={subtitle}
              highlight="Orlune"
              baseTextStyle={{textAlign: 'center'}}
              highlightTextStyle={{color: secondary[500], fontSize: 18, fontWeight: '700'}}
            />
            <OrluneStepItemList />
          </View>
        </ScrollView>
        <View
          style={{
            paddingHorizontal: spacing.md,
            paddingTop: spacing.sm,
            paddingBottom: Math.max(20, bottom),
          }}
        >
          <ButtonLarge testID="OrluneModal.RedeemButton" variant="primary" onPress={onPressRedeem}>
            {text('btn_redeem_now')}
          </ButtonLarge>
        </View>
        <PressableBase
          testID="OrluneModal.CloseButton"
          accessibilityRole="button"
          accessibilityLabel={text('btn_close')}
          isFullWidth={false}
          onPress={slideAway}
          style={{
            position: 'absolute',
            top: top + spacing.md,
            left: spacing.md,
            paddingHorizontal: spacing.sm,
            borderRadius: radius.round,
            backgroundColor: neutralsLight[50],
          }}
        >
          <Glyph name="close" color={common[700]} />
        </PressableBase>
      </Animated.View>
    </View>
  );
}

/** Fits the kind of lesson that was finished. */
function useOrluneTitle(gameType: string) {
  const labels = useLabels();
  const textOf = (part: 'title' | 'subtitle') =>
    labels[`orlune_modal_${part}_${gameType}` as LabelKey] ??
    labels[`orlune_modal_${part}_lesson`] ??
    '';
  return {title: textOf('title'), subtitle: textOf('subtitle')};
}
