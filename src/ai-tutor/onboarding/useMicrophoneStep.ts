import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {checkMicrophonePermission, MICROPHONE} from '@/ai-tutor/start/microphonePermission';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {
  checkPermission,
  type PermissionStatus,
  requestPermission,
} from '@/platform/system/permissions';
import {openAppSettings} from '@/platform/system/settingsPages';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';

/** Ends once, with whether the learner may be heard; by itself when they already are. */
export function useMicrophoneStep(onComplete: (isGranted: boolean) => void) {
  const [status, setStatus] = useState<PermissionStatus>();
  const [isRequesting, setIsRequesting] = useState(false);
  const [isCompleted, setIsCompleted] = useState(false);
  const isOver = useRef(false);
  const isAppActive = useAppSelector(uiSelectors.selectAppState) === 'active';

  function complete(isGranted: boolean) {
    if (isOver.current) return;
    isOver.current = true;
    setIsCompleted(true);
    onComplete(isGranted);
  }

  async function look(): Promise<boolean> {
    const found = await checkMicrophonePermission();
    setStatus(found);
    if (found === 'granted') complete(true);
    return found === 'granted';
  }

  const lookAgain = useEffectEvent(look);
  // The way back from the system's settings is no change of focus inside the app.
  useFocusEffect(
    useCallback(() => {
      if (isAppActive) void lookAgain();
    }, [isAppActive]),
  );
  useEffect(
    () => () => {
      isOver.current = true;
    },
    [],
  );

  async function request() {
    setIsRequesting(true);
    const isGranted = await requestMicrophone();
    setIsRequesting(false);
    complete(isGranted);
  }

  async function openSettings() {
    // A browser's permission changes beside the address, without leaving the page.
    if (await look()) return;
    await openAppSettings().catch(error => reportAITutorError(error, 'onboardingPermission'));
  }

  const isBlocked = status === 'blocked';
  return {isBlocked, isCompleted, isRequesting, goOn: isBlocked ? openSettings : request};
}

async function requestMicrophone(): Promise<boolean> {
  try {
    const known = await checkPermission(MICROPHONE);
    const isGranted = known === 'granted' || (await requestPermission(MICROPHONE)) === 'granted';
    updateUserProperties({microphone_access: isGranted ? 'allowed' : 'denied'});
    return isGranted;
  } catch (error) {
    reportAITutorError(error, 'onboardingPermission');
    return false;
  }
}
