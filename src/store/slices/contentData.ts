import {createAction, isAction} from '@reduxjs/toolkit';
import type {RootState} from '../rootReducer';

/** One content file of one unit, with what tells whether the server holds a newer one. */
export type UnitContentRecord<Content = unknown> = {
  /** Parsed; records carried over from old versions may still hold text. */
  content: Content;
  hash: string;
  size?: number | null;
  unit?: string;
};
export type UnitContentMap<Content = unknown> = Record<string, UnitContentRecord<Content>>;

/** The files of the normal course, each map by unit id ("01"). */
export type ContentDataState = {
  targetWords: UnitContentMap;
  localeWords: UnitContentMap;
  targetSentences: UnitContentMap;
  localeSentences: UnitContentMap;
  targetDialogues: UnitContentMap;
  localeDialogues: UnitContentMap;
  writtenNumbers: UnitContentMap;
  localeWrittenNumbers: UnitContentMap;
  characters: UnitContentMap;
  /** Sound id to its path in the document directory. */
  unitSounds: UnitContentMap<Record<string, string>>;
};

export const CONTENT_DATA_INITIAL_STATE: ContentDataState = {
  targetWords: {},
  localeWords: {},
  targetSentences: {},
  localeSentences: {},
  targetDialogues: {},
  localeDialogues: {},
  writtenNumbers: {},
  localeWrittenNumbers: {},
  characters: {},
  unitSounds: {},
};

const mapOfAction = new Map<string, keyof ContentDataState>();

/** `content` may be JSON text; the reducer parses it, and throws when it can't. */
function createSetter(name: string, map: keyof ContentDataState) {
  const setter = createAction<UnitContentRecord>(`contentData/${name}`);
  mapOfAction.set(setter.type, map);
  return setter;
}

export const contentDataActions = {
  setTargetWords: createSetter('setTargetWords', 'targetWords'),
  setLocaleWords: createSetter('setLocaleWords', 'localeWords'),
  setTargetSentences: createSetter('setTargetSentences', 'targetSentences'),
  setLocaleSentences: createSetter('setLocaleSentences', 'localeSentences'),
  setTargetDialogues: createSetter('setTargetDialogues', 'targetDialogues'),
  setLocaleDialogues: createSetter('setLocaleDialogues', 'localeDialogues'),
  setWrittenNumbers: createSetter('setWrittenNumbers', 'writtenNumbers'),
  setLocaleWrittenNumbers: createSetter('setLocaleWrittenNumbers', 'localeWrittenNumbers'),
  setCharacters: createSetter('setCharacters', 'characters'),
  setUnitSounds: createSetter('setUnitSounds', 'unitSounds'),
  resetContentData: createAction('contentData/resetContentData'),
};

/**
 * Written by hand: `createReducer` would walk and freeze every unit on the device when the first change after a start
 * arrives, which takes a phone longer than a whole frame.
 */
export function contentDataReducer(
  state = CONTENT_DATA_INITIAL_STATE,
  action: unknown,
): ContentDataState {
  if (contentDataActions.resetContentData.match(action)) {
    return CONTENT_DATA_INITIAL_STATE;
  }
  const map = isAction(action) && mapOfAction.get(action.type);
  if (!map) {
    return state;
  }
  const {unit = '', ...record} = (action as ReturnType<typeof contentDataActions.setTargetWords>)
    .payload;
  const content = typeof record.content === 'string' ? JSON.parse(record.content) : record.content;
  return {...state, [map]: {...state[map], [unit]: {...record, content}}};
}

export const contentDataSelectors = {
  selectTargetWords: (state: RootState) => state.contentData.targetWords,
  selectLocaleWords: (state: RootState) => state.contentData.localeWords,
  selectTargetSentences: (state: RootState) => state.contentData.targetSentences,
  selectLocaleSentences: (state: RootState) => state.contentData.localeSentences,
  selectTargetDialogues: (state: RootState) => state.contentData.targetDialogues,
  selectLocaleDialogues: (state: RootState) => state.contentData.localeDialogues,
  selectWrittenNumbers: (state: RootState) => state.contentData.writtenNumbers,
  selectLocaleWrittenNumbers: (state: RootState) => state.contentData.localeWrittenNumbers,
  selectCharacters: (state: RootState) => state.contentData.characters,
  selectUnitSounds: (state: RootState) => state.contentData.unitSounds,
  selectContentDataState: (state: RootState) => state.contentData,
};
