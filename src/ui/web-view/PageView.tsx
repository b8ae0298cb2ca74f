import {WebView} from 'react-native-webview';
import {openNoteLink} from './openNoteLink';
import type {PageViewProps} from './types';

const HOME = 'about:blank';

export function PageView({url, html, onScroll, onError, style}: PageViewProps) {
  const isNote = html !== undefined;
  return (
    <WebView
      source={isNote ? {html, baseUrl: HOME} : {uri: url ?? HOME}}
      javaScriptEnabled={!isNote}
      originWhitelist={isNote ? ['*'] : ['http://*', 'https://*']}
      onShouldStartLoadWithRequest={({url: address}) => {
        if (!isNote || address === HOME || address.startsWith('data:')) return true;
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
