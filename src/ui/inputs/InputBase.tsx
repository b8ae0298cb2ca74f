import {TextInput, type TextInputProps} from 'react-native';

/** The platform's text input, without a look of its own; browsers would draw a frame on focus. */
export function InputBase({style, ...rest}: TextInputProps & {ref?: React.Ref<TextInput>}) {
  return <TextInput {...rest} style={[{outlineStyle: 'solid', outlineWidth: 0}, style]} />;
}
