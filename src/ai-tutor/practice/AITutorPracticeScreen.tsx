import {useState} from 'react';
import {KeyboardAvoidingView, View} from 'react-native';
import type {PracticeSession, ZuliState} from '@/ai-tutor/room/practice-session/practiceTypes';
import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';
import {ImageAssets} from '@/images/imageAssets';
import {useOptionalLiveRoom} from '@/platform/live-room/LiveRoomProvider';
import type {AgentState, VoiceTrack} from '@/platform/live-room/types';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {VUText} from '@/ui/typography/VUText';
import {AITutorPracticeSubtitleCard} from './AITutorPracticeSubtitleCard';
import {AITutorPracticeBottomBar} from './bottom-bar/AITutorPracticeBottomBar';
import {AITutorPracticeTextInput} from './bottom-bar/AITutorPracticeTextInput';
import {useIsKeyboardShown} from './bottom-bar/useIsKeyboardShown';
import {
  applyLineSettings,
  formatPracticeLine,
  parsePracticeLine,
  type ShownParts,
} from './line/practiceLine';
import {useAITutorPracticeLineSettings} from './line/useAITutorPracticeLineSettings';
import {useAITutorPracticeNudge} from './nudge/useAITutorPracticeNudge';
import type {OpenPanel} from './openPanel';
import {PracticeScene} from './PracticeScene';
import {AITutorPracticeSheets} from './sheets/AITutorPracticeSheets';
import {AITutorPracticeTopBar} from './top-bar/AITutorPracticeTopBar';
import {useAITutorPracticeScreenStyles} from './useAITutorPracticeScreenStyles';

type AITutorPracticeScreenProps = {
  session: PracticeSession;
  zuliState: ZuliState;
  agentState: AgentState;
  audioTrack: VoiceTrack | undefined;
  /** Since the practice has started, as the tutor wrote it; empty before. */
  latestAgentLine: string;
  messages: readonly TranscriptLine[];
  learnerRomanisations: ReadonlyMap<string, string> | undefined;
  isRecording: boolean;
  /** The learner can't answer yet. */
  isLoading: boolean;
  isMicStarting?: boolean;
  onToggleMic: () => void;
  statusText: string;
  /** In place of the status. */
  sttErrorText?: string;
  lessonId: string;
  lessonTitle: string;
  /** The learner asked to hear a phrase. */
  onHearTip?: () => void;
};

/** A short role-play with Zuli, over the conversation. */
export function AITutorPracticeScreen({
  session,
  zuliState,
  agentState,
  audioTrack,
  latestAgentLine,
  messages,
  learnerRomanisations,
  isRecording,
  isLoading,
  isMicStarting = false,
  onToggleMic,
  statusText,
  sttErrorText,
  lessonId,
  lessonTitle,
  onHearTip,
}: AITutorPracticeScreenProps) {
  const text = useText();
  const styles = useAITutorPracticeScreenStyles();
  const {common, error} = useTheme().colors;
  const lineSettings = useAITutorPracticeLineSettings();
  const isKeyboardShown = useIsKeyboardShown();
  const [openPanel, setOpenPanel] = useState<OpenPanel>('none');
  const [draft, setDraft] = useState('');

  const {phase, offer, stepsDone} = session.state;
  const isCompleted = phase === 'completed';
  const isTyping = openPanel === 'keyboard';
  // Who presses the button now turns the microphone off. The hint only keeps its place.
  const isHintFollowed =
    isRecording && !isTyping && !sttErrorText && statusText === text('txt_press_mic_button');
  const runningStep = stepsDone.indexOf(false);
  const tip = applyLineSettings(offer?.phrases[runningStep], lineSettings);
  const nudge = useAITutorPracticeNudge({
    isRunning: phase === 'running',
    agentState,
    isRecording: isRecording || isMicStarting,
    openPanel,
    hasDraft: draft !== '',
    learnerLineCount: messages.filter(({isUser}) => isUser).length,
    phraseIndex: tip ? runningStep : -1,
    lessonId,
    localParticipant: useOptionalLiveRoom()?.localParticipant,
  });

  const send = async (answer: string) => {
    await session.sendTypedAnswer(answer);
    setDraft(current => (current === answer ? '' : current));
  };

  return (
    <KeyboardAvoidingView
      behavior="padding"
      testID="AITutorPracticeScreen"
      style={styles.container}
    >
      <AITutorPracticeTopBar
        title={offer?.title}
        stepsDone={stepsDone}
        isCompleted={isCompleted}
        onOpenProgress={() => setOpenPanel('progress')}
        onOpenSettings={() => setOpenPanel('settings')}
      />
      <View style={{flex: 1}}>
        <PracticeScene zuliState={zuliState} audioTrack={audioTrack} lessonId={lessonId}>
          {latestAgentLine ? <Subtitle line={latestAgentLine} settings={lineSettings} /> : null}
          {isCompleted ? null : (
            <View
              aria-hidden={isHintFollowed}
              style={[styles.statusPill, isHintFollowed && {opacity: 0}]}
            >
              {sttErrorText ? (
                <VUText
                  testID="AITutorPracticeScreen.SttErrorMessage"
                  variant="label.sm"
                  role="alert"
                  aria-live="polite"
                  color={error[500]}
                  style={styles.sttError}
                >
                  {sttErrorText}
                </VUText>
              ) : (
                <VUText variant="label.sm" color={common[550]}>
                  {isTyping ? text('txt_type_your_answer') : statusText}
                </VUText>
              )}
            </View>
          )}
        </PracticeScene>
        {isCompleted ? (
          <PressableBase
            testID="AITutorPracticeScreen.ChatHistory"
            accessibilityRole="button"
            accessibilityLabel={text('txt_chat_history')}
            isFullWidth={false}
            onPress={() => setOpenPanel('history')}
            style={styles.historyButton}
          >
            <ImageBase source={ImageAssets.ICON_TUTOR_HISTORY} style={styles.historyIcon} />
          </PressableBase>
        ) : null}
      </View>
      {isCompleted ? (
        <View style={[styles.footer, styles.buttons]}>
          <VUText variant="label.md" color={common[700]} style={{textAlign: 'center'}}>
            {text('txt_conversation_completed')}
          </VUText>
          <ButtonLarge testID="AITutorPracticeScreen.Continue" onPress={session.continueToChat}>
            {text('btn_continue')}
          </ButtonLarge>
        </View>
      ) : isTyping ? (
        <View style={isKeyboardShown ? styles.footerInput : styles.footerInputDocked}>
          <AITutorPracticeTextInput
            isOpen
            text={draft}
            onChangeText={setDraft}
            onSend={send}
            onClose={() => setOpenPanel(current => (current === 'keyboard' ? 'none' : current))}
          />
        </View>
      ) : (
        <View style={styles.footer}>
          <AITutorPracticeBottomBar
            isRecording={isRecording}
            isLoading={isLoading}
            isKeyboardDisabled={phase === 'starting' || isMicStarting}
            tip={tip}
            isTipsOpen={nudge.isTipsOpen}
            onToggleTips={nudge.toggleTips}
            onHearTip={() => {
              nudge.hearTip();
              onHearTip?.();
            }}
            onKeyboard={() => {
              if (isRecording) onToggleMic();
              setOpenPanel('keyboard');
            }}
            onToggleMic={onToggleMic}
            onHistory={() => setOpenPanel('history')}
            onHangUp={() => setOpenPanel('finish')}
          />
        </View>
      )}
      <AITutorPracticeSheets
        openPanel={openPanel}
        setOpenPanel={setOpenPanel}
        session={session}
        messages={messages}
        learnerRomanisations={learnerRomanisations}
        lineSettings={lineSettings}
        lessonId={lessonId}
        lessonTitle={lessonTitle}
      />
    </KeyboardAvoidingView>
  );
}

/** The line to answer, or to repeat; whatever else the tutor says stands as it is. */
function Subtitle({line, settings}: {line: string; settings: ShownParts}) {
  const parts = applyLineSettings(parsePracticeLine(line), settings);
  if (!parts) return <AITutorPracticeSubtitleCard text={formatPracticeLine(line)} />;
  const {th, ro, en} = parts;
  return <AITutorPracticeSubtitleCard text={th} secondary={ro} translation={en && `(${en})`} />;
}
