import {useState} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {logEvent} from '@/config/analytics/logEvent';
import {ScreenViewNames} from '@/config/analytics/vocabulary';
import {ImageAssets} from '@/images/imageAssets';
import {useReduceMotion} from '@/platform/system/reducedMotion';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectTargetLanguageName} from '@/store/selectors/languages';
import {selectChoices} from '@/store/slices/storage';
import {uiSelectors} from '@/store/slices/ui';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {ImageBase} from '@/ui/pictures/ImageBase';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {
  applySinglePlaceholder,
  applyTriplePlaceholder,
  studyTimeIdToMinutesLabel,
} from '../plan/planTexts';
import {useReportView} from '../useReportView';
import {HoldPledgeImmersionGlow} from './HoldPledgeImmersionGlow';
import {type HoldStatus, useHoldPledge} from './useHoldPledge';

const RING = 180;
const MASCOT = 120;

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
  const language = useAppSelector(selectTargetLanguageName);
  const isAppActive = useAppSelector(uiSelectors.selectAppState) === 'active';
  const isReduceMotion = useReduceMotion();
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

  useReportView('Onboarding: HoldPledge mounted', ScreenViewNames.HOLD_TO_PLEDGE, {
    isReduceMotion,
    studyTime,
    targetLanguage: language,
  });

  const isCommitted = status === 'committed';
  const textOpacity = isCommitted ? 0 : 1 - (progress / 100) * 0.94;
  const instruction = text(INSTRUCTIONS[status]);
  return (
    <View
      testID="HoldPledgeScreen"
      style={{flex: 1, overflow: 'hidden'}}
      onLayout={({nativeEvent: {layout}}) => setArea(layout)}
    >
      <HoldPledgeImmersionGlow
        centerX={center.x}
        centerY={center.y}
        containerWidth={area.width}
        containerHeight={area.height}
        progress={progress}
        ringDiameter={RING}
        status={status}
      />
      <View style={{opacity: isCommitted ? 0 : 1}}>
        <TopAppBar
          testID="HoldPledgeScreen.TopAppBar"
          leadingImage={ImageAssets.NEW_ICON_CLOSE}
          onBackBtnPress={isCommitted ? undefined : onPreviousScreen}
        />
      </View>
      <View
        aria-hidden={textOpacity < 0.04}
        style={{paddingHorizontal: spacing.md, opacity: textOpacity}}
      >
        <VUText
          variant="title.md"
          color={common[700]}
          accessibilityRole="header"
          testID="HoldPledgeScreen.Title"
        >
          {applySinglePlaceholder(text('txt_title_my_plan'), name)}
        </VUText>
        <VUText
          variant="body.lg.default"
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
      <View
        style={{flex: 1, minHeight: RING, alignItems: 'center', justifyContent: 'center'}}
        onLayout={({nativeEvent: {layout}}) =>
          setCenter({x: layout.x + layout.width / 2, y: layout.y + layout.height / 2})
        }
      >
        <Pressable
          testID="HoldPledgeScreen.HoldTarget"
          accessibilityRole="button"
          accessibilityLabel={text(isReduceMotion ? 'txt_tap_vantu' : 'txt_tap_hold')}
          accessibilityHint={instruction}
          onPress={isReduceMotion ? hold.triggerAccessibilityTap : undefined}
          onPressIn={hold.beginHold}
          onPressOut={hold.releaseHold}
          style={[styles.ring, {backgroundColor: common[50]}]}
        >
          {/* A finger that rests on a picture would open the browser's menu for it. */}
          <View style={{pointerEvents: 'none'}}>
            <ImageBase
              source={ImageAssets.VANTU_AVATAR_WITH_HAT}
              alt="Vantu mascot"
              testID="HoldPledgeScreen.Mascot"
              resizeMode="contain"
              style={{width: MASCOT, height: MASCOT}}
            />
          </View>
        </Pressable>
      </View>
      <VUText
        variant="body.md.emphasized"
        color={status === 'almost' || isCommitted ? common[50] : common[700]}
        testID="HoldPledgeScreen.Instruction"
        style={{textAlign: 'center', padding: spacing.md, paddingBottom: spacing.xl}}
      >
        {instruction}
      </VUText>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    width: RING,
    height: RING,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    boxShadow: '0 0 44px rgba(255, 153, 0, 0.6), 0 0 20px rgba(255, 153, 0, 0.7)',
    userSelect: 'none',
  },
});
