import {useEffect, useState} from 'react';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';

const FRAMES = [
  ImageAssets.LOADING_ELLIPSES_ONE,
  ImageAssets.LOADING_ELLIPSES_TWO,
  ImageAssets.LOADING_ELLIPSES_THREE,
];
const FRAME_MS = 500;

/** Three dots that take turns while something loads. */
export function LoadingEllipsisAnimation() {
  const [frame, setFrame] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setFrame(shown => (shown + 1) % FRAMES.length), FRAME_MS);
    return () => clearInterval(timer);
  }, []);
  return (
    <ImageBase
      key={frame}
      source={FRAMES[frame]}
      alt="loading ellipsis animation"
      resizeMode="contain"
      style={{width: 16, height: 4}}
    />
  );
}
