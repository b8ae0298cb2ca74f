/*
 * Reads the learner's answers back as rows that can't be pressed, then shows the recommended plan
 * and a button to go on. The stored choices hold only ids, so their texts and images are looked up
 * in the survey's own options. A remote switch for the pledge decides the button's text and
 * whether the footer names the daily study time. Mounting reports the view and records that the
 * plan was revealed; moving on is left to `onNextScreen`.
 */
import {type ReactNode, useEffect} from 'react';
import {View} from 'react-native';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {selectOnboardingHoldPledgeEnabled} from '@/config/remote/selectors';
import {flagImages} from '@/images/flagImages';
import {ImageAssets} from '@/images/imageAssets';
import {WidgetStats} from '@/motivation/WidgetStats';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {selectChoices} from '@/store/slices/storage';
import {ListOptionCommon} from '@/ui/lists/ListOptionCommon';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {getConstructedSurveyOptions, learningPlanRecs, SCREEN} from '../survey/surveyContent';
import {useReportView} from '../useReportView';
import {recordDatedPlanReveal} from './datedPlanGoal';
import {PlanFrame} from './PlanFrame';
import {PotentialLevel} from './PotentialLevel';
import {studyTimeIdToMinutesLabel} from './planTexts';
import {usePlanCourseName} from './usePlanCourseName';

type LearningPlanProps = {onNextScreen: () => void; onPreviousScreen: () => void};
/**
 * One row of a section: `choice` is the text and `image` an asset number. Survey options fit this
 * shape, so `pick` can return them as they are.
 */
type Row = {id: string; choice?: string; image?: number};

/** The learner's answers, and what the app recommends after them. */
export function LearningPlan({onNextScreen, onPreviousScreen}: LearningPlanProps) {
  const dispatch = useAppDispatch();
  const labels = useLabels();
  const text = useText();
  const styles = useLearningPlanStyles();
  const choices = useAppSelector(selectChoices);
  // The default keeps `langCode` a string, so it can be reported and used as a key for the flag
  // even when the language data has no code.
  const {langCode = ''} = useAppSelector(selectTargetLanguageData);
  const language = usePlanCourseName();
  // Switched on, the button reads 'btn_commit_plan' and the footer shows the pledge line, provided
  // a study time was chosen. Switched off, it reads 'btn_save_plan' with no footer. This changes
  // texts only: the step that follows is up to the caller's `onNextScreen`, and the two have to
  // agree.
  const isPledgeNext = useAppSelector(selectOnboardingHoldPledgeEnabled);
  const {languageAspect, languageLevel, learningReason, name, studyTime} = choices;

  // Only the length of the name is reported, not the name itself. The skills become one string, so
  // `['a', 'b']` is sent as 'a,b'.
  useReportView(
    'Onboarding: LearningPlan (profile summary) mounted',
    'onboarding_profile_summary',
    {
      languageAspects: languageAspect.join(','),
      languageLevel,
      learningReason,
      nameLength: name.length,
      targetLanguage: langCode,
    },
  );
  // Dispatched from an effect because rendering must not write to the store. `dispatch` keeps its
  // identity, so later renders don't record the reveal again.
  useEffect(() => {
    dispatch(recordDatedPlanReveal('learning_plan'));
  }, [dispatch]);

  // Built from the current labels, so the rows appear in the same interface language as the rest
  // of the screen.
  const options = getConstructedSurveyOptions(labels);
  // Filters the screen's options instead of walking through the ids, so rows keep the survey's
  // order and not the order of choosing. With options a, b and all_skills, the ids 'b', 'a' and
  // 'all_skills' give the rows a and b. An id without an option yields no row, and a screen
  // without options yields an empty list.
  const pick = (screen: SCREEN, ...ids: string[]): Row[] =>
    (options[screen] ?? []).filter(({id}) => id !== 'all_skills' && ids.includes(id));

  // Each `pick` must name the screen whose options hold the given ids: ZERO for the level, FOUR
  // for the reason, SEVEN for the skills. A wrong pair raises no error; the section would just
  // show its title with no rows. The course is not looked up this way, so its single row is put
  // together by hand from the course name and the flag.
  return (
    <PlanFrame
      testID="LearningPlan"
      onBack={onPreviousScreen}
      buttonText={text(isPledgeNext ? 'btn_commit_plan' : 'btn_save_plan')}
      buttonTestID="LearningPlan.SaveButton"
      onPress={() => {
        // Left before moving on, so the trail already holds the press if the next step fails.
        leaveOnboardingBreadcrumb('Onboarding: LearningPlan Save plan pressed', {
          languageLevel,
          learningReason,
          targetLanguage: langCode,
        });
        onNextScreen();
      }}
      footer={
        isPledgeNext && studyTime ? (
          <VUText
            variant="body.sm.emphasized"
            testID="LearningPlan.PledgeLine"
            style={styles.pledge}
          >
            {text('txt_title_commit', studyTimeIdToMinutesLabel(studyTime))}
          </VUText>
        ) : null
      }
    >
      <ImageBase
        source={ImageAssets.VANTU_ZULI_NOTES}
        alt="vantu zuli notes"
        testID="LearningPlan.ZuliNotesImage"
        resizeMode="contain"
        style={styles.illustration}
      />
      <VUText
        variant="title.md"
        accessibilityRole="header"
        testID="LearningPlan.UserNameTitle"
        style={styles.title}
      >
        {fillPlaceholder(text('txt_summary_title_name'), '%Username%', name)}
      </VUText>
      <VUText
        variant="body.md.default"
        testID="LearningPlan.SummaryDescription"
        style={styles.description}
      >
        {text('txt_summary_desc')}
      </VUText>
      <Section
        title={text('txt_summary_language')}
        testID="LearningPlan.LanguageSection"
        rows={[{id: 'course', choice: language, image: flagImages[langCode]}]}
      />
      <Section
        title={text('txt_summary_level')}
        testID="LearningPlan.LevelSection"
        rows={pick(SCREEN.ZERO, languageLevel)}
      />
      <Section
        title={text('txt_summary_motivation')}
        testID="LearningPlan.MotivationSection"
        rows={pick(SCREEN.FOUR, learningReason)}
      />
      <Section
        title={text('txt_summary_skills')}
        testID="LearningPlan.SkillsSection"
        rows={pick(SCREEN.SEVEN, ...languageAspect)}
      />
      <VUText
        variant="title.md"
        accessibilityRole="header"
        testID="LearningPlan.PlanTitle"
        style={styles.planTitle}
      >
        {text('txt_learning_plan_title')}
      </VUText>
      <VUText
        variant="body.md.default"
        testID="LearningPlan.PlanDescription"
        style={styles.planDescription}
      >
        {text('txt_learning_plan_desc')}
      </VUText>
      <PotentialLevel />
      <View style={styles.tiles}>
        {learningPlanRecs(labels).map(({testID, icon, title, statLabel}) => (
          <WidgetStats
            key={testID}
            id={testID}
            image={icon}
            stat={title}
            statLabel={statLabel}
            isDisabled
          />
        ))}
      </View>
    </PlanFrame>
  );
}

/**
 * The title shows even when `rows` is empty. Ids serve as keys and must differ within a section.
 * The leading slot is asked for only when there is an image, so a language without a flag shows
 * just its name.
 */
function Section({title, rows, testID}: {title: string; rows: Row[]; testID: string}): ReactNode {
  const {common} = useTheme().colors;
  return (
    <View testID={testID} style={{marginTop: spacing.lg}}>
      <VUText variant="label.md" color={common[700]} style={{marginBottom: spacing.xs}}>
        {title}
      </VUText>
      {rows.map(({id, choice, image}) => (
        <ListOptionCommon
          key={id}
          title={choice}
          leftImage={image}
          isShowLeading={image !== undefined}
          isDisabled
          source="learningPlan"
        />
      ))}
    </View>
  );
}

/**
 * A hook, because the colours come from the theme. `as const` keeps values such as 'center' as
 * literal types, which the style props require; as plain strings they would not type-check.
 * `planDescription` builds on `description`, so a change to the latter reaches both texts.
 */
function useLearningPlanStyles() {
  const {common} = useTheme().colors;
  const description = {marginTop: spacing.xs, color: common[550]};
  return {
    illustration: {width: 180, height: 140, alignSelf: 'center'},
    title: {marginTop: spacing.md, color: common[700]},
    description,
    planTitle: {marginTop: spacing.xl, color: common[700]},
    planDescription: {...description, marginBottom: spacing.md},
    tiles: {gap: spacing.sm},
    pledge: {textAlign: 'center', color: common[700]},
  } as const;
}
