/*
 * Draws the picture of one slide for sharing and saves it as an image. The parent holds the ref
 * and calls `capture`, which hands the root view to captureView. A stat slide gets a tilted card,
 * the summary a grid of tiles, and any other slide the projector art; the header picture and the
 * learner's pill appear on each. The layout has a fixed size and its text ignores the device's
 * font scale, so the result does not depend on the window.
 */
import {type Ref, useImperativeHandle, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {vantuWrappedImages, vantuWrappedSharePictures} from '@/images/vantuWrappedImages';
import {captureView} from '@/platform/media/capture';
import {useAppSelector} from '@/store/hooks';
import {selectUserName} from '@/store/slices/auth';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {formatLabel} from '@/ui/texts/formatLabel';
import type {Labels} from '@/ui/texts/labels';
import {colorTokens} from '@/ui/theme/colors';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText, type VUTextProps} from '@/ui/typography/VUText';
import type {VantuWrappedStats} from '../figures/useVantuWrappedStats';
import {NightSky} from '../slides/NightSky';
import {GLOW_WIDTH, StoryGlow} from '../slides/StoryGlow';
import {CardHole} from '../slides/StoryStatCard';
import {
  getStatCardText,
  isStatCardSlide,
  type StatCardText,
  type StatSlideId,
} from '../slides/slideTexts';
import {type SummaryTile, useSummaryTiles, useTargetFlag} from '../slides/useSummaryTiles';
import type {StorySlideId} from '../storySlides';

/**
 * The layout is half the size of the saved picture: 540 by 960 becomes 1080 by 1920. A change to
 * one side has to keep this ratio, or layout and picture no longer have the same shape.
 */
export const SHARE_IMAGE_WIDTH = 540;
export const SHARE_IMAGE_HEIGHT = 960;

const {common, neutralsLight} = colorTokens;

/** Sharp on every phone, and the shape of a story. */
const PICTURE = {width: 1080, height: 1920};

/** Makes a PNG of the picture and gives its path. */
export type ShareImageHandle = {capture: () => Promise<string>};

type VantuWrappedShareImageProps = {
  courseName: string;
  labels: Labels;
  slide: StorySlideId;
  stats: VantuWrappedStats;
  ref?: Ref<ShareImageHandle>;
};

/** The picture of a slide that learners share. It looks the same on every device. */
export function VantuWrappedShareImage({
  courseName,
  labels,
  slide,
  stats,
  ref,
}: VantuWrappedShareImageProps) {
  // Points at the root view, which is marked as not collapsable because a capture needs a real
  // native view, and Android may otherwise leave out views that serve only for layout.
  const image = useRef<View>(null);
  // Without a dependency list the handle is made anew after each render. That does no harm to a
  // caller, as the view is looked up at the time of the call.
  useImperativeHandle(ref, () => ({
    capture() {
      // Holds before mounting and after unmounting. The error is thrown at once and does not come
      // as a rejected promise.
      if (!image.current) throw new Error('The picture is not drawn yet');
      return captureView(image.current, PICTURE);
    },
  }));
  const isSummary = slide === 'summary';
  // The check also narrows the type: where isStat is true, `slide` is a StatSlideId, which the
  // card needs to pick its picture and text.
  const isStat = isStatCardSlide(slide);
  // Later children are painted over earlier ones, so the sky and the glow come first and the
  // projector and the pill last.
  return (
    <View ref={image} collapsable={false} style={styles.image}>
      <NightSky />
      <StoryGlow style={styles.glow} />
      <View style={isSummary ? styles.summaryBody : styles.body}>
        <View style={isStat ? styles.statHeader : styles.header}>
          <ImageBase
            source={vantuWrappedImages.share2026End}
            alt=""
            style={{width: 489, height: 285}}
          />
        </View>
        {isStat ? (
          <View style={styles.cardPlace}>
            <ShareStatCard slide={slide} text={getStatCardText(slide, stats, labels, courseName)} />
          </View>
        ) : isSummary ? (
          <ShareSummaryGrid labels={labels} stats={stats} />
        ) : (
          <View style={styles.intro}>
            <ImageBase
              source={vantuWrappedImages.shareSlideProjector}
              alt=""
              style={styles.introArt}
            />
          </View>
        )}
      </View>
      {isSummary ? (
        <ImageBase source={vantuWrappedImages.shareProjector} alt="" style={styles.projector} />
      ) : null}
      <View style={styles.pillPlace}>
        <ShareUserPill courseLabel={labels.txt_active_language_course} courseName={courseName} />
      </View>
    </View>
  );
}

/**
 * The rows and tiles have fixed or tight sizes, and a large text setting on the phone would push
 * the words out of them. The props are spread last, so a caller could still override this.
 */
const FixedText = (props: VUTextProps) => <VUText allowFontScaling={false} {...props} />;

/**
 * The upper holes sit in the row and leave the text the space between them; the lower ones are
 * placed absolutely at the corners, so the bottom text needs side padding of its own. The value
 * stays on one line and shrinks until it fits, so a long number does not make the card higher.
 */
export function ShareStatCard({slide, text}: {slide: StatSlideId; text: StatCardText}) {
  return (
    <View testID="VantuWrapped.Share.Card" style={styles.card}>
      <View style={styles.cardRow}>
        <CardHole />
        <FixedText variant="label.xl" color={common[550]} style={styles.cardText}>
          {text.top}
        </FixedText>
        <CardHole />
      </View>
      <View style={styles.picture}>
        <ImageBase
          source={vantuWrappedSharePictures[slide]}
          alt=""
          resizeMode="cover"
          style={{width: '100%', height: '100%'}}
        />
      </View>
      <FixedText
        testID="VantuWrapped.Share.Value"
        variant="display.xl"
        color={common[700]}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={{textAlign: 'center'}}
      >
        {text.value}
      </FixedText>
      <View style={[styles.cardRow, {paddingHorizontal: spacing.lg}]}>
        <FixedText variant="label.xl" color={common[550]} style={styles.cardText}>
          {text.bottom}
        </FixedText>
      </View>
      <View style={[styles.hole, {left: spacing.lg}]}>
        <CardHole />
      </View>
      <View style={[styles.hole, {right: spacing.lg}]}>
        <CardHole />
      </View>
    </View>
  );
}

export function ShareUserPill({
  courseLabel,
  courseName,
}: {
  courseLabel?: string;
  courseName: string;
}) {
  const flag = useTargetFlag();
  // A name made of spaces trims to an empty string and is left out like a missing one. The course
  // line then stands alone, and the minimum height keeps the pill's shape.
  const name = useAppSelector(selectUserName)?.trim();
  return (
    <View testID="VantuWrapped.Share.Pill" style={styles.pill}>
      <ImageBase source={flag} alt="" style={{width: icon.lg, height: icon.lg}} />
      <View style={{flex: 1, gap: spacing.xs}}>
        {name ? (
          <FixedText
            testID="VantuWrapped.Share.Name"
            variant="label.xl"
            color={common[700]}
            numberOfLines={1}
          >
            {name}
          </FixedText>
        ) : null}
        <FixedText
          testID="VantuWrapped.Share.Course"
          variant="label.md"
          color={common[550]}
          numberOfLines={1}
        >
          {formatLabel(courseLabel, courseName)}
        </FixedText>
      </View>
    </View>
  );
}

/**
 * Lays the tiles out in rows of two, two and one. Each tile takes an equal share of its row, so
 * the completion tile fills the last row by itself. A row's key is the name of its first tile, so
 * those names have to differ.
 */
export function ShareSummaryGrid({labels, stats}: {labels: Labels; stats: VantuWrappedStats}) {
  const {streak, words, lessons, crowns, completion} = useSummaryTiles(stats, labels);
  return (
    <View style={styles.grid}>
      {[[streak, words], [lessons, crowns], [completion]].map(row => (
        <View key={row[0]?.name} style={{flexDirection: 'row', gap: spacing.sm}}>
          {row.map(tile => (
            <ShareSummaryTile key={tile.name} {...tile} />
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * The `icon` prop is renamed to `source` because the imported `icon` tokens, which give the
 * picture its size, would otherwise be hidden by it.
 */
export function ShareSummaryTile({icon: source, label, name, value}: SummaryTile) {
  return (
    <View testID={`VantuWrapped.Share.${name}`} style={styles.tile}>
      <ImageBase source={source} alt="" style={{width: icon.lg, height: icon.lg}} />
      <FixedText
        variant="heading.h1"
        color={common[700]}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={{textAlign: 'center'}}
      >
        {value}
      </FixedText>
      <FixedText variant="body.md.default" color={common[550]} style={{textAlign: 'center'}}>
        {label}
      </FixedText>
    </View>
  );
}

/**
 * The look shared by the stat card and the summary tiles; both spread it first and add their own
 * size and spacing.
 */
const CARD = {
  borderWidth: 1,
  borderColor: neutralsLight[200],
  backgroundColor: common[50],
} as const;

/**
 * The numbers are measured on the 540 by 960 layout, and some overlap on purpose of the layout.
 * The projector ends at 348 + 252 = 600 across and 758 + 240 = 998 down, so 60 and 38 of it are
 * cut off by the image's hidden overflow. The intro art is 470 wide in a box of 392 and sticks out
 * by 42 on the left and 36 on the right. The fixed `ltr` direction keeps the sides in place when
 * the app runs in a right-to-left language.
 */
const styles = StyleSheet.create({
  image: {
    width: SHARE_IMAGE_WIDTH,
    height: SHARE_IMAGE_HEIGHT,
    overflow: 'hidden',
    direction: 'ltr',
  },
  glow: {position: 'absolute', top: 0, left: (SHARE_IMAGE_WIDTH - GLOW_WIDTH) / 2},
  body: {paddingTop: spacing.xxl},
  summaryBody: {paddingTop: spacing.xxxl, paddingHorizontal: spacing.sm},
  statHeader: {height: 256, alignItems: 'center'},
  header: {alignItems: 'center', marginBottom: spacing.md},
  cardPlace: {height: 565, alignItems: 'center', justifyContent: 'center'},
  intro: {alignSelf: 'center', width: 392, height: 442, marginTop: spacing.sm},
  introArt: {position: 'absolute', left: -42, top: -22, width: 470, height: 470},
  projector: {position: 'absolute', left: 348, top: 758, width: 252, height: 240},
  pillPlace: {position: 'absolute', bottom: spacing.lg, width: '100%', alignItems: 'center'},
  card: {
    ...CARD,
    width: 400,
    padding: spacing.lg,
    gap: spacing.sm,
    borderRadius: radius.lg,
    overflow: 'hidden',
    transform: [{rotate: '5deg'}],
  },
  cardRow: {minHeight: 60, flexDirection: 'row'},
  cardText: {flex: 1, textAlign: 'center'},
  picture: {
    height: 240,
    borderRadius: radius.base,
    overflow: 'hidden',
    backgroundColor: neutralsLight[50],
  },
  hole: {position: 'absolute', bottom: 15},
  pill: {
    width: 297,
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.round,
    backgroundColor: neutralsLight[100],
  },
  grid: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 408,
    marginTop: spacing.md,
    gap: spacing.sm,
  },
  tile: {
    ...CARD,
    flex: 1,
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.md,
    borderRadius: radius.base,
  },
});
