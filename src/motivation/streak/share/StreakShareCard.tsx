import {type Ref, useImperativeHandle, useRef} from 'react';
import {PixelRatio, StyleSheet, View} from 'react-native';
import {BugTracker} from '@/backend/errors/bugTracker';
import {ImageAssets} from '@/images/imageAssets';
import {captureView} from '@/platform/media/capture';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useCountedText, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {OutlinedText} from './OutlinedText';

export const STREAK_SHARE_CARD_WIDTH = 540;
export const STREAK_SHARE_CARD_HEIGHT = 960;
const MASCOT = {width: 186, height: 198};
/** Keeps the texts of the bar clear of the mascot. */
const MASCOT_ROOM = 196 + spacing.sm;

export type StreakShareCardHandle = {
  /**
   * Makes a PNG of the card in its full size, as sharp as the screen, however small its preview is.
   * Gives its path, or nothing when that failed.
   */
  capture: () => Promise<string | undefined>;
};

type StreakShareCardProps = {streak: number; ref?: Ref<StreakShareCardHandle>};

/** The picture that a learner shares. It looks the same on every screen. */
export function StreakShareCard({streak, ref}: StreakShareCardProps) {
  const card = useRef<View>(null);
  useImperativeHandle(ref, () => ({capture: () => capture(card.current)}));
  const text = useText();
  const countedText = useCountedText();
  const {common, neutralsDark, primary} = useTheme().colors;
  const outlined = {fill: primary[500], stroke: common[50], strokeWidth: 12};
  return (
    <View ref={card} collapsable={false} style={styles.card}>
      <ImageBase
        source={ImageAssets.STREAK_SHARE_LARGE_ORANGE}
        alt="streak background"
        resizeMode="cover"
        style={styles.ground}
      />
      <View style={styles.streak}>
        <OutlinedText text={String(streak)} fontSize={72} {...outlined} />
        <OutlinedText text={countedText('streak_day_txt', streak)} fontSize={48} {...outlined} />
      </View>
      <View style={[styles.bar, {backgroundColor: common[50]}]}>
        <ImageBase
          source={ImageAssets.ICON_VANTU_LOGO_SQUARE_YELLOW_72}
          alt="vantu logo"
          style={{width: 72, height: 72}}
        />
        <VUText
          variant="body.lg.default"
          color={neutralsDark[400]}
          allowFontScaling={false}
          style={{flex: 1, fontWeight: '600'}}
        >
          {text('txt_vantu_app_name_title')}
        </VUText>
      </View>
      <ImageBase
        source={ImageAssets.ILLUSTRATION_STREAK_SHARE_LG}
        alt="vantu mascot"
        resizeMode="contain"
        style={styles.mascot}
      />
    </View>
  );
}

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

const styles = StyleSheet.create({
  card: {width: STREAK_SHARE_CARD_WIDTH, height: STREAK_SHARE_CARD_HEIGHT, overflow: 'hidden'},
  ground: {
    position: 'absolute',
    width: STREAK_SHARE_CARD_WIDTH,
    height: STREAK_SHARE_CARD_HEIGHT,
  },
  streak: {position: 'absolute', top: 488, width: '100%', gap: spacing.sm},
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    paddingRight: MASCOT_ROOM,
  },
  mascot: {position: 'absolute', right: 10, bottom: 0, ...MASCOT},
});
