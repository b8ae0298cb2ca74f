import {useRef, useState} from 'react';
import type {View} from 'react-native';
import {type Frame, measureInWindow} from '@/platform/device/windowSize';

/** Opens a `CopyTextPopOver` over the element that holds `ref`. */
export function useCopyPopOver() {
  const ref = useRef<View>(null);
  const [anchor, setAnchor] = useState<Frame>();
  const [isShowCopyPopOver, setIsShowCopyPopOver] = useState(false);
  return {
    ref,
    async open() {
      if (!ref.current) return;
      setAnchor(await measureInWindow(ref.current));
      setIsShowCopyPopOver(true);
    },
    popOverProps: {isShowCopyPopOver, setIsShowCopyPopOver, onLongPress: anchor},
  };
}
