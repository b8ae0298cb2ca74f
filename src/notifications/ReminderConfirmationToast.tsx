import {useIsFocused} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {
  selectIsReopenApp,
  selectIsShowToast,
  selectToastMessage,
  updateIsShowToast,
  updateToastMessage,
} from '@/store/slices/localSettings';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {Toast} from '@/ui/feedback/Toast';
import {useLoadedWhen} from '@/ui/useLoadedWhen';
import {useNotificationPromptText} from './ask/promptLabels';
import {selectIsAlarmPromptDue} from './schedule/exactAlarms';

const loadEditor = () => import('./picker/ReminderModal');

/**
 * Tells once of a reminder that was set up for the learner, who can change it at once. Several
 * screens hold it; the one in front speaks, as soon as no other toast does.
 */
export function ReminderConfirmationToast() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const text = useNotificationPromptText();
  const isFocused = useIsFocused();
  const time = useAppSelector(uiSelectors.selectReminderSnackbarTime);
  const isToastShown = useAppSelector(selectIsShowToast);
  const message = useAppSelector(selectToastMessage);
  const [isEditorOpen, setEditorOpen] = useState(false);
  const editor = useLoadedWhen(isEditorOpen, loadEditor);
  const hasBeenSeen = useRef(false);
  // A sheet over the screen comes first.
  const isAlarmPromptDue = useAppSelector(
    state => selectIsReopenApp(state) && selectIsAlarmPromptDue(state),
  );
  const confirmation = time ? text('snackbar', time) : '';
  const isConfirmation = !!confirmation && message === confirmation;

  // Whichever screen has posted it, and may be gone by now: once it was seen, it is over.
  useEffect(() => {
    if (isToastShown) {
      hasBeenSeen.current = isConfirmation;
    } else if (hasBeenSeen.current) {
      hasBeenSeen.current = false;
      dispatch(uiActions.setReminderSnackbarTime(null));
    }
  }, [isToastShown, isConfirmation, dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the end of another toast is the occasion
  useEffect(() => {
    // What the screen shows may be older than what another screen has just done.
    const state = store.getState();
    const isDue = isFocused && confirmation && uiSelectors.selectReminderSnackbarTime(state);
    if (!isDue || isAlarmPromptDue || selectIsShowToast(state)) return;
    dispatch(updateToastMessage(confirmation));
    dispatch(updateIsShowToast(true));
  }, [isFocused, confirmation, isAlarmPromptDue, isToastShown, store, dispatch]);

  return (
    <>
      <Toast
        isActionButtonVisible={isConfirmation}
        actionText={isConfirmation ? text('changeAction') : undefined}
        onActionPress={() => setEditorOpen(true)}
      />
      {editor ? (
        <editor.ReminderModal
          reminderModalVisible={isEditorOpen}
          onPressCloseModal={setEditorOpen}
          testID="ReminderConfirmationToast.Modal"
        />
      ) : null}
    </>
  );
}
