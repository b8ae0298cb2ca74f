import type {ReactNode} from 'react';
import {ButtonLarge} from '../buttons/ButtonLarge';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';
import {VUBottomSheet} from './VUBottomSheet';

type BottomSheetLargeProps = {
  children?: ReactNode;
  testID?: string;
  isOpen: boolean;
  onClose?: () => void;
  primaryButtonText?: string;
  onClickPrimary?: () => void;
  isPrimaryButtonDisabled?: boolean;
  secondaryButtonText?: string;
  onClickSecondary?: () => void;
  secondaryButtonTestID?: string;
  sheetColor?: string;
  backdropColor?: string;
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
  secondaryButtonText,
  onClickSecondary,
  secondaryButtonTestID,
  sheetColor,
  backdropColor,
}: BottomSheetLargeProps) {
  const {background, common} = useTheme().colors;
  return (
    <VUBottomSheet
      isOpen={isOpen}
      onClose={onClose}
      testID={testID}
      contentBackgroundColor={sheetColor}
      backdropColor={backdropColor}
      contentStyle={{paddingHorizontal: spacing.md}}
    >
      {children}
      {primaryButtonText ? (
        <ButtonLarge
          variant="primary"
          testID={testID && `${testID}DoneBtn`}
          disabled={isPrimaryButtonDisabled}
          onPress={onClickPrimary}
          style={isPrimaryButtonDisabled && {opacity: 1, backgroundColor: background[100]}}
        >
          <VUText variant="label.lg" color={isPrimaryButtonDisabled ? background[300] : common[50]}>
            {primaryButtonText}
          </VUText>
        </ButtonLarge>
      ) : null}
      {secondaryButtonText ? (
        <ButtonLarge
          variant="secondary"
          testID={secondaryButtonTestID}
          onPress={onClickSecondary}
          style={{backgroundColor: 'transparent', marginTop: spacing.sm}}
        >
          <VUText variant="label.lg" color={common[550]}>
            {secondaryButtonText}
          </VUText>
        </ButtonLarge>
      ) : null}
    </VUBottomSheet>
  );
}
