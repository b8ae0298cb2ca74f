import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';
import {
  leaveAuthQuitSignupConfirmed,
  leaveAuthQuitSignupModalOpened,
} from '@/account/auth/breadcrumbs';
import {ScreenViewNames} from '@/config/analytics/vocabulary';
import {ImageAssets} from '@/images/imageAssets';
import {useWindowSize} from '@/platform/device/windowSize';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {leaveOnboardingBreadcrumb} from '../breadcrumbs';
import {GoalEstimatorGraph} from '../goal/GoalEstimatorGraph';
import {useDatedPlanGoal} from './datedPlanGoal';
import {PlanFrame} from './PlanFrame';
import {getPersonalizedPlanTitle, resolvePersonalizedPlanBullets} from './personalizedPlan';
import {usePlanEstimate, useReportPlanView} from './usePlanEstimate';

/** The plan that the answers lead to: how long it takes, and what the learner will be able to do. */
export function PersonalizedPlanScreen({onNextScreen}: {onNextScreen: () => void}) {
  const navigation = useNavigation();
  const labels = useLabels();
  const text = useText();
  const {common} = useTheme().colors;
  const {width} = useWindowSize();
  const [isQuitOpen, setQuitOpen] = useState(false);
  const {choices, eta, language, graph} = usePlanEstimate();
  const bullets = resolvePersonalizedPlanBullets(choices.languageAspect, language, labels);
  const goal = useDatedPlanGoal(bullets, eta);

  useReportPlanView(
    'Onboarding: PersonalizedPlan mounted',
    ScreenViewNames.ONBOARDING_PERSONALIZED_PLAN,
  );

  const openQuit = () => {
    leaveAuthQuitSignupModalOpened({nativeLanguage: '', targetLanguage: ''});
    setQuitOpen(true);
  };
  useHardwareBackHandler(openQuit);

  return (
    <PlanFrame
      testID="PersonalizedPlanScreen"
      onBack={openQuit}
      buttonText={text('btn_continue')}
      buttonTestID="PersonalizedPlanScreen.ContinueButton"
      onPress={() => {
        leaveOnboardingBreadcrumb('Onboarding: PersonalizedPlan Continue pressed');
        onNextScreen();
      }}
    >
      <VUText
        variant="title.md"
        color={common[700]}
        accessibilityRole="header"
        testID="PersonalizedPlanScreen.Title"
        style={{marginBottom: spacing.md}}
      >
        {getPersonalizedPlanTitle(choices.name, labels)}
      </VUText>
      {goal.line ? (
        <Fact
          icon="target"
          label={text('txt_personalized_plan_goal')}
          testID="PersonalizedPlanScreen.GoalLabel"
          value={goal.line}
          valueTestID="PersonalizedPlanScreen.GoalValue"
        />
      ) : null}
      <Fact
        icon="duration"
        label={text('txt_personalized_plan_duration')}
        testID="PersonalizedPlanScreen.DurationLabel"
        value={text('txt_personalized_plan_duration_weeks', eta)}
        valueTestID="PersonalizedPlanScreen.DurationBadge"
      />
      <GoalEstimatorGraph
        graphWidth={width - 32}
        labelKickstart={graph.kickstart}
        labelConfidence={graph.confidence}
        txtGraphNow={text('txt_goal_estimator_graph_now')}
        txtGraphWeek2={text('txt_goal_estimator_graph_week2')}
        txtGraphWeekEnd={goal.tag || text('txt_personalized_plan_goal')}
        weekEndLabelVariant="goal"
      />
      <SectionLabel
        icon="target"
        label={text('txt_personalized_plan_results')}
        testID="PersonalizedPlanScreen.ResultsLabel"
      />
      <VUText
        variant="body.lg.emphasized"
        color={common[700]}
        testID="PersonalizedPlanScreen.OutcomesLabel"
      >
        {text('txt_personalized_plan_you_ll_able')}
      </VUText>
      {bullets.map(bullet => (
        <View
          key={bullet}
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            gap: spacing.sm,
            marginTop: spacing.base,
          }}
        >
          <ImageBase
            source={ImageAssets.IC_CHECK_CIRCLE_GREEN_24}
            alt="check"
            style={{width: icon.md, height: icon.md}}
          />
          <VUText
            variant="body.md.default"
            color={common[700]}
            testID="PersonalizedPlanScreen.Bullet"
            style={{flex: 1}}
          >
            {bullet}
          </VUText>
        </View>
      ))}
      <VUText
        variant="body.sm.default"
        color={common[550]}
        testID="PersonalizedPlanScreen.Footnote"
        style={{marginTop: spacing.lg}}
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
          leaveAuthQuitSignupConfirmed({nativeLanguage: '', targetLanguage: ''});
          leaveOnboardingBreadcrumb('Onboarding: PersonalizedPlan quit signup confirmed');
          navigation.goBack();
        }}
        secondaryBtnText={text('btn_cancel')}
      />
    </PlanFrame>
  );
}

function Fact({
  value,
  valueTestID,
  ...label
}: SectionLabelProps & {value: string; valueTestID: string}) {
  const {common} = useTheme().colors;
  return (
    <View style={{marginBottom: spacing.lg}}>
      <SectionLabel {...label} />
      <VUText variant="body.lg.emphasized" color={common[700]} testID={valueTestID}>
        {value}
      </VUText>
    </View>
  );
}

type SectionLabelProps = {icon: 'duration' | 'target'; label: string; testID: string};

function SectionLabel({icon: kind, label, testID}: SectionLabelProps) {
  const color = useTheme().colors.blueDark[400];
  return (
    <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.xs}}>
      <Svg width={12} height={12} viewBox="0 0 12 12" stroke={color} fill="none" aria-hidden>
        <Circle cx={6} cy={6} r={5} strokeWidth={kind === 'duration' ? 1.2 : 1} />
        {kind === 'duration' ? (
          <Path d="M6 3v3l2 1.5" strokeWidth={1.2} strokeLinecap="round" strokeLinejoin="round" />
        ) : (
          <>
            <Circle cx={6} cy={6} r={2.5} strokeWidth={1} />
            <Circle cx={6} cy={6} r={0.75} fill={color} stroke="none" />
          </>
        )}
      </Svg>
      <VUText variant="caption.emphasized" color={color} testID={testID}>
        {label}
      </VUText>
    </View>
  );
}
