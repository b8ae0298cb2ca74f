import {useRef} from 'react';
import {View} from 'react-native';
import {openNoteLink} from './openNoteLink';
import {useThaiFaces} from './thaiFaces';
import type {PageViewProps} from './types';

/**
 * A page that has the focus keeps the keys for itself, and Escape is the way back. One of another
 * site hears them only once it was clicked into.
 */
function hearEscape({currentTarget: frame}: {currentTarget: HTMLIFrameElement}) {
  frame.blur();
  frame.contentDocument?.addEventListener('keyup', ({key}) => {
    if (key === 'Escape') document.dispatchEvent(new KeyboardEvent('keyup', {key, bubbles: true}));
  });
}

const FRAME = {border: 0, width: '100%', height: '100%'} as const;

export function PageView({url, html, onScroll, style}: PageViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const faces = useThaiFaces();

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
    const scroller = page?.scrollingElement;
    if (!scroller) return;
    let bottom = 0;
    const onPageScroll = () => {
      bottom = scroller.scrollTop + scroller.clientHeight;
      report();
    };
    page.addEventListener('scroll', onPageScroll, {passive: true});
    // What appears below a page that has been scrolled must not cover the line that was reached.
    page.defaultView?.addEventListener('resize', () => {
      if (scroller.scrollTop > 0) scroller.scrollTop = bottom - scroller.clientHeight;
    });
    page.addEventListener('click', event => {
      const link = (event.target as Element | null)?.closest('a[href]');
      const address = link?.getAttribute('href') ?? '';
      if (!link) return;
      // Also for a place within the note: the frame would look for it at the app's own address.
      event.preventDefault();
      if (address.startsWith('#')) page.getElementById(address.slice(1))?.scrollIntoView();
      else openNoteLink(address);
    });
    // A page that fits the screen has been read to its end without a scroll.
    report();
  };

  return (
    // Takes the first focus of a window, or the page would keep the keys, and Escape with them.
    <View tabIndex={-1} style={[{flex: 1}, style]}>
      {html === undefined ? (
        <iframe title="page" src={url} onLoad={hearEscape} style={FRAME} />
      ) : (
        <iframe
          ref={frame}
          title="page"
          // Without scripts, but readable for this page.
          sandbox="allow-same-origin"
          srcDoc={`<style>${faces}</style>${html}`}
          onLoad={event => {
            hearEscape(event);
            listen();
          }}
          style={FRAME}
        />
      )}
    </View>
  );
}
