/*
 * Chooses between an offer, a progress row and nothing for the configured challenge. The selectors
 * judge the remote config, the learner's run and today's date; the catalogue entry supplies
 * pictures and text keys. Accepting goes through `useAcceptChallenge`, and the changed run then
 * moves the section from offer to progress.
 */
import {useEffect} from 'react';
import {selectLearnALanguageChallengeConfig} from '@/config/remote/challengeConfig';
import {useTodayDateKey} from '@/lib/useTodayDateKey';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {DEFAULT_CHALLENGE_DURATION_DAYS} from '@/store/slices/challengeRun';
import {useText} from '@/ui/texts/useLabels';
import {ChallengeWidgetCard} from './ChallengeWidgetCard';
import {ChallengeWidgetProgressRow} from './ChallengeWidgetProgressRow';
import {logChallengeScreenView} from './challengeAnalytics';
import {
  selectActiveChallengeEntry,
  selectCanAcceptChallenge,
  selectChallengeState,
  selectHasInFlightChallenge,
  selectIsChallengeUiActive,
} from './challengeSelectors';
import {useAcceptChallenge} from './useAcceptChallenge';

/** The challenge that is on: an offer, or how far the learner has come. */
export function ChallengeWidgetSection() {
  const dispatch = useAppDispatch();
  const text = useText();
  const {id} = useAppSelector(selectLearnALanguageChallengeConfig);
  const entry = useAppSelector(selectActiveChallengeEntry);
  const run = useAppSelector(selectChallengeState);
  // One date goes to both selectors below, so they cannot judge different days within a render.
  const today = useTodayDateKey();
  const isActive = useAppSelector(state => selectIsChallengeUiActive(state, today));
  const isInFlight = useAppSelector(selectHasInFlightChallenge);
  const canAccept = useAppSelector(state => selectCanAcceptChallenge(state, today));
  const accept = useAcceptChallenge('streak_widget');
  const isOffered = isActive && !isInFlight && canAccept;

  useEffect(() => {
    // Logs a view when the offer appears or its id changes, not on each render. The progress row
    // logs none.
    if (isOffered) dispatch(logChallengeScreenView(id));
  }, [isOffered, id, dispatch]);

  // `selectIsChallengeUiActive` already requires an entry; the second check lets the code below
  // read it without a doubt about its type.
  if (!isActive || !entry) return null;
  const title = text(entry.labels.title);
  const description = text(entry.labels.description);
  if (isInFlight) {
    return (
      <ChallengeWidgetProgressRow
        icon={entry.icon48}
        dayIcons={entry.dayIcons}
        titleTemplate={text(entry.labels.started) || `${title}: %d/%d`}
        description={description}
        currentDay={run?.currentDay ?? 0}
        durationDays={run?.durationDays ?? DEFAULT_CHALLENGE_DURATION_DAYS}
      />
    );
  }
  // Nothing is left to show when the challenge is on but this learner cannot join, as after a
  // completed or failed run.
  return isOffered ? (
    <ChallengeWidgetCard
      icon={entry.icon48}
      title={title}
      description={description}
      acceptLabel={text('btn_accept_challenge')}
      onAccept={accept}
    />
  ) : null;
}
