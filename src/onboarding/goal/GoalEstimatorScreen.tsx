import {ScrollView, View} from 'react-native';
import {ScreenViewNames} from '@/config/analytics/vocabulary';
import {GamesBottomContainer} from '@/exercise/frame/GamesBottomContainer';
import {ImageAssets} from '@/images/imageAssets';
import {useWindowSize} from '@/platform/device/windowSize';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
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
import {GoalEstimatorGraph} from './GoalEstimatorGraph';

type GoalEstimatorScreenProps = {onNextScreen: () => void; onPreviousScreen: () => void};

/** How soon the learner will reach a first goal. */
export function GoalEstimatorScreen({onNextScreen, onPreviousScreen}: GoalEstimatorScreenProps) {
  const labels = useLabels();
  const text = useText();
  const {common} = useTheme().colors;
  const {width} = useWindowSize();
  const {choices, topSkill, eta, language, graph} = usePlanEstimate();

  useReportPlanView('Onboarding: GoalEstimator viewed', ScreenViewNames.ONBOARDING_GOAL_ESTIMATOR);

  return (
    <View testID="SurveyScreen.CustomBody" style={{flex: 1}}>
      <TopAppBar
        testID="SurveyScreen.CustomBody.TopBar"
        leadingImage={ImageAssets.NEW_ICON_ARROW_LEFT}
        onBackBtnPress={onPreviousScreen}
      />
      <ScrollView
        testID="GoalEstimatorScreen"
        style={{flex: 1}}
        contentContainerStyle={{paddingHorizontal: spacing.md, paddingBottom: spacing.md}}
      >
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
      </ScrollView>
      <GamesBottomContainer
        testID="SurveyScreen.ContinueButton"
        buttonText={text('btn_continue')}
        onPress={onNextScreen}
      />
    </View>
  );
}
