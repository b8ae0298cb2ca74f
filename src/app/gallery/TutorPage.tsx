import type {NavigationProp} from '@react-navigation/native';
import {type ReactNode, use, useEffect, useState} from 'react';
import {type LayoutChangeEvent, View} from 'react-native';
import {useSharedValue} from 'react-native-reanimated';
import {AITutorPracticeScreen} from '@/ai-tutor/practice/AITutorPracticeScreen';
import {AITutorResultScreen} from '@/ai-tutor/result/AITutorResultScreen';
import type {
  PracticeSession,
  PracticeSessionState,
  ZuliState,
} from '@/ai-tutor/room/practice-session/practiceTypes';
import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';
import {AITutorInitialLoading} from '@/ai-tutor/room-controls/AITutorInitialLoading';
import {AITutorPracticeStartSheet} from '@/ai-tutor/room-controls/AITutorPracticeStartSheet';
import {AITutorPracticeWidgetCard} from '@/ai-tutor/room-controls/AITutorPracticeWidgetCard';
import {AITutorSayChip} from '@/ai-tutor/room-controls/AITutorSayChip';
import {AITutorVoiceControls} from '@/ai-tutor/room-controls/AITutorVoiceControls';
import {TranscriptView} from '@/ai-tutor/room-controls/TranscriptView';
import {ZuliTalking} from '@/images/characters/ZuliTalking';
import {ZULI_MOUTHS} from '@/images/characters/zuliMouths';
import type {HomeRoutes} from '@/navigation/routeParams';
import {useText} from '@/ui/texts/useLabels';
import {VUText} from '@/ui/typography/VUText';
import {babble} from './babble';
import {SampleContext, useSample} from './samples';

const OFFER = {
  lesson_id: 'th-u01',
  scene_id: 'cafe',
  title: 'Order a coffee',
  place: 'A small café in Chiang Mai',
  goal: 'Greet Zuli, order an iced coffee and thank her.',
  steps: ['Say hello', 'Order an iced coffee', 'Say thank you'] as [string, string, string],
  phrases: [
    {th: 'สวัสดี ครับ', ro: 'sà-wàt-dii khráp', en: 'Hello'},
    {
      th: 'ขอ กาแฟ เย็น หนึ่ง แก้ว ครับ',
      ro: 'khɔ̌ɔ kaa-fɛɛ yen nʉ̀ng kɛ̂ɛw khráp',
      en: 'One iced coffee, please',
    },
    {th: 'ขอบคุณ มาก ครับ', ro: 'khɔ̀ɔp-khun mâak khráp', en: 'Thank you very much'},
  ] as PhrasesOfOffer,
  can_say_phrases: true,
};
type PhrasesOfOffer = NonNullable<PracticeSessionState['offer']>['phrases'];

const LINES = [
  ['Hi! I am Zuli. Today we meet in a café. Say: สวัสดี ครับ (sà-wàt-dii khráp){Hello}', false],
  ['สวัสดี ครับ', true],
  [
    'Very good! What would you like to drink? Say: ขอ กาแฟ เย็น หนึ่ง แก้ว ครับ (khɔ̌ɔ kaa-fɛɛ yen nʉ̀ng kɛ̂ɛw khráp){One iced coffee, please}',
    false,
  ],
] as const;
const MESSAGES: TranscriptLine[] = LINES.map(([message, isUser], index) => ({
  id: String(index),
  index,
  isUser,
  message,
  timestamp: index,
}));
const ROMANISATIONS = new Map([['1', 'sà-wàt-dii khráp']]);

const NO_NAVIGATION = {dispatch() {}} as unknown as NavigationProp<HomeRoutes>;

/** The tutor's room without a tutor. `&state=` picks what shows; `speaking` is the practice that moves. */
export function TutorPage() {
  const [query] = useState(() => new URLSearchParams(location.search));
  const state = query.get('state') ?? 'speaking';
  const text = useText();
  const sample = useSample();
  const [isOpen, setOpen] = useState(true);
  const [clearance, setClearance] = useState<number>();
  const doNothing = () => {};
  const controls = {
    isConversationEnded: false,
    isLoading: false,
    isRecording: false,
    onLayout: ({nativeEvent}: LayoutChangeEvent) => setClearance(nativeEvent.layout.height),
    onContinuePress: doNothing,
    onPress: doNothing,
  };
  const chat = (footer?: ReactNode) => (
    <TranscriptView
      allTranscriptions={MESSAGES}
      learnerRomanisations={ROMANISATIONS}
      footer={footer}
      footerAfterId="0"
      bottomClearance={clearance}
    />
  );
  const card = (status: 'start' | 'completed' | 'skipped') => (
    <AITutorPracticeWidgetCard title={OFFER.title} status={status} onPress={() => setOpen(true)} />
  );
  switch (state) {
    case 'result':
      return <AITutorResultScreen navigation={NO_NAVIGATION} lessonId="" />;
    case 'mouths':
      return (
        <View style={{flexDirection: 'row', flexWrap: 'wrap'}}>
          {ZULI_MOUTHS.map((mouth, viseme) => (
            <Mouth key={`${mouth.open} ${mouth.width}`} viseme={viseme} />
          ))}
        </View>
      );
    case 'loading':
      return (
        <View style={{flex: 1}}>
          <AITutorInitialLoading />
          <AITutorVoiceControls {...controls} isLoading />
        </View>
      );
    case 'chat':
      return (
        <View style={{flex: 1}}>
          {chat(card('start'))}
          <AITutorVoiceControls
            {...controls}
            accessory={<AITutorSayChip line={OFFER.phrases[1]} onSay={doNothing} />}
          />
        </View>
      );
    case 'listening-chat':
      return (
        <View style={{flex: 1}}>
          {chat(card('skipped'))}
          <AITutorVoiceControls {...controls} isRecording />
        </View>
      );
    case 'ended':
      return (
        <View style={{flex: 1}}>
          {chat(card('completed'))}
          <AITutorVoiceControls {...controls} isConversationEnded />
        </View>
      );
    case 'offer':
      return (
        <View style={{flex: 1}}>
          {chat(card('start'))}
          <AITutorVoiceControls {...controls} />
          <AITutorPracticeStartSheet
            isOpen={isOpen}
            offer={OFFER}
            onStart={() => setOpen(false)}
            onSkip={() => setOpen(false)}
            onSayPhrase={doNothing}
            onClose={() => setOpen(false)}
          />
        </View>
      );
    default:
      return (
        <Practice state={state} title={sample('title')} statusText={text('txt_press_mic_button')} />
      );
  }
}

function Mouth({viseme}: {viseme: number}) {
  const shape = useSharedValue(viseme);
  return (
    <View>
      <ZuliTalking size={120} pose={{tilt: 0, leftWing: 0, rightWing: 0}} viseme={shape} />
      <VUText style={{textAlign: 'center'}}>{viseme}</VUText>
    </View>
  );
}

function Practice({state, title, statusText}: {state: string; title: string; statusText: string}) {
  const {isLong} = use(SampleContext);
  const [isRecording, setRecording] = useState(state === 'listening');
  const [stepsDone, setStepsDone] = useState<PracticeSessionState['stepsDone']>([
    state === 'completed',
    state === 'completed',
    state === 'completed',
  ]);
  useEffect(() => {
    if (state === 'completed') return;
    const timer = setTimeout(() => setStepsDone([true, false, false]), 3000);
    return () => clearTimeout(timer);
  }, [state]);
  const zuliState = isRecording
    ? 'listening'
    : ((state === 'completed' ? 'idle' : state) as ZuliState);
  const [voice] = useState(() => (state === 'speaking' ? babble() : undefined));
  const doNothing = () => {};
  const session: PracticeSession = {
    state: {
      phase: state === 'completed' ? 'completed' : 'running',
      offer: {...OFFER, title},
      stepsDone,
      outcome: null,
      typedTurns: 0,
      hasLoggedEnd: false,
    },
    typedLines: [],
    startedAt: 0,
    offeredAt: 0,
    offerClosedAt: 0,
    practiceWindows: [],
    isEnabled: true,
    handlePacket: doNothing,
    startPractice: doNothing,
    skipPractice: doNothing,
    stopPractice: doNothing,
    continueToChat: doNothing,
    markQuit: doNothing,
    sayPhrase: doNothing,
    sendTypedAnswer: async text => {
      if (text === 'error') throw new Error('Not sent');
    },
  };
  return (
    <AITutorPracticeScreen
      session={session}
      zuliState={zuliState}
      agentState={zuliState === 'speaking' ? 'speaking' : 'listening'}
      audioTrack={voice}
      latestAgentLine={
        isLong
          ? MESSAGES.map(({message}) => message.replace(/{.*/, ''))
              .join(' ')
              .repeat(2)
          : LINES[2][0]
      }
      messages={MESSAGES}
      learnerRomanisations={ROMANISATIONS}
      isRecording={isRecording}
      isLoading={false}
      onToggleMic={() => setRecording(!isRecording)}
      statusText={statusText}
      lessonId="th-u01"
      lessonTitle={OFFER.title}
    />
  );
}
