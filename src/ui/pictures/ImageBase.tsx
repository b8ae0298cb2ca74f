import {Image, type ImageProps} from 'react-native';

/** A packaged picture. `alt` is what a screen reader says in its place. */
export function ImageBase({alt, ...rest}: ImageProps) {
  return <Image alt={alt} accessibilityLabel={alt} {...rest} />;
}
