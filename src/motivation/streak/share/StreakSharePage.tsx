import {useRef} from 'react';
import {PixelRatio, type View} from 'react-native';
import {BugTracker} from '@/backend/errors/bugTracker';
import {selectStreakShareAttachedURL} from '@/config/remote/selectors';
import {captureView} from '@/platform/media/capture';
import {useAppSelector} from '@/store/hooks';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {useText} from '@/ui/texts/useLabels';
import {useCurrentStreak} from '../streakReaders';
import {SharePicture} from './SharePicture';
import {
  STREAK_SHARE_CARD_HEIGHT,
  STREAK_SHARE_CARD_WIDTH,
  StreakShareCard,
} from './StreakShareCard';
import {SHARE_TRIAL_DAYS, shareStreak} from './shareStreak';

export function StreakSharePage({onClose}: {onClose: () => void}) {
  const text = useText();
  const streak = useCurrentStreak();
  const link = useAppSelector(selectStreakShareAttachedURL);
  const card = useRef<View>(null);

  const share = async () => {
    const path = await capture(card.current);
    if (!path) return;
    const invitation = fillPlaceholder(text('txt_streak_share_message'), '%d', SHARE_TRIAL_DAYS);
    const message = fillPlaceholder(invitation, '%s', link ?? '');
    const result = await shareStreak(path, message, text);
    if (result?.success || result?.dismissedAction) onClose();
  };

  return (
    <SharePicture
      width={STREAK_SHARE_CARD_WIDTH}
      height={STREAK_SHARE_CARD_HEIGHT}
      title={text('txt_awesome_title')}
      description={text('txt_desc_streak_share_tag')}
      buttonTestID="StreakShare.ShareButton"
      onShare={() => void share()}
    >
      <StreakShareCard ref={card} streak={streak} />
    </SharePicture>
  );
}

/** The card in its full size, as sharp as the screen, however small its preview is. */
async function capture(card: View | null): Promise<string | undefined> {
  if (!card) return;
  const density = PixelRatio.get();
  try {
    return await captureView(card, {
      width: STREAK_SHARE_CARD_WIDTH * density,
      height: STREAK_SHARE_CARD_HEIGHT * density,
    });
  } catch (error) {
    BugTracker.notify(error);
  }
}
