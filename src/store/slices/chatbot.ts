import {createAction, createReducer} from '@reduxjs/toolkit';

export const CHATBOT_REDUCER_ACTION = {
  FETCH_CHATBOT_MAPPING: 'fetch_chatbot_mapping',
  FETCH_CHATBOT_SOUNDS: 'fetch_chatbot_sounds',
  FETCH_CHATBOT_TARGET_CONTENT: 'fetch_target_chatbot_data',
  FETCH_CHATBOT_NATIVE_CONTENT: 'fetch_native_chatbot_data',
  FETCH_CHATBOT_LABELS: 'fetch_chatbot_labels',
  SET_RESTRICTED_CHATBOT_UNITS: 'set_restricted_chatbot_units',
  RESET_DATA: 'reset_data',
  SHAPED_DOWNLOADED_CHATBOTS: 'shaped_downloaded_chatbots',
} as const;

/** One part of one dialogue. The hash 1 marks a part that is about to be fetched again. */
export type ChatbotContentRecord<Content = unknown> = {
  content: Content;
  /** Two digits, "01". */
  dialogueNumber: string;
  hash: string | number;
  size?: number | null;
};
type ChatbotLabels = {content: Record<string, unknown>; hash: string; size?: number | null};

type ChatbotState = {
  chatbotLabels: ChatbotLabels | null;
  chatbotMapping: ChatbotContentRecord[];
  chatbotTargetContent: ChatbotContentRecord[];
  chatbotNativeContent: ChatbotContentRecord[];
  chatbotSounds: ChatbotContentRecord[];
  downloadedChatbots: string[];
  restrictedChatbotUnits: unknown[] | null;
};

export const CHATBOT_INITIAL_STATE: ChatbotState = {
  chatbotLabels: null,
  chatbotMapping: [],
  chatbotTargetContent: [],
  chatbotNativeContent: [],
  chatbotSounds: [],
  downloadedChatbots: [],
  restrictedChatbotUnits: [],
};

export const updateChatbotMapping = createAction<ChatbotContentRecord>(
  CHATBOT_REDUCER_ACTION.FETCH_CHATBOT_MAPPING,
);
export const updateChatbotSounds = createAction<ChatbotContentRecord>(
  CHATBOT_REDUCER_ACTION.FETCH_CHATBOT_SOUNDS,
);
export const updateChatbotTargetContent = createAction<ChatbotContentRecord>(
  CHATBOT_REDUCER_ACTION.FETCH_CHATBOT_TARGET_CONTENT,
);
export const updateChatbotNativeContent = createAction<ChatbotContentRecord>(
  CHATBOT_REDUCER_ACTION.FETCH_CHATBOT_NATIVE_CONTENT,
);
/** Reaches the reducer 150 ms later; until then dispatch's result, a function, takes it back. */
export const updateChatbotLabels = createAction<ChatbotLabels | null>(
  CHATBOT_REDUCER_ACTION.FETCH_CHATBOT_LABELS,
);
export const setRestrictedChatbotUnits = createAction<unknown[] | null>(
  CHATBOT_REDUCER_ACTION.SET_RESTRICTED_CHATBOT_UNITS,
);
/** Also resets the AI tutor's slice, which listens to the same type, unless the learner's course stays. */
export const resetData = createAction<{isSameCourse: boolean} | undefined>(
  CHATBOT_REDUCER_ACTION.RESET_DATA,
);
export const shapeDownloadedChatbots = createAction(
  CHATBOT_REDUCER_ACTION.SHAPED_DOWNLOADED_CHATBOTS,
);

function replaceOrAppend(records: ChatbotContentRecord[], record: ChatbotContentRecord): void {
  const index = records.findIndex(({dialogueNumber}) => dialogueNumber === record.dialogueNumber);
  records[index < 0 ? records.length : index] = record;
}

const numbers = (records: (ChatbotContentRecord | null)[] | undefined) =>
  new Set(records?.map(record => record?.dialogueNumber));

/** The dialogues whose four parts are all on the device. The first dialogue needs no mapping. */
function completeDialogues(state: ChatbotState): string[] {
  const mapped = numbers(state.chatbotMapping).add('00');
  const target = numbers(state.chatbotTargetContent);
  const native = numbers(state.chatbotNativeContent);
  return (state.chatbotSounds ?? [])
    .filter(sounds => Array.isArray(sounds?.content) && sounds.content.length > 0)
    .map(({dialogueNumber}) => dialogueNumber)
    .filter(dialogue => mapped.has(dialogue) && target.has(dialogue) && native.has(dialogue));
}

export const chatbotReducer = createReducer(CHATBOT_INITIAL_STATE, on => {
  on.addCase(updateChatbotMapping, (state, {payload}) =>
    replaceOrAppend(state.chatbotMapping, payload),
  );
  on.addCase(updateChatbotSounds, (state, {payload}) =>
    replaceOrAppend(state.chatbotSounds, payload),
  );
  on.addCase(updateChatbotTargetContent, (state, {payload}) =>
    replaceOrAppend(state.chatbotTargetContent, payload),
  );
  on.addCase(updateChatbotNativeContent, (state, {payload}) =>
    replaceOrAppend(state.chatbotNativeContent, payload),
  );
  on.addCase(updateChatbotLabels, (state, {payload}) => {
    state.chatbotLabels = payload;
  });
  on.addCase(setRestrictedChatbotUnits, (state, {payload}) => {
    state.restrictedChatbotUnits = payload;
  });
  on.addCase(resetData, () => CHATBOT_INITIAL_STATE);
  on.addCase(shapeDownloadedChatbots, state => {
    state.downloadedChatbots = completeDialogues(state);
  });
});
