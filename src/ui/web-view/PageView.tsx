import {View} from 'react-native';
import {WebView, type WebViewMessageEvent} from 'react-native-webview';
import {openNoteLink} from './openNoteLink';
import {useThaiFaces} from './thaiFaces';
import type {PageViewProps} from './types';

const HOME = 'about:blank';

/** None of a note's own scripts run; the app's below is not subject to it. */
const HEAD = `<!doctype html><meta http-equiv="Content-Security-Policy" content="script-src 'none'; frame-src 'none'; object-src 'none'">`;
/**
 * A page that fits the screen has been read to its end without a scroll. And what appears below one
 * that has been scrolled must not cover the line that was reached.
 */
const NOTE_SCRIPT = `
const page = document.scrollingElement;
let bottom = 0;
addEventListener('scroll', () => { bottom = page.scrollTop + page.clientHeight; });
addEventListener('resize', () => {
  if (page.scrollTop > 0) page.scrollTop = bottom - page.clientHeight;
});
ReactNativeWebView.postMessage(JSON.stringify({
  offset: page.scrollTop, visibleHeight: page.clientHeight, pageHeight: page.scrollHeight,
}));`;

export function PageView({url, html, onScroll, onError, style}: PageViewProps) {
  const isNote = html !== undefined;
  const faces = useThaiFaces();
  const reportSize = ({nativeEvent}: WebViewMessageEvent) =>
    onScroll?.(JSON.parse(nativeEvent.data));
  if (isNote && faces === undefined) return <View style={[{flex: 1}, style]} />;
  return (
    <WebView
      source={
        isNote ? {html: `${HEAD}<style>${faces}</style>${html}`, baseUrl: HOME} : {uri: url ?? HOME}
      }
      injectedJavaScript={isNote ? NOTE_SCRIPT : undefined}
      onMessage={isNote ? reportSize : undefined}
      originWhitelist={isNote ? ['*'] : ['http://*', 'https://*']}
      onShouldStartLoadWithRequest={({url: address}) => {
        if (!isNote || address.split('#')[0] === HOME) return true;
        openNoteLink(address);
        return false;
      }}
      setSupportMultipleWindows={false}
      cacheMode="LOAD_CACHE_ELSE_NETWORK"
      androidLayerType="software"
      onError={onError}
      onScroll={({nativeEvent}) =>
        onScroll?.({
          offset: nativeEvent.contentOffset.y,
          visibleHeight: nativeEvent.layoutMeasurement.height,
          pageHeight: nativeEvent.contentSize.height,
        })
      }
      style={[{flex: 1, opacity: 0.99}, style]}
    />
  );
}
