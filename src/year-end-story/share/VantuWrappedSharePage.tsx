import {useRef} from 'react';
import {selectStreakShareAttachedURL} from '@/config/remote/selectors';
import {SharePicture} from '@/motivation/streak/share/SharePicture';
import {shareStreak} from '@/motivation/streak/share/shareStreak';
import {usePlanCourseName} from '@/onboarding/plan/usePlanCourseName';
import {useAppSelector} from '@/store/hooks';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {
  SHARE_IMAGE_HEIGHT,
  SHARE_IMAGE_WIDTH,
  type ShareImageHandle,
  VantuWrappedShareImage,
} from './VantuWrappedShareImage';
import type {VantuWrappedShareProps} from './VantuWrappedShareModal';

export function VantuWrappedSharePage({
  isOpen,
  onClose,
  onShareResult,
  slide,
  stats,
}: VantuWrappedShareProps & {isOpen: boolean}) {
  const text = useText();
  const labels = useLabels();
  const courseName = usePlanCourseName();
  const link = useAppSelector(selectStreakShareAttachedURL);
  const image = useRef<ShareImageHandle>(null);

  const share = async (path: string) => {
    const message = fillPlaceholder(text('txt_desc_vantuwrapped_2026_share'), '%s', link ?? '');
    const title = text('txt_vantu_app_name_title');
    if (onShareResult(await shareStreak(path, title, message, 'VantuWrappedShare'))) onClose();
  };

  return (
    <SharePicture
      isOpen={isOpen}
      width={SHARE_IMAGE_WIDTH}
      height={SHARE_IMAGE_HEIGHT}
      title={text('txt_vantuwrapped_2026')}
      description={text('txt_desc_share_vantu_wrapped_2026')}
      buttonTestID="VantuWrapped.Share.Button"
      picture={image}
      onShare={share}
    >
      <VantuWrappedShareImage
        ref={image}
        courseName={courseName}
        labels={labels}
        slide={slide}
        stats={stats}
      />
    </SharePicture>
  );
}
