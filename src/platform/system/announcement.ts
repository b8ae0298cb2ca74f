import {useEffect} from 'react';
import {AccessibilityInfo} from 'react-native';
import {isIOS} from '../platformConstant';

let timer: ReturnType<typeof setTimeout> | undefined;

/** Has VoiceOver say a text that has come. Other screen readers do so by the view's live region. */
export function useAnnouncement(text?: string) {
  useEffect(() => {
    if (!isIOS || !text) return;
    // Once, though the screen behind shows the same toast, and not at all when an old error goes at once.
    clearTimeout(timer);
    // After what it is saying, such as the button that was pressed.
    const say = () => AccessibilityInfo.announceForAccessibilityWithOptions(text, {queue: true});
    const own = setTimeout(say);
    timer = own;
    return () => clearTimeout(own);
  }, [text]);
}
