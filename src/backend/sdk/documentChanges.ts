import {leaveBreadcrumb} from '../errors/breadcrumbs';
import type {WebsocketEventHandlers, WebsocketRoutes} from './websocket';
import type {FirestoreChangeEvent, UserDocument} from './wire';

/** What the app does with the learner's documents when another device has changed them. */
export type DocumentChangeSettings = {
  /** The store's view of the learner when a change arrives. */
  readLearner(): {uid: string; uuid: string; nativeLanguage: string; targetLanguage: string};
  syncUserProfile(targetLanguage: string, document: UserDocument): void;
  syncUserLanguageProgress(targetLanguage: string, document: Record<string, unknown>): void;
  fetchFavoriteWords(): void;
  /** Reads all that the backend has of the learner. */
  readAll(): Promise<void>;
  updateUUID(uuid: string): void;
};

let app: DocumentChangeSettings | null = null;

/** The features that take the documents stand above the client, so the app hands them in at start. */
export function configureDocumentChanges(settings: DocumentChangeSettings) {
  app = settings;
}

export function handleUserDocumentChange(event: FirestoreChangeEvent) {
  if (!app) return;
  const document = event.payload.change.after as UserDocument;
  const {targetLanguage, uuid} = (document.profile ?? {}) as Record<string, string | undefined>;
  const learner = app.readLearner();
  if (!learner.uid) return;
  if (learner.targetLanguage && targetLanguage === learner.targetLanguage) {
    app.syncUserProfile(targetLanguage, document);
  } else if (uuid && uuid !== learner.uuid) {
    app.updateUUID(uuid);
  }
}

export function handleLanguageProgressChange(language: string, event: FirestoreChangeEvent) {
  const learner = app?.readLearner();
  if (!learner?.uid || language !== learner.targetLanguage) return;
  app?.syncUserLanguageProgress(language, event.payload.change.after);
}

export function handleFavoriteWordsChange(native: string, target: string) {
  const learner = app?.readLearner();
  if (!learner?.uid) return;
  if (native === learner.nativeLanguage && target === learner.targetLanguage) {
    app?.fetchFavoriteWords();
  }
}

export function createWebsocketListeners(): WebsocketRoutes {
  return {
    userDocument: handleUserDocumentChange,
    languageProgressAny: handleLanguageProgressChange,
    favoriteWordsAny: handleFavoriteWordsChange,
  };
}

/** Writes come in groups, and each brings news of its own. */
const SETTLED_MS = 1_000;
/** Between the readings that nothing but time leads to. */
const FIRST_PAUSE_MS = 10_000;
const LONGEST_PAUSE_MS = 600_000;

let hasMissedNews = false;
let pause = FIRST_PAUSE_MS;
let nextReading: ReturnType<typeof setTimeout> | undefined;

/** For news that could not be taken, or not be read: `catchUp` or time will bring them. */
export function missNews() {
  hasMissedNews = true;
  readIn(pause);
}

/** The backend answers, and has all that was done here. */
export function catchUp() {
  pause = FIRST_PAUSE_MS;
  if (hasMissedNews) readIn(SETTLED_MS);
}

function readIn(milliseconds: number) {
  if (!app) return;
  const {readAll} = app;
  clearTimeout(nextReading);
  nextReading = setTimeout(() => {
    hasMissedNews = false;
    pause = Math.min(pause * 2, LONGEST_PAUSE_MS);
    readAll().catch(missNews);
  }, milliseconds);
}

export function createWebsocketEventHandlers(): WebsocketEventHandlers {
  // Of what changes meanwhile nobody is told: the system closes the channel of an app in the background.
  let wasClosed = false;
  return {
    onConnection: welcome => {
      console.log('Push channel ready:', welcome?.message);
      if (!wasClosed) return;
      wasClosed = false;
      missNews();
      catchUp();
    },
    onDisconnect: () => {
      wasClosed = true;
      console.log('Push channel closed');
    },
    onReconnect: () => console.log('Push channel open again'),
    onError: error => {
      wasClosed = true;
      leaveBreadcrumb('SDK websocket error', {message: error.message}, 'error');
    },
  };
}
