/*
 * Joins the state of the room to what the learner sees. useAITutorRoom supplies the microphone,
 * the practice and the transcript, useRoomQuit the way out, and the render hands their values and
 * callbacks to the header, transcript, voice controls, practice scene and sheets. The practice
 * scene is added after the conversation, which stays mounted beneath it. The result screen, in
 * contrast, takes the place of the whole view once the learner presses continue.
 */
import type {NavigationProp} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {selectAITutorLesson, selectAITutorLessonUnitNumber} from '@/ai-tutor/lessons/selectors';
import {getAITutorAnalyticsUnit, getAITutorUnitText} from '@/ai-tutor/lessons/unitValues';
import {AITutorPracticeScreen} from '@/ai-tutor/practice/AITutorPracticeScreen';
import {leaveAITutorRoomCompleted} from '@/ai-tutor/reporting/breadcrumbs';
import {AITutorResultScreen} from '@/ai-tutor/result/AITutorResultScreen';
import {AITutorInitialLoading} from '@/ai-tutor/room-controls/AITutorInitialLoading';
import {AITutorPracticeStartSheet} from '@/ai-tutor/room-controls/AITutorPracticeStartSheet';
import {AITutorPracticeWidgetCard} from '@/ai-tutor/room-controls/AITutorPracticeWidgetCard';
import {AITutorSayChip} from '@/ai-tutor/room-controls/AITutorSayChip';
import {AITutorVoiceControls} from '@/ai-tutor/room-controls/AITutorVoiceControls';
import {TranscriptView} from '@/ai-tutor/room-controls/TranscriptView';
import {useShownSpan} from '@/backend/useShownSpan';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {ScreenViewNames} from '@/config/analytics/vocabulary';
import type {HomeRoutes} from '@/navigation/routeParams';
import {SpeakingPermissionModal} from '@/speaking/permissions/SpeakingPermissionModal';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {RoomHeader} from './join/RoomHeader';
import {RoomQuitModals} from './quit/RoomQuitModals';
import {useRoomQuit} from './quit/useRoomQuit';
import {useAITutorRoom} from './useAITutorRoom';
import {useAITutorRoomStyles} from './useAITutorRoomStyles';

type AITutorRoomViewProps = {
  navigation: NavigationProp<HomeRoutes>;
  lessonId: string;
  isDeepLinkEntry: boolean;
};

/** The conversation with the tutor, with the practice that she may offer, and its result. */
export function AITutorRoomView({navigation, lessonId, isDeepLinkEntry}: AITutorRoomViewProps) {
  useShownSpan('AITutorRoomScreen');
  const text = useText();
  const styles = useAITutorRoomStyles();
  const dispatch = useAppDispatch();
  // The one source for the conversation and the practice scene alike: both get the same microphone
  // and romanisations, so switching between them loses nothing. RoomAccessory takes its fields
  // from this object too.
  const room = useAITutorRoom(lessonId);
  const {microphone, practice, practiceView} = room;
  // A lesson that is not in the store gives an empty title, so the practice scene gets a string in
  // either case.
  const lessonTitle = useAppSelector(selectAITutorLesson(lessonId))?.content.title ?? '';
  const unitNumber = useAppSelector(selectAITutorLessonUnitNumber(lessonId));
  const unitText = getAITutorUnitText(lessonId, unitNumber);
  // Date.now is passed without being called, so React runs it for the first render and keeps the
  // result. The time counts from the opening of this view, not from the tutor's first word.
  const [startedAt] = useState(Date.now);
  // Goes from false to true and is not set back in this view.
  const [isResultShown, setIsResultShown] = useState(false);
  // Undefined until the voice controls have been laid out, and TranscriptView then uses its
  // default of 104. Once they measure 180, say, the space at the end of the list becomes 180, so
  // the last line can scroll clear of them.
  const [bottomClearance, setBottomClearance] = useState<number>();

  // A function and not a value, so that the duration is taken when it is called: opened at 1,000
  // and called at 61,000, it gives 60,000 ms. Quitting and continuing share it.
  const describeSession = () => ({
    lessonId,
    sessionDurationMs: Date.now() - startedAt,
    unitId: unitText,
  });
  // The header's back press goes through this hook instead of navigating directly. Its isQuitting
  // also keeps the start sheet closed, so that the sheet and the quit modals don't compete for the
  // screen.
  const quit = useRoomQuit({
    navigation,
    lessonId,
    isDeepLinkEntry,
    analyticsUnit: getAITutorAnalyticsUnit(lessonId, unitNumber),
    describeSession,
    markQuit: practice.markQuit,
  });

  // Depends on dispatch alone, so the re-renders of a running conversation don't log the view
  // again.
  useEffect(() => {
    dispatch(logScreenViewEvent(ScreenViewNames.LEARNING_WITH_AI));
  }, [dispatch]);

  // Has to stand below the hooks: React needs the same hooks in each render, and an earlier return
  // would skip some when the result appears. Since this component stays mounted, the hooks above
  // go on running behind the result.
  if (isResultShown) return <AITutorResultScreen navigation={navigation} lessonId={lessonId} />;

  // The text appears in one place at a time: the practice scene gets it while visible, and the
  // accessory above the microphone gets undefined meanwhile.
  const sttErrorText = room.isSTTErrorShown ? text('txt_ai_tutor_stt_error') : undefined;
  // There may be no offer, which is why the card falls back to an empty title.
  const {offer} = practice.state;
  return (
    // What stands at its foot keeps its own distance to the edge.
    <VUSafeContainerView testID="AITutorRoomScreen" style={{paddingBottom: 0}}>
      {/* The scene covers the conversation. */}
      <View aria-hidden={practiceView.isPracticeScreenVisible} style={styles.container}>
        <RoomHeader
          lessonId={lessonId}
          completedPercentage={room.progress}
          onBackButtonPress={quit.handleBackPress}
        />
        {room.hasStarted ? (
          <TranscriptView
            allTranscriptions={practiceView.chatMessages}
            learnerRomanisations={room.learnerRomanisations}
            bottomClearance={bottomClearance}
            footerAfterId={practiceView.widgetAnchorId}
            footer={
              practiceView.isWidgetVisible ? (
                <AITutorPracticeWidgetCard
                  title={offer?.title ?? ''}
                  status={practiceView.widgetStatus}
                  onPress={practiceView.openStartSheet}
                />
              ) : null
            }
          />
        ) : (
          <AITutorInitialLoading />
        )}
        <AITutorVoiceControls
          isConversationEnded={room.isConversationEnded}
          isRecording={microphone.isRecording}
          isLoading={practiceView.isLoading || microphone.isMicStarting}
          accessory={
            <RoomAccessory
              room={room}
              sttErrorText={practiceView.isPracticeScreenVisible ? undefined : sttErrorText}
            />
          }
          onLayout={({nativeEvent}) => setBottomClearance(nativeEvent.layout.height)}
          onPress={microphone.toggleMicrophone}
          onContinuePress={() => {
            // Described at the press, so the time spent on the result screen doesn't count towards
            // the session.
            leaveAITutorRoomCompleted(describeSession());
            setIsResultShown(true);
          }}
        />
      </View>
      {practiceView.isPracticeScreenVisible ? (
        <AITutorPracticeScreen
          session={practice}
          zuliState={practiceView.zuliState}
          agentState={room.agentState}
          audioTrack={room.audioTrack}
          latestAgentLine={practiceView.latestAgentLine}
          messages={practiceView.practiceMessages}
          learnerRomanisations={room.learnerRomanisations}
          isRecording={microphone.isRecording}
          isLoading={practiceView.isLoading || microphone.isMicStarting}
          isMicStarting={microphone.isMicStarting}
          onToggleMic={microphone.toggleMicrophone}
          statusText={practiceView.statusText}
          sttErrorText={sttErrorText}
          lessonId={lessonId}
          lessonTitle={lessonTitle}
          onHearTip={room.noteHearTap}
        />
      ) : null}
      {practice.isEnabled ? (
        <AITutorPracticeStartSheet
          isOpen={practiceView.isStartSheetOpen && !quit.isQuitting}
          offer={offer}
          onStart={practice.startPractice}
          onSkip={practice.skipPractice}
          onSayPhrase={index => {
            // Noted as a tap to hear before the phrase is asked for; the practice scene reports
            // its tips through the same function.
            room.noteHearTap();
            practice.sayPhrase(index);
          }}
          onClose={practiceView.hideStartSheet}
        />
      ) : null}
      {microphone.isPermissionModalVisible ? (
        <SpeakingPermissionModal
          isPermissionGranted={microphone.isPermissionModalVisible}
          setIsPermissionGranted={microphone.setIsPermissionModalVisible}
        />
      ) : null}
      <RoomQuitModals quit={quit} lessonId={lessonId} unitText={unitText} />
    </VUSafeContainerView>
  );
}

/** Above the microphone: what to say, and that the tutor can't hear. */
function RoomAccessory({
  room: {sayChipLine, sayExpected},
  sttErrorText,
}: {
  /**
   * Taken from the hook's return type, so a renamed or changed field shows up here as a type
   * error.
   */
  room: Pick<ReturnType<typeof useAITutorRoom>, 'sayChipLine' | 'sayExpected'>;
  sttErrorText: string | undefined;
}) {
  const styles = useAITutorRoomStyles();
  // Null and not an empty View: a View without height would still be a child of the voice
  // controls, and their gap would leave a blank strip above the button.
  if (!sayChipLine && !sttErrorText) return null;
  return (
    <View style={{gap: spacing.sm}}>
      {sayChipLine ? <AITutorSayChip line={sayChipLine} onSay={sayExpected} /> : null}
      {sttErrorText ? (
        <VUText
          testID="AITutorRoomScreen.SttErrorMessage"
          variant="body.sm.default"
          role="alert"
          aria-live="polite"
          style={styles.sttError}
        >
          {sttErrorText}
        </VUText>
      ) : null}
    </View>
  );
}
