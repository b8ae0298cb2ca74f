import type {ImageProps} from 'react-native';
import {Picture} from './Picture';

/** A packaged picture. `alt` is what a screen reader says in its place. */
export function ImageBase({alt, ...rest}: ImageProps) {
  return <Picture alt={alt} accessibilityLabel={alt} {...rest} />;
}
