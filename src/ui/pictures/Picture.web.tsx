import {getAssetByID} from '@react-native/assets-registry/registry';
import {useState} from 'react';
import {
  Image,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  StyleSheet,
  View,
} from 'react-native';
import {unstable_createElement as createElement} from 'react-native-web';

type Source = {uri?: string; width?: number; height?: number};

const OBJECT_FIT = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
  none: 'none',
} as const;

function resolve(source: ImageSourcePropType | undefined): Source {
  if (typeof source !== 'number') return (Array.isArray(source) ? source[0] : source) ?? {};
  const asset = getAssetByID(source);
  if (!asset) return {};
  const {httpServerLocation, name, scales, type, width, height} = asset;
  const scale = scales[0] ?? 1;
  const suffix = scale === 1 ? '' : `@${scale}x`;
  return {uri: `${httpServerLocation}/${name}${suffix}.${type}`, width, height};
}

/**
 * One image element. The library's own picture is three elements that measure themselves and render
 * again when they have loaded, which long lists notice; it still draws what a plain image cannot.
 */
export function Picture(props: ImageProps) {
  const {source, style, resizeMode, alt, accessibilityLabel, testID} = props;
  const {uri, width, height} = resolve(source);
  const [failed, setFailed] = useState<string>();
  const flat: ImageStyle = StyleSheet.flatten(style) ?? {};
  const fit = resizeMode ?? flat.resizeMode ?? 'cover';
  const isPlain =
    fit !== 'repeat' && !props.tintColor && !flat.tintColor && !props.blurRadius && !props.onLayout;
  if (!isPlain) return <Image {...props} />;

  const look = [styles.picture, {width, height, objectFit: OBJECT_FIT[fit]}, style];
  if (!uri || failed === uri) return <View testID={testID} style={look as object} />;
  return createElement('img', {
    src: uri,
    alt: alt ?? accessibilityLabel ?? '',
    decoding: 'async',
    // The screen is drawn first; dozens of requests would hold it up.
    loading: 'lazy',
    draggable: false,
    testID,
    style: look,
    onLoad: () => {
      props.onLoad?.({
        nativeEvent: {source: {uri, width: width ?? 0, height: height ?? 0}},
      } as never);
      props.onLoadEnd?.();
    },
    onError: () => {
      setFailed(uri);
      props.onError?.({nativeEvent: {error: uri}} as never);
      props.onLoadEnd?.();
    },
  });
}

const styles = StyleSheet.create({
  picture: {
    // A browser's own picture shows no border without a style, and would put it around its size.
    borderStyle: 'solid',
    borderWidth: 0,
    boxSizing: 'border-box',
    // Firefox writes a picture's name in its place until it is there.
    color: 'transparent',
    flexBasis: 'auto',
    flexShrink: 0,
    position: 'relative',
    zIndex: 0,
  },
});
