export type PushAskSource = 'onboarding' | 're_ask';
/** "settings" when only the system settings can grant the permission. */
export type PushPromptKind = 'ask' | 'settings';
export type PushAskMark = {source: PushAskSource; promptKind: PushPromptKind};

const PUSH_ASK_SOURCE_TTL_MS = 10_000;

let mark: (PushAskMark & {setAt: number}) | null = null;
let isOnSettingsTrip = false;

/** Names the prompt that is about to have the system ask, so that its answer is counted for it. */
export function markPushAskSource(source: PushAskSource, promptKind: PushPromptKind = 'ask'): void {
  mark = {source, promptKind, setAt: Date.now()};
}

/** Each mark counts for one question of the system, and only for a short time. */
export function takePushAskSource(): PushAskMark | null {
  const taken = mark;
  mark = null;
  if (!taken || Date.now() - taken.setAt >= PUSH_ASK_SOURCE_TTL_MS) return null;
  return {source: taken.source, promptKind: taken.promptKind};
}

/** A prompt sends the learner to the system settings; `AppStateListener` sees them come back. */
export function markPushAskSettingsTrip(): void {
  isOnSettingsTrip = true;
}

export function takePushAskSettingsTrip(): boolean {
  const wasOnTrip = isOnSettingsTrip;
  isOnSettingsTrip = false;
  return wasOnTrip;
}
