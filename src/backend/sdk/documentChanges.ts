import {leaveBreadcrumb} from '../errors/breadcrumbs';
import {catchUp, missNews} from './missedNews';
import type {WebsocketEventHandlers, WebsocketRoutes} from './websocket';
import type {FirestoreChangeEvent, UserDocument} from './wire';

/** What the app does with the learner's documents when another device has changed them. */
export type DocumentChangeSettings = {
  /** The store's view of the learner when a change arrives. */
  readLearner(): {uid: string; uuid: string; nativeLanguage: string; targetLanguage: string};
  syncUserProfile(targetLanguage: string, document: UserDocument): void;
  syncUserLanguageProgress(targetLanguage: string, document: Record<string, unknown>): void;
  fetchFavoriteWords(): void;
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
