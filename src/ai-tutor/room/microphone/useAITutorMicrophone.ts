/*
 * Connects the microphone control to React state, the permission check, the local participant and
 * error reports. Presses go through toggleMicrophone into the control, and its onChange brings the
 * new state back for the next render.
 */
import {useState} from 'react';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {checkMicrophonePermission} from '@/ai-tutor/start/microphonePermission';
import type {LocalParticipant} from '@/platform/live-room/types';
import {createMicrophoneControl} from './microphoneControl';

/** The learner's voice on its way to the tutor. */
export function useAITutorMicrophone({
  lessonId,
  localParticipant,
  lockInput,
}: {
  lessonId: string;
  localParticipant: LocalParticipant;
  /** Called when the learner has ended a turn. */
  lockInput: () => void;
}) {
  const [{isRecording, isMicStarting}, setState] = useState({
    isRecording: false,
    isMicStarting: false,
  });
  const [isPermissionModalVisible, setIsPermissionModalVisible] = useState(false);
  // Made once, because the control counts its attempts across renders. Its callbacks keep the
  // participant and the lesson of the first render.
  const [control] = useState(() =>
    createMicrophoneControl({
      checkPermission: checkMicrophonePermission,
      setEnabled: isEnabled => localParticipant.setMicrophoneEnabled(isEnabled),
      onChange: setState,
      onPermissionMissing: () => setIsPermissionModalVisible(true),
      onError: (error, isEnabling) =>
        reportAITutorError(error, isEnabling ? 'roomMicrophoneStart' : 'roomMicrophoneMute', {
          lessonId,
        }),
    }),
  );

  return {
    isRecording,
    isMicStarting,
    isPermissionModalVisible,
    setIsPermissionModalVisible,
    async toggleMicrophone() {
      // While a first start is pending, isRecording is still false, so another press reaches
      // start, which ignores it. Only ending a turn here locks the input; endMicrophone leaves it
      // open.
      if (!isRecording) return control.start();
      control.end();
      lockInput();
    },
    /** Off, without waiting for an answer. */
    endMicrophone: control.end,
  };
}
