/*
 * Shows a picture, a greeting, a title and a list of features above a fixed button. The learner's
 * name, minutes and languages come from the store, and the helpers in topFeatures turn them into
 * texts and rows. Moving on or back is left to the two callbacks. The styles decide which part
 * yields when height is short: first the picture, then the texts, which scroll.
 */
import {ScrollView, View} from 'react-native';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {ScreenViewNames} from '@/config/analytics/vocabulary';
import {BottomStrip} from '@/exercise/frame/BottomStrip';
import {ImageAssets} from '@/images/imageAssets';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguage, selectTargetLanguage} from '@/store/slices/auth';
import {selectChoices} from '@/store/slices/storage';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {useReportView} from '../useReportView';
import {
  getTopFeaturesRows,
  getTopFeaturesSupertitle,
  getTopFeaturesTitle,
  type TopFeatureRow,
} from './topFeatures';
import {usePlanCourseName} from './usePlanCourseName';

/**
 * Side of the square that each row keeps for its icon. A row's iconScale is applied as a
 * transform, which changes the drawing but not the layout, so the texts of all rows start at the
 * same edge.
 */
const ICON = 42;
/**
 * The height follows the box around the picture, so the picture gets smaller as that box shrinks.
 * With resizeMode "contain" it keeps its proportions instead of being cropped.
 */
const topFeaturesIllustrationImageStyle = {width: 180, height: '100%'} as const;

type TopFeaturesScreenProps = {onNextScreen: () => void; onPreviousScreen: () => void};

/** Four reasons to go on. On a small phone the picture gives way to them. */
export function TopFeaturesScreen({onNextScreen, onPreviousScreen}: TopFeaturesScreenProps) {
  const labels = useLabels();
  const text = useText();
  const styles = useTopFeaturesScreenStyles();
  // An empty studyTime is allowed here: getTopFeaturesRows then picks a text without a number of
  // minutes.
  const {name, studyTime} = useAppSelector(selectChoices);
  const nativeLanguage = useAppSelector(selectNativeLanguage);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const language = usePlanCourseName();

  // The report carries the same two languages that choose the rows below, so it tells which set of
  // features the learner was shown.
  useReportView('Onboarding: TopFeatures mounted', ScreenViewNames.ONBOARDING_TOP_FEATURES, {
    nativeLanguage,
    targetLanguage,
  });

  return (
    <View testID="TopFeaturesScreen" style={{flex: 1}}>
      <TopAppBar
        testID="TopFeaturesScreen.TopAppBar"
        leadingImage={ImageAssets.NEW_ICON_ARROW_LEFT}
        onBackBtnPress={onPreviousScreen}
      />
      <View style={styles.body}>
        <View style={styles.illustration}>
          <ImageBase
            source={ImageAssets.VANTU_ZULI_NOTES}
            alt="Vantu onboarding illustration"
            testID="TopFeaturesScreen.Illustration"
            resizeMode="contain"
            style={topFeaturesIllustrationImageStyle}
          />
        </View>
        <ScrollView style={{flexGrow: 0, flexShrink: 1}}>
          <VUText
            variant="body.sm.emphasized"
            testID="TopFeaturesScreen.Supertitle"
            style={styles.supertitle}
          >
            {getTopFeaturesSupertitle(name, labels)}
          </VUText>
          <VUText
            variant="title.md"
            accessibilityRole="header"
            testID="TopFeaturesScreen.Title"
            style={styles.title}
          >
            {getTopFeaturesTitle(language, labels)}
          </VUText>
          {getTopFeaturesRows(nativeLanguage, targetLanguage, studyTime, labels).map(
            (row, index) => (
              <TopFeatureRowItem
                key={row.title}
                row={row}
                testID={`TopFeaturesScreen.FeatureRow.${index}`}
              />
            ),
          )}
        </ScrollView>
      </View>
      <BottomStrip style={styles.bottom}>
        <ButtonLarge
          testID="TopFeaturesScreen.ContinueButton"
          onPress={() => {
            // Left before the callback runs, so the press is already noted if moving on fails.
            leaveOnboardingBreadcrumb('Onboarding: TopFeatures Continue pressed');
            onNextScreen();
          }}
        >
          {text('btn_continue')}
        </ButtonLarge>
      </BottomStrip>
    </View>
  );
}

/**
 * One feature with its icon at the left. The title also serves as the icon's alt text, and a row
 * without iconScale is drawn at full size. The text column takes the remaining width, so long
 * texts wrap instead of pushing past the edge.
 */
function TopFeatureRowItem({row, testID}: {row: TopFeatureRow; testID: string}) {
  const {common} = useTheme().colors;
  return (
    <View
      testID={testID}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.base,
        marginTop: spacing.md,
      }}
    >
      <ImageBase
        source={row.icon}
        alt={row.title}
        resizeMode="contain"
        style={{width: ICON, height: ICON, transform: [{scale: row.iconScale ?? 1}]}}
      />
      <View style={{flex: 1}}>
        <VUText variant="body.md.emphasized" color={common[700]}>
          {row.title}
        </VUText>
        <VUText variant="body.sm.default" color={common[550]}>
          {row.description}
        </VUText>
      </View>
    </View>
  );
}

/**
 * Shrinking is shared out by flexShrink times base size. With texts 500 high and 100 too little
 * room, the picture weighs 1000 × 140 = 140000 against 1 × 500 for the list, so it gives up nearly
 * all of the 100. Only when its 140 are used up does the list lose real height and begin to
 * scroll. Neither part grows when there is room to spare.
 */
function useTopFeaturesScreenStyles() {
  const {common} = useTheme().colors;
  return {
    body: {
      flex: 1,
      paddingHorizontal: spacing.md,
      paddingBottom: spacing.md,
      overflow: 'hidden',
    },
    illustration: {
      // Before the texts have to scroll.
      flexShrink: 1000,
      flexBasis: 140,
      overflow: 'hidden',
      alignItems: 'center',
    },
    supertitle: {marginTop: spacing.sm, color: common[550]},
    title: {marginTop: spacing.xs, color: common[700]},
    bottom: {padding: spacing.base},
  } as const;
}
