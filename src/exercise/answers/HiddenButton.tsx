import {ButtonLarge} from '@/ui/buttons/ButtonLarge';

type HiddenButtonProps = {
  children?: string;
  onPress?: () => void;
  color?: string;
  testID?: string;
};

/** A link as large as a button. */
export function HiddenButton({color, testID = 'HiddenButton', ...rest}: HiddenButtonProps) {
  return (
    <ButtonLarge
      labelVariant="label.lg"
      {...rest}
      testID={testID}
      textStyle={{color}}
      style={{backgroundColor: 'transparent'}}
    />
  );
}
