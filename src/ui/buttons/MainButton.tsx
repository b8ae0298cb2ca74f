import type {ReactNode} from 'react';
import type {StyleProp, TextStyle, ViewStyle} from 'react-native';
import type {ButtonVariant} from '../theme/buttonTokens';
import {ButtonBase} from './ButtonBase';

type MainButtonProps = {
  children?: ReactNode;
  onPress?: () => void;
  wide?: boolean;
  fontSize?: number;
  fontWeight?: TextStyle['fontWeight'];
  variant?: ButtonVariant;
  isDisabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  testID?: string;
};

export function MainButton({
  wide = false,
  fontSize,
  fontWeight,
  isDisabled = false,
  textStyle,
  style,
  backgroundColor,
  ...rest
}: MainButtonProps) {
  return (
    <ButtonBase
      {...rest}
      disabled={isDisabled}
      style={[wide && {width: '100%'}, !!backgroundColor && {backgroundColor}, style]}
      textStyle={[!!fontSize && {fontSize}, !!fontWeight && {fontWeight}, textStyle]}
    />
  );
}
