import {useRef} from 'react';
import {View} from 'react-native';
import {openNoteLink} from './openNoteLink';
import type {PageViewProps} from './types';

const FRAME = {border: 0, width: '100%', height: '100%'} as const;

export function PageView({url, html, onScroll, style}: PageViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  const report = () => {
    const page = frame.current?.contentDocument?.scrollingElement;
    if (!page) return;
    onScroll?.({
      offset: page.scrollTop,
      visibleHeight: page.clientHeight,
      pageHeight: page.scrollHeight,
    });
  };
  const listen = () => {
    const page = frame.current?.contentDocument;
    page?.addEventListener('scroll', report, {passive: true});
    page?.addEventListener('click', event => {
      const link = (event.target as Element | null)?.closest('a[href]');
      const address = link?.getAttribute('href') ?? '';
      // Links within the page still scroll there.
      if (!link || address.startsWith('#')) return;
      event.preventDefault();
      openNoteLink(address);
    });
    // A page that fits the screen has been read to its end without a scroll.
    report();
  };

  return (
    <View style={[{flex: 1}, style]}>
      {html === undefined ? (
        <iframe title="page" src={url} style={FRAME} />
      ) : (
        <iframe
          ref={frame}
          title="page"
          // Without scripts, but readable for this page.
          sandbox="allow-same-origin"
          srcDoc={html}
          onLoad={listen}
          style={FRAME}
        />
      )}
    </View>
  );
}
