import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {ButtonLarge} from '../buttons/ButtonLarge';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import {VUBottomSheet} from './VUBottomSheet';

type BottomSheetLargeProps = {
  children?: ReactNode;
  testID?: string;
  isOpen: boolean;
  onClose?: () => void;
  primaryButtonText?: string;
  onClickPrimary?: () => void;
  isPrimaryButtonDisabled?: boolean;
  primaryButtonTestID?: string;
  secondaryButtonText?: string;
  onClickSecondary?: () => void;
  secondaryButtonTestID?: string;
  sheetColor?: string;
  backdropColor?: string;
  preventDismiss?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
};

/** Content of the caller's with up to two buttons. It never closes by itself on a button. */
export function BottomSheetLarge({
  children,
  testID,
  isOpen,
  onClose,
  primaryButtonText,
  onClickPrimary,
  isPrimaryButtonDisabled = false,
  primaryButtonTestID,
  secondaryButtonText,
  onClickSecondary,
  secondaryButtonTestID,
  sheetColor,
  backdropColor,
  preventDismiss,
  contentStyle,
}: BottomSheetLargeProps) {
  const {common} = useTheme().colors;
  return (
    <VUBottomSheet
      isOpen={isOpen}
      onClose={onClose}
      testID={testID}
      contentBackgroundColor={sheetColor}
      backdropColor={backdropColor}
      preventDismiss={preventDismiss}
      contentStyle={[{paddingHorizontal: spacing.md}, contentStyle]}
    >
      {children}
      {primaryButtonText ? (
        <ButtonLarge
          labelVariant="label.lg"
          testID={primaryButtonTestID ?? (testID && `${testID}DoneBtn`)}
          disabled={isPrimaryButtonDisabled}
          disabledLook="pale"
          onPress={onClickPrimary}
        >
          {primaryButtonText}
        </ButtonLarge>
      ) : null}
      {secondaryButtonText ? (
        <ButtonLarge
          labelVariant="label.lg"
          variant="secondary"
          testID={secondaryButtonTestID}
          onPress={onClickSecondary}
          style={{backgroundColor: 'transparent', marginTop: spacing.sm}}
          textStyle={{color: common[550]}}
        >
          {secondaryButtonText}
        </ButtonLarge>
      ) : null}
    </VUBottomSheet>
  );
}
