import type {ReactNode} from 'react';
import {
  type DimensionValue,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isIOS} from '@/platform/platformConstant';
import {useText} from '../texts/useLabels';
import {useTheme} from '../theme/theme';
import {radius, spacing} from '../theme/tokens';
import {SHEET_ANIMATION_MS, SheetSurface} from './SheetSurface';
import {useModalPresentation} from './useModalPresentation';
import {useSheetInteractionGate} from './useSheetInteractionGate';

type VUBottomSheetProps = {
  isOpen: boolean;
  /** Runs after every dismissal, also after one that the owner started itself. */
  onClose?: () => void;
  children?: ReactNode;
  testID?: string;
  disableOverlay?: boolean;
  /** "transparent" leaves a faint veil; only `disableOverlay` takes the backdrop away. */
  backdropColor?: string;
  hideDragIndicator?: boolean;
  dragIndicatorColor?: string;
  handleContainerColor?: string;
  contentBackgroundColor?: string;
  contentStyle?: StyleProp<ViewStyle>;
  borderTopRadius?: number;
  borderTopWidth?: number;
  borderTopColor?: string;
  enablePanDownToClose?: boolean;
  /** Neither a swipe, nor a tap beside the sheet, nor the back button closes it. */
  preventDismiss?: boolean;
  /** A fixed height such as ["85%"]; without one the sheet is as high as its content. */
  snapPoints?: DimensionValue[];
  containerStyle?: StyleProp<ViewStyle>;
  scrollable?: boolean;
  headerComponent?: ReactNode;
  footerComponent?: ReactNode;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  showsVerticalScrollIndicator?: boolean;
  topInset?: number;
};

export function VUBottomSheet({
  isOpen,
  onClose,
  children,
  testID,
  disableOverlay = false,
  backdropColor,
  hideDragIndicator = false,
  dragIndicatorColor,
  handleContainerColor,
  contentBackgroundColor,
  contentStyle,
  borderTopRadius = radius.md,
  borderTopWidth,
  borderTopColor,
  enablePanDownToClose = true,
  preventDismiss = false,
  snapPoints,
  containerStyle,
  scrollable = false,
  headerComponent,
  footerComponent,
  onScroll,
  showsVerticalScrollIndicator = true,
  topInset,
}: VUBottomSheetProps) {
  const {background, common} = useTheme().colors;
  const insets = useSafeAreaInsets();
  const text = useText();
  const {modalKey, modalRef, onDismiss} = useModalPresentation(isOpen, onClose, !preventDismiss);
  const {pointerEvents, onSheetChange} = useSheetInteractionGate(isOpen, SHEET_ANIMATION_MS);

  const close = () => {
    if (!preventDismiss) modalRef.current?.dismiss();
  };

  const isVeil = backdropColor === 'transparent';
  const top = {borderTopLeftRadius: borderTopRadius, borderTopRightRadius: borderTopRadius};
  // Where there is a footer, the system's room is below that.
  const bottom = footerComponent ? 0 : insets.bottom;
  const bottomSpace = {paddingBottom: isIOS ? spacing.xl : bottom + spacing.sm};
  return (
    <SheetSurface
      key={modalKey}
      ref={modalRef}
      backdrop={
        disableOverlay
          ? undefined
          : {
              color: !backdropColor || isVeil ? common[700] : backdropColor,
              opacity: isVeil ? 0.1 : 0.5,
            }
      }
      onBackdropPress={close}
      canPanDown={enablePanDownToClose && !preventDismiss}
      isPannedByHandle={scrollable}
      height={snapPoints?.[0]}
      topInset={topInset}
      containerStyle={containerStyle}
      style={[
        {backgroundColor: contentBackgroundColor ?? common[50]},
        top,
        !!borderTopWidth && {borderTopWidth},
        !!borderTopColor && {borderTopColor},
      ]}
      handle={
        hideDragIndicator ? null : (
          <View
            accessible
            // VoiceOver can neither drag the sheet nor tap beside it.
            {...(isIOS && {
              accessible: !preventDismiss,
              accessibilityRole: 'button',
              accessibilityLabel: text('btn_close'),
              onAccessibilityTap: close,
            })}
            testID={testID && `${testID}.DragIndicator`}
            style={[
              {alignItems: 'center', paddingTop: spacing.sm, paddingBottom: spacing.xs},
              !!handleContainerColor && {backgroundColor: handleContainerColor, ...top},
            ]}
          >
            <View
              style={{
                width: 32,
                height: 4,
                borderRadius: radius.xs,
                backgroundColor: dragIndicatorColor ?? background[100],
              }}
            />
          </View>
        )
      }
      onChange={onSheetChange}
      onDismiss={onDismiss}
    >
      {scrollable ? (
        <View testID={testID} style={{flexShrink: 1, flexGrow: snapPoints ? 1 : 0, pointerEvents}}>
          {headerComponent}
          <ScrollView
            onScroll={onScroll}
            scrollEventThrottle={16}
            showsVerticalScrollIndicator={showsVerticalScrollIndicator}
            style={{flexShrink: 1, flexGrow: snapPoints ? 1 : 0}}
            contentContainerStyle={[contentStyle, bottomSpace]}
          >
            {children}
          </ScrollView>
          {footerComponent}
        </View>
      ) : (
        <View testID={testID} style={[{flexShrink: 1}, contentStyle, bottomSpace, {pointerEvents}]}>
          {children}
        </View>
      )}
    </SheetSurface>
  );
}
