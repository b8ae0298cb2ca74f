import {ButtonBase} from '@/ui/buttons/ButtonBase';
import {VUText} from '@/ui/typography/VUText';

type HiddenButtonProps = {
  children?: string;
  onPress?: () => void;
  color?: string;
  testID?: string;
};

/** A link as large as a button. */
export function HiddenButton({
  children,
  onPress,
  color,
  testID = 'HiddenButton',
}: HiddenButtonProps) {
  return (
    <ButtonBase
      testID={testID}
      onPress={onPress}
      style={{width: '100%', backgroundColor: 'transparent'}}
    >
      <VUText variant="label.lg" color={color}>
        {children}
      </VUText>
    </ButtonBase>
  );
}
