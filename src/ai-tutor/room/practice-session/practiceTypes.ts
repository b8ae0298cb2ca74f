import type {
  AITutorRoomPacket,
  ExpectedLine,
  PracticeOffer,
} from '@/ai-tutor/room/packets/aiTutorRoomPacket';
import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';

export type PracticePhase = 'idle' | 'offered' | 'starting' | 'running' | 'completed' | 'skipped';
/** "end_missing": the tutor never started it, or ended the conversation in the middle of it. */
export type PracticeOutcome = 'goal_reached' | 'turn_limit' | 'stopped' | 'end_missing' | 'quit';
export type PracticeSteps = readonly [boolean, boolean, boolean];

export type PracticeSessionState = {
  phase: PracticePhase;
  /** The last one that was taken up; it stays after the practice. */
  offer: PracticeOffer | null;
  stepsDone: PracticeSteps;
  outcome: PracticeOutcome | null;
  /** Typed answers of this practice. */
  typedTurns: number;
  hasLoggedEnd: boolean;
};

/** While the practice ran its own screen. `end` is null until it has closed. */
export type PracticeWindow = {start: number; end: number | null};

/** The short role-play that the tutor offers in the middle of a conversation. Times are in ms. */
export type PracticeSession = {
  state: PracticeSessionState;
  typedLines: TranscriptLine[];
  startedAt: number | null;
  offeredAt: number | null;
  offerClosedAt: number | null;
  practiceWindows: PracticeWindow[];
  /** Whether this learner gets practices at all. */
  isEnabled: boolean;
  handlePacket: (packet: AITutorRoomPacket | undefined) => void;
  startPractice: () => void;
  skipPractice: () => void;
  stopPractice: () => void;
  continueToChat: () => void;
  markQuit: () => void;
  /** Has the tutor say phrase 0, 1 or 2 of the offer. */
  sayPhrase: (index: number) => void;
  /** Fails when the answer could not be sent. */
  sendTypedAnswer: (text: string) => Promise<void>;
};

export type PracticeWidgetStatus = 'start' | 'completed' | 'skipped';
export type ZuliState = 'idle' | 'listening' | 'speaking';

/** What the room shows of the practice. */
export type RoomPracticeView = {
  isEnabled: boolean;
  isWidgetVisible: boolean;
  widgetStatus: PracticeWidgetStatus;
  isStartSheetOpen: boolean;
  isPracticeScreenVisible: boolean;
  openStartSheet: () => void;
  hideStartSheet: () => void;
  zuliState: ZuliState;
  /** What the tutor said last in the practice, or an empty text. */
  latestAgentLine: string;
  practiceMessages: TranscriptLine[];
  chatMessages: TranscriptLine[];
  /** The line that the practice's card follows; null puts it at the end. */
  widgetAnchorId: string | null;
  isLoading: boolean;
  statusText: string;
};

/** What the tutor waits to hear, and how the learner's words are written in Latin letters. */
export type TeachLines = {
  expectedLine: ExpectedLine | null;
  expectedReceivedAt: number | null;
  sayTappedAt: number | null;
  learnerRos: {ro: string; receivedAt: number}[];
  handleData: (payload: Uint8Array) => void;
  sayExpected: () => void;
};

/** Stands for a line above the first one. */
export const WIDGET_ANCHOR_TOP = '__widget_anchor_top__';
