/*
 * Shows, as one step of the survey, how long the first goal is likely to take. The outer component
 * hands its two navigation callbacks to `SurveyScreen` and supplies the body. The body takes the
 * choices, the estimate and the graph captions from a single hook and spreads them over header,
 * graph and footnote. Header and last graph label use the same `eta`, so they can't name different
 * weeks.
 */
import {View} from 'react-native';
import {ScreenViewNames} from '@/config/analytics/vocabulary';
import {useWindowSize} from '@/platform/device/windowSize';
import {TopAppBarContextContent} from '@/ui/navigation/TopAppBarContextContent';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {
  applySinglePlaceholder,
  applyTriplePlaceholder,
  getGoalLabel,
  studyTimeIdToMinutesLabel,
} from '../plan/planTexts';
import {usePlanEstimate, useReportPlanView} from '../plan/usePlanEstimate';
import {SurveyScreen} from '../survey/SurveyScreen';
import {SCREEN} from '../survey/surveyContent';
import {GoalEstimatorGraph} from './GoalEstimatorGraph';

type GoalEstimatorScreenProps = {onNextScreen: () => void; onPreviousScreen: () => void};

/** How soon the learner will reach a first goal. */
export const GoalEstimatorScreen = (way: GoalEstimatorScreenProps) => (
  <SurveyScreen
    screen={SCREEN.GOAL_ESTIMATOR}
    customBody={<GoalEstimatorSurveyContent />}
    {...way}
  />
);

function GoalEstimatorSurveyContent() {
  const labels = useLabels();
  const text = useText();
  const {common} = useTheme().colors;
  const {width} = useWindowSize();
  const {choices, topSkill, eta, language, graph} = usePlanEstimate();

  // Reported from the body, so nothing is sent until `SurveyScreen` has rendered it.
  useReportPlanView('Onboarding: GoalEstimator viewed', ScreenViewNames.ONBOARDING_GOAL_ESTIMATOR);

  // The header template receives study time, goal and `eta` in that order, so its placeholders
  // must expect them so. Both filled texts come from the raw `labels`, since the helpers put the
  // values in. A missing header label leaves the description template empty, while a missing week
  // label falls back to English: an `eta` of 8 gives 'Week 8'. The graph takes the window less 32,
  // up to its drawn size: a window of 360 gives 328 and one of 800 gives 343.
  return (
    <View testID="GoalEstimatorScreen">
      <TopAppBarContextContent
        testID="GoalEstimatorScreen.Header"
        title={{
          text: text('txt_goal_estimator_headline'),
          description: applyTriplePlaceholder(
            labels.txt_goal_estimator_context ?? '',
            studyTimeIdToMinutesLabel(choices.studyTime),
            getGoalLabel(labels, topSkill, language),
            eta,
          ),
        }}
      />
      <View style={{height: spacing.md}} />
      <GoalEstimatorGraph
        graphWidth={Math.min(width - 32, 343)}
        labelKickstart={graph.kickstart}
        labelConfidence={graph.confidence}
        txtGraphNow={text('txt_goal_estimator_graph_now')}
        txtGraphWeek2={text('txt_goal_estimator_graph_week2')}
        txtGraphWeekEnd={applySinglePlaceholder(
          labels.txt_goal_estimator_graph_week_end ?? 'Week %1$s',
          eta,
        )}
      />
      <VUText variant="body.sm.default" color={common[550]} testID="GoalEstimatorScreen.Footnote">
        {text('txt_goal_estimator_footnote')}
      </VUText>
    </View>
  );
}
