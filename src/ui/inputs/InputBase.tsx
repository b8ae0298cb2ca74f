import {TextInput, type TextInputProps} from 'react-native';

/** The platform's text input, without a look of its own. */
export function InputBase(props: TextInputProps & {ref?: React.Ref<TextInput>}) {
  return <TextInput {...props} />;
}
