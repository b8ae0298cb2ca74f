import type {ReactNode} from 'react';
import {type ModalProps, Pressable, StyleSheet, View} from 'react-native';
import {ignoreSecondTap} from '../buttons/doubleTap';
import {useTheme} from '../theme/theme';
import {Window} from './Window';

type ModalBaseProps = Omit<ModalProps, 'visible' | 'animationType' | 'onRequestClose'> & {
  isOpen: boolean;
  /** Without it neither the back button nor a tap beside the content closes the modal. */
  onClose?: () => void;
  backdropVisible?: boolean;
  closeOnOverlayClick?: boolean;
  backgroundColor?: string;
  top?: number;
  animationPreset?: 'none' | 'fade' | 'slide';
  children?: ReactNode;
};

/** A transparent window over the whole screen. */
export function ModalBase({
  isOpen,
  onClose,
  backdropVisible = false,
  closeOnOverlayClick = true,
  backgroundColor,
  top,
  animationPreset = 'none',
  children,
  ...rest
}: ModalBaseProps) {
  const {alpha} = useTheme().colors;
  return (
    <Window
      transparent
      {...rest}
      visible={isOpen}
      animationType={animationPreset}
      onRequestClose={() => onClose?.()}
    >
      {backdropVisible ? (
        <View style={[styles.fill, {backgroundColor: alpha[50]}]}>
          {/* Takes the first focus in a browser, or "Enter" would press the backdrop. */}
          <View tabIndex={-1} />
          <Pressable
            accessible={false}
            tabIndex={-1}
            disabled={!closeOnOverlayClick}
            onPress={ignoreSecondTap(() => onClose?.())}
            style={StyleSheet.absoluteFill}
          />
          <View style={[styles.content, {marginTop: top, backgroundColor}]}>{children}</View>
        </View>
      ) : (
        children
      )}
    </Window>
  );
}

// The browser lets taps through to the backdrop only with a style of a sheet.
const styles = StyleSheet.create({
  fill: {flex: 1},
  content: {flex: 1, pointerEvents: 'box-none'},
});
