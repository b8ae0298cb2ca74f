import type {StyleProp, ViewStyle} from 'react-native';

/** All in points. */
export type PageScroll = {offset: number; visibleHeight: number; pageHeight: number};

export type PageViewProps = {
  /** A page of the web, with its scripts. */
  url?: string;
  /** A page of the app's own content. Its scripts never run, and its links open outside the app. */
  html?: string;
  onScroll?: (scroll: PageScroll) => void;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
};
