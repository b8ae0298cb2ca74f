import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isIOS} from '@/platform/platformConstant';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {InternetRequiredSheet} from '@/ui/sheets/InternetRequiredSheet';
import {spacing} from '@/ui/theme/tokens';
import {RestartSheet} from './flow/RestartSheet';
import {ResultScreenModals} from './flow/ResultScreenModals';
import {ResultLessonReviewGate} from './lesson-review/ResultLessonReviewGate';
import {OrluneModal} from './orlune/OrluneModal';
import type {ResultScreenInput} from './resultInput';
import {ResultScene} from './scene/ResultScene';
import {useResultScreen} from './useResultScreen';

/** Follows every finished activity: what was learned, what was earned, and the way on. */
export function ResultScreen(input: ResultScreenInput) {
  const result = useResultScreen(input);
  const {place, shown, isResultShown} = result.wayOut;
  const {bottom} = useSafeAreaInsets();

  // The back button goes forward here: behind the result lies a lesson that is over.
  useHardwareBackHandler(() => {
    if (place === 'review') result.lessonReviewProps.onPressContinue();
    else if (place === 'summary') result.wayOut.goOn();
  });

  if (place === 'review') {
    return (
      <>
        <ResultLessonReviewGate {...result.lessonReviewProps} />
        <InternetRequiredSheet />
      </>
    );
  }
  if (shown === 'promotion') return <OrluneModal {...result.orluneModalProps} />;
  return (
    <VUSafeContainerView
      testID="ResultScene"
      style={{paddingBottom: isIOS ? spacing.lg : bottom + spacing.xs}}
    >
      <View style={{flex: 1, alignItems: 'center'}}>
        {isResultShown ? <ResultScene {...result.sceneProps} /> : null}
      </View>
      <RestartSheet {...result.restartSheetProps} />
      <ResultScreenModals {...result.modalsProps} />
    </VUSafeContainerView>
  );
}
