import {useRef, useState} from 'react';
import {PixelRatio, View} from 'react-native';
import {BugTracker} from '@/backend/errors/bugTracker';
import {selectStreakShareAttachedURL} from '@/config/remote/selectors';
import {namedImages} from '@/images/namedImages';
import {captureView} from '@/platform/media/capture';
import {useAppSelector} from '@/store/hooks';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {useCurrentStreak} from '../streakReaders';
import {
  STREAK_SHARE_CARD_HEIGHT,
  STREAK_SHARE_CARD_WIDTH,
  StreakShareCard,
} from './StreakShareCard';
import {SHARE_TRIAL_DAYS, shareStreak} from './shareStreak';

export function StreakSharePage({onClose}: {onClose: () => void}) {
  const text = useText();
  const {common, neutralsLight} = useTheme().colors;
  const streak = useCurrentStreak();
  const link = useAppSelector(selectStreakShareAttachedURL);
  const card = useRef<View>(null);
  const [scale, setScale] = useState(0);

  const share = async () => {
    const path = await capture(card.current);
    if (!path) return;
    const invitation = fillPlaceholder(text('txt_streak_share_message'), '%d', SHARE_TRIAL_DAYS);
    const message = fillPlaceholder(invitation, '%s', link ?? '');
    const result = await shareStreak(path, text('txt_vantu_app_name_title'), message);
    if (result?.success || result?.dismissedAction) onClose();
  };

  return (
    <View style={{flex: 1, padding: spacing.md, gap: spacing.md}}>
      <View
        onLayout={({nativeEvent: {layout}}) =>
          setScale(
            Math.min(
              layout.width / STREAK_SHARE_CARD_WIDTH,
              layout.height / STREAK_SHARE_CARD_HEIGHT,
            ),
          )
        }
        style={{flex: 1, maxHeight: STREAK_SHARE_CARD_HEIGHT / 2, alignItems: 'center'}}
      >
        <View
          style={{
            width: STREAK_SHARE_CARD_WIDTH * scale,
            height: STREAK_SHARE_CARD_HEIGHT * scale,
            overflow: 'hidden',
            borderRadius: radius.md,
          }}
        >
          <View style={{transform: [{scale}], transformOrigin: 'top left'}}>
            <StreakShareCard ref={card} streak={streak} />
          </View>
          <View
            style={{
              position: 'absolute',
              inset: 0,
              borderWidth: 2,
              borderColor: neutralsLight[200],
              borderRadius: radius.md,
            }}
          />
        </View>
      </View>
      <View style={{gap: spacing.xs}}>
        <VUText
          variant="title.lg"
          color={common[700]}
          accessibilityRole="header"
          style={{textAlign: 'center'}}
        >
          {text('txt_awesome_title')}
        </VUText>
        <VUText variant="body.md.default" color={common[700]} style={{textAlign: 'center'}}>
          {text('txt_desc_streak_share_tag')}
        </VUText>
      </View>
      <ButtonLarge
        variant="tertiary"
        testID="StreakShare.ShareButton"
        onPress={() => void share()}
        startIcon={
          <ImageBase
            source={namedImages.ICON_ARROW_SHARE_OUTLINE_24}
            alt="share icon"
            style={{width: icon.md, height: icon.md}}
          />
        }
        style={{marginTop: 'auto'}}
      >
        {text('btn_share')}
      </ButtonLarge>
    </View>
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
