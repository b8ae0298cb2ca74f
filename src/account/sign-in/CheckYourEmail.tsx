import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

export function CheckYourEmail({
  isVisible,
  onClose,
  title,
  message,
  buttonText,
  titleColor,
  buttonTextColor,
}: {
  isVisible: boolean;
  onClose: () => void;
  title: string;
  message: string;
  buttonText: string;
  titleColor: string;
  buttonTextColor: string;
}) {
  return (
    <VUBottomSheet
      isOpen={isVisible}
      onClose={onClose}
      testID="CheckYourEmail"
      contentStyle={{padding: spacing.md, gap: spacing.md}}
    >
      <VUText variant="title.sm" color={titleColor} accessibilityRole="header">
        {title}
      </VUText>
      <VUText variant="body.md.default" color={titleColor}>
        {message}
      </VUText>
      <ButtonLarge variant="main" testID="CheckYourEmail.Close" onPress={onClose}>
        <VUText variant="label.lg" color={buttonTextColor}>
          {buttonText}
        </VUText>
      </ButtonLarge>
    </VUBottomSheet>
  );
}
