import {logEventThroughStore} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import type {PushAskOutcome} from './androidPushOutcome';
import type {PushAskMark, PushAskSource, PushPromptKind} from './pushAskMarks';

// The way to the permission: a prompt of the app's own, its answer, then the system's question.

/** Onboarding has one kind of prompt only. */
const ofPrompt = (source: PushAskSource, prompt_kind: PushPromptKind) => ({
  source,
  ...(source === 're_ask' && {prompt_kind}),
});

export function logViewPushAsk(source: PushAskSource, promptKind: PushPromptKind = 'ask'): void {
  logEventThroughStore(AnalyticsEventName.VIEW_PUSH_ASK, ofPrompt(source, promptKind));
}

export function logTapPushAsk(
  source: PushAskSource,
  answer: 'yes' | 'skip',
  promptKind: PushPromptKind = 'ask',
): void {
  logEventThroughStore(AnalyticsEventName.TAP_PUSH_ASK, {answer, ...ofPrompt(source, promptKind)});
}

export function logViewPushAskPicker(): void {
  logEventThroughStore(AnalyticsEventName.VIEW_PUSH_ASK_PICKER, {source: 'onboarding'});
}

export function logTapPushAskPicker(answer: 'enable' | 'skip'): void {
  logEventThroughStore(AnalyticsEventName.TAP_PUSH_ASK_PICKER, {answer, source: 'onboarding'});
}

export function logPushAskOsResult(
  {source, promptKind}: PushAskMark,
  {promptShown, result, via}: PushAskOutcome,
): void {
  logEventThroughStore(AnalyticsEventName.ACT_PUSH_OS_PROMPT, {
    prompt_shown: promptShown,
    result,
    ...ofPrompt(source, promptKind),
    ...(via && {via}),
  });
}
