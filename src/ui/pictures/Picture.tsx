import {Image, type ImageProps} from 'react-native';

/** The platform's picture element. Without a text, screen readers pass it over. */
export function Picture({alt, ...rest}: ImageProps) {
  return <Image {...rest} alt={alt || undefined} />;
}
