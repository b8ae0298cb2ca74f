import {useEffect, useEffectEvent} from 'react';
import {View} from 'react-native';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {disableAndroidHardwareBackPress} from '@/ui/sheets/backDismiss';
import {ResultScreenModals} from './flow/ResultScreenModals';
import {ResultLessonReviewGate} from './lesson-review/ResultLessonReviewGate';
import {OrluneModal} from './orlune/OrluneModal';
import type {ResultScreenInput} from './resultInput';
import {ResultScene} from './scene/ResultScene';
import {useResultScreen} from './useResultScreen';

/** Follows every finished activity: what was learned, what was earned, and the way on. */
export function ResultScreen(input: ResultScreenInput) {
  const result = useResultScreen(input);

  // The back button goes forward here: behind the result lies a lesson that is over.
  const goOn = useEffectEvent(() => {
    if (result.showLessonReview) result.lessonReviewProps.onPressContinue();
    else if (result.isResultsSceneVisible && !result.sceneProps.isSpinnerVisible) {
      result.sceneProps.onMainButtonPress();
    }
  });
  useEffect(() => {
    const subscription = disableAndroidHardwareBackPress(goOn);
    return () => subscription.remove();
  }, []);

  if (result.showLessonReview) return <ResultLessonReviewGate {...result.lessonReviewProps} />;
  if (result.showOrluneModal) return <OrluneModal {...result.orluneModalProps} />;
  return (
    <VUSafeContainerView testID="ResultScene" ignoreBottomPadding={result.ignoreBottomPadding}>
      <View style={{flex: 1, alignItems: 'center'}}>
        {result.isResultsSceneVisible ? <ResultScene {...result.sceneProps} /> : null}
      </View>
      <ResultScreenModals {...result.modalsProps} />
    </VUSafeContainerView>
  );
}
