/*
 * Translates challenge ids into the types that analytics knows, and builds the thunks that report
 * views, acceptances and completions. The three event loggers go through `withType`, so they share
 * one rule for unknown ids.
 */
import {logEvent, logScreenViewEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import type {AppThunk} from '@/store/rootReducer';
import {getChallengeEntry} from './challengeCatalog';

/** Where a challenge was accepted. */
export type ChallengeSource = 'streak_widget' | 'post_lesson';

/**
 * The lookup happens on dispatch, not on creation. An id without a catalogue entry is dropped
 * silently.
 */
const withType =
  (challengeId: string, report: (analyticsType: string) => AppThunk): AppThunk =>
  dispatch => {
    const entry = getChallengeEntry(challengeId);
    if (entry) dispatch(report(entry.analyticsType));
  };

export const logChallengeScreenView = (challengeId: string) =>
  withType(challengeId, logScreenViewEvent);

export const logAcceptChallenge = (challengeId: string, source: ChallengeSource) =>
  withType(challengeId, challenge_type =>
    logEvent(AnalyticsEventName.ACCEPT_CHALLENGE, {challenge_type, source}),
  );

export const logCompleteChallenge = (challengeId: string) =>
  withType(challengeId, challenge_type =>
    logEvent(AnalyticsEventName.COMPLETE_CHALLENGE, {challenge_type}),
  );

/**
 * Takes the id as it stands, without the catalogue's analytics type.
 */
export const setChallengeUserProperties = (name: string, status: string) =>
  updateUserProperties({active_challenge_name: name, active_challenge_status: status});
