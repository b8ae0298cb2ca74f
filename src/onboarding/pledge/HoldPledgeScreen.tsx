import {useState} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {logEvent} from '@/config/analytics/logEvent';
import {ScreenViewNames} from '@/config/analytics/vocabulary';
import {ImageAssets} from '@/images/imageAssets';
import {useWindowSize} from '@/platform/device/windowSize';
import {useReduceMotion} from '@/platform/system/reducedMotion';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectChoices} from '@/store/slices/storage';
import {uiSelectors} from '@/store/slices/ui';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {
  applySinglePlaceholder,
  applyTriplePlaceholder,
  studyTimeIdToMinutesLabel,
} from '../plan/planTexts';
import {usePlanCourseName} from '../plan/usePlanCourseName';
import {useReportView} from '../useReportView';
import {HoldPledgeHeroRing} from './HoldPledgeHeroRing';
import {HoldPledgeImmersionGlow} from './HoldPledgeImmersionGlow';
import {
  getHoldPledgeHeroPressableCapWidth,
  getHoldPledgeTextColumnMaxWidth,
} from './holdPledgeLayout';
import {type HoldStatus, useHoldPledge} from './useHoldPledge';

const RING = 180;

const INSTRUCTIONS: Record<HoldStatus, LabelKey> = {
  accessibility: 'txt_tap_vantu',
  holding: 'txt_keep_holding',
  almost: 'txt_almost_there',
  committed: 'txt_committed',
  oops: 'txt_hold_longer',
  idle: 'txt_tap_hold',
};

type HoldPledgeScreenProps = {onNextScreen: () => void; onPreviousScreen: () => void};

/** The learner's plan as a promise, which is given by holding the mascot. */
export function HoldPledgeScreen({onNextScreen, onPreviousScreen}: HoldPledgeScreenProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {common} = useTheme().colors;
  const {name, studyTime} = useAppSelector(selectChoices);
  const language = usePlanCourseName();
  const isAppActive = useAppSelector(uiSelectors.selectAppState) === 'active';
  const isReduceMotion = useReduceMotion();
  const {bottom} = useSafeAreaInsets();
  const [area, setArea] = useState({width: 0, height: 0});
  const [center, setCenter] = useState({x: 0, y: 0});
  const hold = useHoldPledge({
    isAccessibilityFallback: isReduceMotion,
    isAppActive,
    onStartHolding: () => dispatch(logEvent('start_holding_pledge')),
    onReleaseEarly: progress_pct => dispatch(logEvent('release_holding_early', {progress_pct})),
    onCompleted: () => dispatch(logEvent('ab2606_hold_completed')),
    onAccessibilityTap: () => dispatch(logEvent('tap_to_pledge')),
    onAdvance: onNextScreen,
  });
  const {status, progress} = hold;
  const textWidth = getHoldPledgeTextColumnMaxWidth(useWindowSize().width);

  useReportView('Onboarding: HoldPledge mounted', ScreenViewNames.HOLD_TO_PLEDGE, {
    isReduceMotion,
    studyTime,
    targetLanguage: language,
  });

  const isCommitted = status === 'committed';
  const textOpacity = isCommitted ? 0 : 1 - (progress / 100) * 0.94;
  const instruction = text(INSTRUCTIONS[status]);
  return (
    <View style={{flex: 1, overflow: 'hidden'}}>
      <View style={{zIndex: 1}}>
        <TopAppBar
          testID="HoldPledgeScreen.TopAppBar"
          leadingImage={ImageAssets.NEW_ICON_CLOSE}
          leadingImageStyle={isCommitted && {tintColor: common[50]}}
          onBackBtnPress={onPreviousScreen}
        />
      </View>
      <View
        testID="HoldPledgeScreen"
        style={{minHeight: '65%', marginVertical: 'auto'}}
        onLayout={({nativeEvent: {layout}}) => setArea(layout)}
      >
        <View
          aria-hidden={textOpacity < 0.04}
          style={{
            alignSelf: 'center',
            width: '100%',
            maxWidth: textWidth,
            opacity: textOpacity,
          }}
        >
          <VUText
            variant="heading.h3"
            color={common[700]}
            accessibilityRole="header"
            testID="HoldPledgeScreen.Title"
          >
            {applySinglePlaceholder(text('txt_title_my_plan'), name)}
          </VUText>
          <VUText
            variant="body.sm.default"
            color={common[700]}
            testID="HoldPledgeScreen.PledgeText"
            style={{marginTop: spacing.xs}}
          >
            {applyTriplePlaceholder(
              text('txt_desc_my_plan'),
              name,
              studyTime && studyTimeIdToMinutesLabel(studyTime),
              language,
            )}
          </VUText>
        </View>
        <HoldPledgeImmersionGlow
          centerX={center.x}
          centerY={center.y}
          containerWidth={area.width}
          containerHeight={area.height}
          progress={progress}
          ringDiameter={RING}
          status={status}
        />
        <View
          style={{flex: 1, minHeight: RING, alignItems: 'center', justifyContent: 'center'}}
          onLayout={({nativeEvent: {layout}}) =>
            setCenter({x: layout.x + layout.width / 2, y: layout.y + layout.height / 2})
          }
        >
          <HoldPledgeHeroRing
            accessibilityLabel={text(isReduceMotion ? 'txt_tap_vantu' : 'txt_tap_hold')}
            accessibilityHint={instruction}
            onPress={isReduceMotion ? hold.triggerAccessibilityTap : undefined}
            onPressIn={hold.beginHold}
            onPressOut={hold.releaseHold}
            pressableMaxWidth={getHoldPledgeHeroPressableCapWidth(textWidth)}
            ringMax={RING}
            surfaceColor={common[50]}
          />
        </View>
        <VUText
          variant="body.sm.emphasized"
          color={status === 'almost' || isCommitted ? common[50] : common[700]}
          testID="HoldPledgeScreen.Instruction"
          style={{textAlign: 'center', padding: spacing.md, paddingBottom: bottom + spacing.md}}
        >
          {instruction}
        </VUText>
      </View>
    </View>
  );
}
