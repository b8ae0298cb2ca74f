import {Image, type ImageProps} from 'react-native';

/** The platform's picture element. */
export function Picture(props: ImageProps) {
  return <Image {...props} />;
}
