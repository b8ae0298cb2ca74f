/*
 * Presents the finished plan: the title, a dated goal if there is one, the duration, the graph and
 * what the learner will be able to do. The stored choices and the estimate give the bullets, and
 * these with the estimate give the goal. Continuing leaves a breadcrumb and calls `onNextScreen`.
 * Going back does not leave at once: it opens a sheet that asks first, and its primary button is
 * what navigates back.
 */
import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {
  leaveAuthQuitSignupConfirmed,
  leaveAuthQuitSignupModalOpened,
} from '@/account/auth/breadcrumbs';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {ScreenViewNames} from '@/config/analytics/vocabulary';
import {useWindowSize} from '@/platform/device/windowSize';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {GoalEstimatorGraph} from '../goal/GoalEstimatorGraph';
import {useDatedPlanGoal} from './datedPlanGoal';
import {
  DatedPlanGoalSection,
  PersonalizedPlanBulletRow,
  PersonalizedPlanDurationBadge,
  PersonalizedPlanSectionLabel,
} from './PersonalizedPlanParts';
import {PlanFrame} from './PlanFrame';
import {getPersonalizedPlanTitle, resolvePersonalizedPlanBullets} from './personalizedPlan';
import {usePlanEstimate, useReportPlanView} from './usePlanEstimate';

/** The plan that the answers lead to: how long it takes, and what the learner will be able to do. */
export function PersonalizedPlanScreen({onNextScreen}: {onNextScreen: () => void}) {
  const navigation = useNavigation();
  const labels = useLabels();
  const text = useText();
  const styles = usePersonalizedPlanScreenStyles();
  const {width} = useWindowSize();
  // Lives only in this component, so a newly mounted screen starts with the sheet closed.
  const [isQuitOpen, setQuitOpen] = useState(false);
  const {choices, eta, language, graph} = usePlanEstimate();
  // Has to come before the goal, which takes the bullets as input. The texts also serve as keys in
  // the list below, so they must differ from one another.
  const bullets = resolvePersonalizedPlanBullets(choices.languageAspect, language, labels);
  // The two parts of the goal are used apart. An empty `line` makes the goal section vanish, and
  // an empty `tag` makes the graph fall back to the general goal text, so the end of the curve
  // keeps a label even when the plan names no day.
  const goal = useDatedPlanGoal(bullets, labels, eta);

  useReportPlanView(
    'Onboarding: PersonalizedPlan mounted',
    ScreenViewNames.ONBOARDING_PERSONALIZED_PLAN,
  );

  // Shared by the frame's back button and the hardware back handler, so both ways record the
  // opening and ask the same question. A new way back should call this too, not `setQuitOpen`
  // alone, or its openings would go unrecorded.
  const openQuit = () => {
    leaveAuthQuitSignupModalOpened({nativeLanguage: '', targetLanguage: ''});
    setQuitOpen(true);
  };
  useHardwareBackHandler(openQuit);

  // The duration is filled with the same `eta` that the goal was worked out from, so a change to
  // the estimate reaches both. The graph takes the window's width less 32: a window of 360 gives
  // 328, and the graph's height of about 248 follows from that. The 'goal' variant puts the last
  // label in its green box. The quit sheet stays in the tree the whole time and is steered by
  // `isOpen`.
  return (
    <PlanFrame
      testID="PersonalizedPlanScreen"
      onBack={openQuit}
      buttonText={text('btn_continue')}
      buttonTestID="PersonalizedPlanScreen.ContinueButton"
      onPress={() => {
        // Recorded first, so the press is in the trail before any work of the next screen begins.
        leaveOnboardingBreadcrumb('Onboarding: PersonalizedPlan Continue pressed');
        onNextScreen();
      }}
    >
      <VUText
        variant="title.md"
        accessibilityRole="header"
        testID="PersonalizedPlanScreen.Title"
        style={styles.title}
      >
        {getPersonalizedPlanTitle(choices.name, labels)}
      </VUText>
      <DatedPlanGoalSection goal={goal} />
      <View style={styles.duration}>
        <PersonalizedPlanSectionLabel
          tone="action"
          iconVariant="duration"
          label={text('txt_personalized_plan_duration')}
          testID="PersonalizedPlanScreen.DurationLabel"
        />
        <PersonalizedPlanDurationBadge
          label={text('txt_personalized_plan_duration_weeks', eta)}
          testID="PersonalizedPlanScreen.DurationBadge"
        />
      </View>
      <GoalEstimatorGraph
        graphWidth={width - 32}
        labelKickstart={graph.kickstart}
        labelConfidence={graph.confidence}
        txtGraphNow={text('txt_goal_estimator_graph_now')}
        txtGraphWeek2={text('txt_goal_estimator_graph_week2')}
        txtGraphWeekEnd={goal.tag || text('txt_personalized_plan_goal')}
        weekEndLabelVariant="goal"
      />
      <PersonalizedPlanSectionLabel
        tone="action"
        label={text('txt_personalized_plan_results')}
        testID="PersonalizedPlanScreen.ResultsLabel"
      />
      <VUText
        variant="body.lg.emphasized"
        testID="PersonalizedPlanScreen.OutcomesLabel"
        style={styles.outcomes}
      >
        {text('txt_personalized_plan_you_ll_able')}
      </VUText>
      {bullets.map(bullet => (
        <PersonalizedPlanBulletRow
          key={bullet}
          text={bullet}
          testID="PersonalizedPlanScreen.Bullet"
        />
      ))}
      <VUText
        variant="body.sm.default"
        testID="PersonalizedPlanScreen.Footnote"
        style={styles.footnote}
      >
        {text('txt_desc_personalized_plan_fineprint')}
      </VUText>
      <BottomSheetOptions
        variant="basic"
        testID="PersonalizedPlanScreen.QuitModal"
        isOpen={isQuitOpen}
        onClose={() => setQuitOpen(false)}
        title={text('title_modal_quit_signup')}
        content={text('txt_modal_quit_signup')}
        primaryBtnText={text('btn_quit')}
        onPrimaryBtnPress={() => {
          // Both records are made before `goBack`, while the screen is still current; after it,
          // the screen may already be gone. Closing the sheet through `onClose` records nothing
          // and leaves the learner on the plan.
          leaveAuthQuitSignupConfirmed({nativeLanguage: '', targetLanguage: ''});
          leaveOnboardingBreadcrumb('Onboarding: PersonalizedPlan quit signup confirmed');
          navigation.goBack();
        }}
        secondaryBtnText={text('btn_cancel')}
      />
    </PlanFrame>
  );
}

/**
 * Reads the theme's colours, so it must be called as a hook during render. The title and the
 * duration carry their space below them, as the goal section between them does. When that section
 * is absent, its space goes with it and no double gap remains.
 */
function usePersonalizedPlanScreenStyles() {
  const {common} = useTheme().colors;
  return {
    title: {marginBottom: spacing.md, color: common[700]},
    duration: {marginBottom: spacing.lg},
    outcomes: {color: common[700]},
    footnote: {marginTop: spacing.lg, color: common[550]},
  };
}
