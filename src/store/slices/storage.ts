import {createAction, createReducer} from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import {settings} from '@/platform/settings';
import {STORAGE_ACTION} from '../actionTypes';
import type {AppThunk, RootState} from '../rootReducer';

/** The answers of the onboarding survey. */
export type UserChoices = {
  languageAspect: string[];
  languageLevel: string;
  learningReason: string;
  name: string;
  studyTime: string;
};

type SpeakingGameUsage = {
  /** Epoch milliseconds somewhere on the local day that the counter belongs to. */
  currentPlayingDate: number;
  currentSpeakingGameUsage: number;
  isRateLimitReached: boolean;
  /** Epoch milliseconds; 0 means never. */
  lastUsageForceResetDate: number;
  maxSpeakingGamePerDayUsage: number;
};

/** Credentials of the speech service. `azureKeysVault.ts` keeps them from one run to the next. */
export type AzureKeys = {
  apiKey: string | null;
  region: string | null;
  authorizationToken?: string | null;
  authorizationTokenExpiresAtUnixMs?: number | null;
};

/** What a newcomer gave with the sign-up, until the backend has it. */
export type SignUp = {uid: string; name: string; isMarketingEmailOn: boolean};

export type StorageState = {
  azure: AzureKeys;
  choices: UserChoices;
  intentSyncedUids: string[];
  signUp?: SignUp | null;
  speakingGame: SpeakingGameUsage;
};

/** Testers should reach the limit. */
const BUILD_LIMIT = settings.releaseStage === 'production' ? 300 : 10;

const createSpeakingGameUsage = (): SpeakingGameUsage => ({
  currentPlayingDate: Date.now(),
  currentSpeakingGameUsage: 0,
  isRateLimitReached: false,
  lastUsageForceResetDate: 0,
  maxSpeakingGamePerDayUsage: BUILD_LIMIT,
});

export const STORAGE_INITIAL_STATE: StorageState = {
  azure: {apiKey: null, region: null},
  choices: {languageAspect: [''], languageLevel: '', learningReason: '', name: '', studyTime: ''},
  intentSyncedUids: [],
  speakingGame: createSpeakingGameUsage(),
};

const userChoiceMade = createAction<{key: keyof UserChoices; value: string | string[]}>(
  STORAGE_ACTION.USER_CHOICES,
);
const speakingGameUsageRecorded = createAction<number>(STORAGE_ACTION.RECORD_SPEAKING_GAME_USAGE);

export const updateUserChoices = <Key extends keyof UserChoices>(
  key: Key,
  value: UserChoices[Key],
) => userChoiceMade({key, value});
export const signUpKept = createAction<SignUp | null>(STORAGE_ACTION.KEEP_SIGN_UP);
export const markIntentSynced = createAction<string>(STORAGE_ACTION.MARK_INTENT_SYNCED);
export const resetSpeakingGameUsage = createAction(STORAGE_ACTION.RESET_SPEAKING_GAME_USAGE);
export const forceResetSpeakingGameUsage = createAction(
  STORAGE_ACTION.FORCE_RESET_SPEAKING_GAME_USAGE,
);
export const fetchAzureServiceKeysSuccess = createAction<AzureKeys>(
  STORAGE_ACTION.FETCH_AZURE_SERVICE_KEYS_SUCCESS,
);
export const fetchAzureServiceKeysFailed = createAction<AzureKeys>(
  STORAGE_ACTION.FETCH_AZURE_SERVICE_KEYS_FAILED,
);

/** Counts one speaking exercise against the limit of the day. */
export const recordSpeakingGameUsage = (): AppThunk => (dispatch, getState) => {
  dispatch(speakingGameUsageRecorded(getState().configs.remoteConfigs.speakingGameAzureRateLimit));
};

/** Whether the local day that holds `time` (epoch milliseconds) is over. */
export const getCurrentUsingTimeComparedToNow = (time: number): boolean =>
  dayjs().isAfter(dayjs(time), 'day');

export const storageReducer = createReducer(STORAGE_INITIAL_STATE, on => {
  on.addCase(userChoiceMade, (state, {payload}) => {
    Object.assign(state.choices, {[payload.key]: payload.value});
  });
  on.addCase(signUpKept, (state, {payload}) => {
    state.signUp = payload;
  });
  on.addCase(markIntentSynced, (state, {payload}) => {
    state.intentSyncedUids ??= [];
    if (!state.intentSyncedUids.includes(payload)) {
      state.intentSyncedUids.push(payload);
    }
  });
  on.addCase(speakingGameUsageRecorded, ({speakingGame}, {payload: limit}) => {
    speakingGame.currentSpeakingGameUsage += 1;
    speakingGame.isRateLimitReached = speakingGame.currentSpeakingGameUsage >= limit;
    speakingGame.maxSpeakingGamePerDayUsage = limit;
  });
  on.addCase(resetSpeakingGameUsage, state => {
    if (getCurrentUsingTimeComparedToNow(state.speakingGame.currentPlayingDate)) {
      state.speakingGame = createSpeakingGameUsage();
    } else if (state.speakingGame.currentSpeakingGameUsage >= BUILD_LIMIT) {
      state.speakingGame.isRateLimitReached = true;
    }
  });
  on.addCase(forceResetSpeakingGameUsage, state => {
    const usage = createSpeakingGameUsage();
    state.speakingGame = {...usage, lastUsageForceResetDate: usage.currentPlayingDate};
  });
  on.addCase(fetchAzureServiceKeysSuccess, (state, {payload}) => {
    state.azure = payload;
  });
});

const NO_UIDS: string[] = [];

export const selectChoices = (state: RootState) => state.storage.choices;
export const selectSignUp = (state: RootState) => state.storage.signUp;
export const selectIntentSyncedUids = (state: RootState): string[] =>
  state.storage.intentSyncedUids ?? NO_UIDS;
export const selectSpeakingGameUsage = (state: RootState) => state.storage.speakingGame;
export const selectAzureService = (state: RootState) => state.storage.azure;
