import {useRef} from 'react';
import {selectStreakShareAttachedURL} from '@/config/remote/selectors';
import {useCurrentStreak} from '@/progress/streak/streakReaders';
import {useAppSelector} from '@/store/hooks';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {useText} from '@/ui/texts/useLabels';
import {SharePicture} from './SharePicture';
import {
  STREAK_SHARE_CARD_HEIGHT,
  STREAK_SHARE_CARD_WIDTH,
  StreakShareCard,
  type StreakShareCardHandle,
} from './StreakShareCard';
import {SHARE_TRIAL_DAYS, shareStreak} from './shareStreak';

export function StreakSharePage({isOpen, onClose}: {isOpen: boolean; onClose: () => void}) {
  const text = useText();
  const streak = useCurrentStreak();
  const link = useAppSelector(selectStreakShareAttachedURL);
  const card = useRef<StreakShareCardHandle>(null);

  const share = async (path: string) => {
    const invitation = fillPlaceholder(text('txt_streak_share_message'), '%d', SHARE_TRIAL_DAYS);
    const message = fillPlaceholder(invitation, '%s', link ?? '');
    const result = await shareStreak(path, text('txt_vantu_app_name_title'), message);
    if (result?.success || result?.dismissedAction) onClose();
  };

  return (
    <SharePicture
      isOpen={isOpen}
      width={STREAK_SHARE_CARD_WIDTH}
      height={STREAK_SHARE_CARD_HEIGHT}
      title={text('txt_awesome_title')}
      description={text('txt_desc_streak_share_tag')}
      buttonTestID="StreakShare.ShareButton"
      picture={card}
      onShare={share}
    >
      <StreakShareCard ref={card} streak={streak} />
    </SharePicture>
  );
}
