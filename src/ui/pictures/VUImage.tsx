import {Image as CachedImage} from 'expo-image';
import type {
  ImageProps,
  ImageResizeMode,
  ImageSourcePropType,
  ImageStyle,
  StyleProp,
} from 'react-native';
import {Picture} from './Picture';

type VUImageProps = {
  /** A web address, a packaged picture or an image source; nothing draws nothing. */
  image?: string | ImageSourcePropType | null;
  /** Keep a remote picture for good once it has loaded. */
  isFastLoad?: boolean;
  resizeMode?: ImageResizeMode;
  resizeMethod?: ImageProps['resizeMethod'];
  style?: StyleProp<ImageStyle>;
  alt?: string;
  testID?: string;
  onLoadEnd?: () => void;
  /** Not for pictures that are kept for good. */
  onError?: () => void;
};

const CONTENT_FIT = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'scale-down',
  none: 'none',
  repeat: 'none',
} as const;

export function VUImage({image, isFastLoad, resizeMode, style, alt, ...rest}: VUImageProps) {
  if (image === null || image === undefined) return null;
  if (isFastLoad && typeof image === 'string') {
    const {onLoadEnd, testID} = rest;
    return (
      <CachedImage
        source={{uri: image}}
        cachePolicy="disk"
        priority="high"
        contentFit={CONTENT_FIT[resizeMode ?? 'cover']}
        style={style}
        alt={alt}
        accessibilityLabel={alt}
        testID={testID}
        onLoad={onLoadEnd}
        onError={onLoadEnd}
      />
    );
  }
  const source = typeof image === 'string' ? {uri: image || undefined, scale: 1} : image;
  return (
    <Picture
      source={source}
      resizeMode={resizeMode}
      style={style}
      alt={alt}
      accessibilityLabel={alt}
      {...rest}
    />
  );
}
