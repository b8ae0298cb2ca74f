import {useEffect, useState} from 'react';
import {isAppInTestingStage} from '@/backend/releaseStage';
import type {SpeakingGameProps} from '@/exercise/contract';
import {hasTesterHelp} from '@/platform/app/automation';
import {refreshNetworkState} from '@/platform/network/network';
import {getDebugCleanedRecognizedText} from '@/speaking/comparison/speakingPresets';
import {SpeakingPermissionModal} from '@/speaking/permissions/SpeakingPermissionModal';
import type {FailureCause} from '@/speaking/take/take';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import {DebugRecognizedText} from './DebugRecognizedText';
import {SpeakingGameBody} from './SpeakingGameBody';
import {SpeakingGamePreparingLesson} from './SpeakingGamePreparingLesson';
import {SpeakingSpinner} from './SpeakingSpinner';
import type {SpeakingBaseState} from './useAzureSpeakingBase';
import type {TakeCommands} from './useSpeakingTake';

const ERRORS = {
  keys: ['txt_speaking_error_general', 'txt_desc_speaking_error_general'],
  rateLimit: ['txt_speaking_rate_limit', 'txt_desc_speaking_rate_limit'],
  voiceCapture: ['txt_voice_capture_error', 'txt_voice_error_body'],
} as const satisfies Record<FailureCause, unknown>;

const OFFLINE = ['txt_internet_required', 'txt_internet_required_desc'] as const;

/** The exercise with what may lie over it. */
export function AzureSpeakingUnifiedChrome({
  game,
  base,
  take,
}: {
  game: SpeakingGameProps;
  base: SpeakingBaseState;
  take: TakeCommands;
}) {
  const text = useText();
  const {errorCause, isAssessing} = take.view;
  // The sheet keeps its texts while it closes.
  const [shownCause, setShownCause] = useState<FailureCause>('voiceCapture');
  if (errorCause && errorCause !== shownCause) setShownCause(errorCause);
  const isOffline = useAppSelector(uiSelectors.selectIsInternetReachable) === false;
  const [title, content] = isOffline ? OFFLINE : ERRORS[shownCause];
  useEffect(() => {
    // The store hears of a connection that was lost.
    if (errorCause) void refreshNetworkState();
  }, [errorCause]);

  if (base.isAzurePending) return <SpeakingGamePreparingLesson />;
  return (
    <>
      <SpeakingGameBody game={game} base={base} take={take}>
        {isAppInTestingStage() && hasTesterHelp ? (
          <HeardText game={game} base={base} take={take} />
        ) : null}
      </SpeakingGameBody>
      <SpeakingSpinner isLoading={isAssessing} />
      <SpeakingPermissionModal
        isPermissionGranted={base.isPermissionGranted}
        setIsPermissionGranted={base.setIsPermissionGranted}
      />
      <BottomSheetOptions
        testID="SpeakingErrorModal"
        variant="basic"
        isOpen={errorCause !== null}
        onClose={take.dismissError}
        title={text(title)}
        content={text(content)}
        primaryBtnText={text('random_test_modal_confirm_txt')}
        onPrimaryBtnPress={take.acknowledgeError}
      />
    </>
  );
}

function HeardText({
  game: {azureMode},
  base: {targetLanguageData, writtenNumbers},
  take,
}: Parameters<typeof AzureSpeakingUnifiedChrome>[0]) {
  const recognizedText = take.view.spokenText;
  return (
    <DebugRecognizedText
      testID={`SpeakingGameWithAzure${azureMode.toUpperCase()}.DebugRecognizedText`}
      recognizedText={recognizedText}
      cleanedRecognizedText={getDebugCleanedRecognizedText({
        azureMode,
        recognizedText,
        targetLanguageData,
        writtenNumbers,
      })}
    />
  );
}
