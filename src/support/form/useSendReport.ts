import {useState} from 'react';
import {isDeviceOnline} from '@/backend/connectivity';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {getIdsFromArray} from '@/lib/errorReportIds';
import {SUPPORT_EMAIL_ADDRESS} from '@/platform/addresses';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {
  selectCurrentUserID,
  selectNativeLanguageCode,
  selectTargetLanguage,
  selectUserName,
} from '@/store/slices/auth';
import {updateIsShowToast, updateToastMessage} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';
import {useText} from '@/ui/texts/useLabels';
import type {ReportedGame, ReportOption} from '../report/reportReasons';
import {sendErrorReportEmail} from '../report/sendReport';

type SentReport = {
  description: string;
  selectedOption: ReportOption;
  currentGame?: ReportedGame;
  screenShot?: string;
  onDone: () => void;
};

/** Sends a report and tells the learner how it went; `onDone` runs only when it has arrived. */
export function useSendReport() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const text = useText();
  const [isSending, setSending] = useState(false);

  const showToast = (message: string) => {
    dispatch(updateToastMessage(message));
    dispatch(updateIsShowToast(true));
  };
  const thank = () => showToast(text('txt_feedback_sent_thank_you'));

  async function deliver(report: SentReport) {
    const {description, selectedOption, currentGame = {}, screenShot = '', onDone} = report;
    const state = store.getState();
    const phrases = uiSelectors.selectErrorReportPhrases(state);
    const uid = selectCurrentUserID(state);
    const {chatbotNumber = '', gameId = '', gameType, lesson, lessonName, unit} = currentGame;
    // Otherwise the learner would read how the request failed.
    if (!(await isDeviceOnline())) throw new Error(text('modal_txt_internet_offline'));
    await sendErrorReportEmail(
      description,
      {
        chatbotNumber,
        currentGameAssetNames: phrases,
        gameId,
        gameType,
        lesson,
        lessonName,
        nativeLanguage: selectNativeLanguageCode(state),
        selectedOption: `${selectedOption.id} ${selectedOption.label}`,
        targetLanguage: selectTargetLanguage(state),
        unit,
      },
      {userID: uid},
      selectUserName(state),
      screenShot,
      onDone,
    );
    if (!gameId || !screenShot) return;
    dispatch(
      logEvent(AnalyticsEventName.REPORT_ERROR, {
        UID: uid,
        gameType,
        is_unique_course: uiSelectors.selectIsUniqueCourse(state),
        issue: selectedOption.id,
        lesson_id: String(currentGame.lessonCode ?? '').padStart(2, '0'),
        lesson_type: lessonName ?? '',
        screen_name: gameId,
        unit_id: unit ?? '',
        ...getIdsFromArray(phrases),
      }),
    );
  }

  const send = async (report: SentReport) => {
    setSending(true);
    try {
      await deliver(report);
      thank();
    } catch (error) {
      const reason = error instanceof Error ? error.message : 'Unknown error';
      showToast(
        `Couldn't send your report. Please email ${SUPPORT_EMAIL_ADDRESS}\n\nReason: ${reason}`,
      );
    }
    setSending(false);
  };
  return {isSending, send, thank};
}
