import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';

export interface FeatureFlagDefinition<Value = unknown> {
  /** The remote-configuration key that feeds the flag. */
  key: string;
  defaultValue: Value;
  description: string;
  /** The remote value is a rule set, evaluated before use. Without it a rule set passes as it is. */
  remoteSchema?: 'ruleSet';
}

function flag<Value>(
  key: string,
  defaultValue: Value,
  description: string,
  remoteSchema?: 'ruleSet',
): FeatureFlagDefinition<Value> {
  return {key, defaultValue, description, ...(remoteSchema && {remoteSchema})};
}

/** A flag whose default is the remote configuration's own. */
function remoteFlag<Key extends keyof typeof REMOTE_CONFIG_DEFAULTS>(
  key: Key,
  description: string,
): FeatureFlagDefinition<(typeof REMOTE_CONFIG_DEFAULTS)[Key]> {
  return flag(key, REMOTE_CONFIG_DEFAULTS[key], description);
}

/** All feature flags. One that no remote value feeds serves its default unless it is overridden. */
export const FeatureFlagDefaults = {
  exampleBooleanFlag: flag('exampleBooleanFlag', false, 'Example of a boolean flag'),
  exampleNumberFlag: flag('exampleNumberFlag', 0, 'Example of a number flag'),
  exampleObjectFlag: flag('exampleObjectFlag', {value: 'default'}, 'Example of an object flag'),
  exampleRuleBasedFlag: flag(
    'exampleRuleBasedFlag',
    {enabled: false},
    'Example of a flag fed by a rule set',
    'ruleSet',
  ),
  exampleStringFlag: flag('exampleStringFlag', '', 'Example of a text flag'),
  alphabetLearningScriptContentEnabled: remoteFlag(
    'alphabetLearningScriptContentEnabled',
    'Feature Flag - Show the script (alphabet) tab once script content is published',
  ),
  answerAudioReplayEnabled: remoteFlag(
    'answerAudioReplayEnabled',
    'Feature Flag - Replay the answer audio after Check in lessons, exams and review',
  ),
  isWebAppLearningBlocked: flag(
    'isWebAppLearningBlocked',
    false,
    'Feature Flag - Block learning and review in the retired web app',
    'ruleSet',
  ),
  ghostCrownsEnabled: remoteFlag(
    'ghostCrownsEnabled',
    'Feature Flag - Newer progress fetch and greyed display of migrated crowns',
  ),
  flashcardNodeEnabled: remoteFlag(
    'flashcardNodeEnabled',
    'Feature Flag - Optional flashcards node on the course path',
  ),
  isAITutorCoursePathEnabled: remoteFlag(
    'isAITutorCoursePathEnabled',
    'Feature Flag - One AI tutor tile per unit on the course path',
  ),
  aiTutorCoursePathRolloutPct: remoteFlag(
    'aiTutorCoursePathRolloutPct',
    'Percentage of learners by language pair who get the AI tutor on the course path',
  ),
  pushAskAfterLessonPct: remoteFlag(
    'pushAskAfterLessonPct',
    'Percentage of installs asked for push permission after a lesson; 0 turns the ask off',
  ),
  learnerSignalsEnabled: remoteFlag(
    'learnerSignalsEnabled',
    'Feature Flag - Capture learner signals (intent sync and lesson-end signals)',
  ),
  termsToPracticeEnabled: remoteFlag(
    'termsToPracticeEnabled',
    'Feature Flag - Terms to practice in the lesson result and the review tab',
  ),
  termsToPracticeSince: remoteFlag(
    'termsToPracticeSince',
    'ISO 8601 instant from which weak vocabulary counts as terms to practice',
  ),
  onboardingGoalEstimatorEnabled: flag(
    'onboardingGoalEstimatorEnabled',
    false,
    'Feature Flag - Time-to-goal estimator after the study-time step of onboarding',
  ),
  streakMilestonesEnabled: flag(
    'streakMilestonesEnabled',
    false,
    'Feature Flag - Streak milestones',
  ),
  shouldUseNewStreakSystem: flag(
    'shouldUseNewStreakSystem',
    true,
    'Feature Flag - New streak system',
  ),
  lastCompletedLessonAnchorEnabled: remoteFlag(
    'lastCompletedLessonAnchorEnabled',
    'Feature Flag - Anchor the recommended lesson on the last completed lesson',
  ),
  lessonRecipesEnabled: remoteFlag(
    'lessonRecipesEnabled',
    'Feature Flag - Play lesson recipes fetched from the backend instead of the built-in one',
  ),
  riveAnimationsEnabled: flag(
    'riveAnimationsEnabled',
    false,
    'Feature Flag - Test animations on the profile screen',
  ),
};

export type FeatureFlagName = keyof typeof FeatureFlagDefaults;
export type FeatureFlagValue<Name extends FeatureFlagName> =
  (typeof FeatureFlagDefaults)[Name]['defaultValue'];
