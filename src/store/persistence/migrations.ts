import {isPlainRecord} from '@/lib/isPlainRecord';
import {DEFAULT_LABELS} from '../defaults/defaultLabels';
import {REMOTE_CONFIG_DEFAULTS, type RemoteConfigKey} from '../defaults/remoteConfigDefaults';
import {hasFreeSttSpeakingCodes, omitFreeSttSpeakingCodes} from '../freeSttSpeakingCodes';
import {AI_TUTOR_INITIAL_STATE} from '../slices/aiTutor';
import {LEARN_A_LANGUAGE_CHALLENGE_ID} from '../slices/challengeRun';
import {CHATBOT_INITIAL_STATE} from '../slices/chatbot';
import {CONTENT_DATA_INITIAL_STATE} from '../slices/contentData';
import {UNIQUE_COURSE_INIT_STATE} from '../slices/course';
import {createDefaultCurrentStreak} from '../slices/currentStreak';
import {DATED_PLAN_2636_INITIAL_STATE} from '../slices/datedPlan2636';
import {GLOBAL_INITIAL_STATE} from '../slices/global';
import {GRAMMAR_AND_CULTURE_INITIAL_STATE} from '../slices/grammarAndCulture';
import {LESSON_RECIPES_INITIAL_STATE} from '../slices/lessonRecipes';
import {OFFLINE_CONTENT_INITIAL_STATE} from '../slices/offlineContent';
import {ONBOARDING_CHECKLIST_INITIAL_STATE} from '../slices/onboardingChecklist';
import {PROFILE_INITIAL_STATE} from '../slices/profile';
import {createDefaultSections, PROFILE_PROGRESS_INITIAL_STATE} from '../slices/profileProgress';
import {SCRIPT_CONTENT_INITIAL_STATE} from '../slices/scriptContent';
import {createDefaultStreakSaver} from '../slices/streakSaver';
import {UI_INITIAL_STATE} from '../slices/ui';
import {USER_PREFERENCE_INITIAL_STATE} from '../slices/userPreference';
import type {Migration, Migrations} from './migrate';
import {splitProfile} from './splitProfile';
import {
  copyIf,
  isBoolean,
  isDefined,
  isList,
  isNumber,
  isPresent,
  omit,
  pickIf,
} from './storedValues';

const UNCHANGED: Migration = {};

/** The stored fields over the initial ones, for slices that gained fields. */
const fillFrom = (initial: object) => (stored: unknown) => ({
  ...initial,
  ...copyIf(isPlainRecord, stored),
});

const resetRemoteValues =
  (...keys: RemoteConfigKey[]) =>
  (configs?: {remoteConfigs?: object}) => ({
    ...configs,
    remoteConfigs: {...configs?.remoteConfigs, ...pickIf(isDefined, REMOTE_CONFIG_DEFAULTS, keys)},
  });

/** New texts come into the stored dictionary; a text that it already has stays. */
const addLabels =
  (...keys: (keyof typeof DEFAULT_LABELS)[]) =>
  (global?: {globalLabels?: object}) => ({
    ...global,
    globalLabels: {...pickIf(isDefined, DEFAULT_LABELS, keys), ...global?.globalLabels},
  });

const listOrNull = (value: unknown) => (isList(value) && value.length > 0 ? value : null);

/**
 * What each version of the app changed in the stored state. To change the state's layout, add the next number: the
 * highest one is the version under which the tree is stored. Never change an old entry. Old trees may hold `units` and
 * `settings`, two slices that 39 and 40 take apart.
 */
export const migrations: Migrations = {
  0: UNCHANGED,
  1: UNCHANGED,
  2: UNCHANGED,
  3: UNCHANGED,
  4: UNCHANGED,
  23: {
    configs: resetRemoteValues('streakSaverMaxEarned'),
    currentStreak: createDefaultCurrentStreak,
    streakSaver: createDefaultStreakSaver,
  },
  24: {
    chatbot: () => CHATBOT_INITIAL_STATE,
    configs: resetRemoteValues('streakSaverMaxEarned'),
    currentStreak: createDefaultCurrentStreak,
    storage: storage => ({
      ...storage,
      choices: {
        languageAspect: [''],
        languageLevel: '',
        learningReason: '',
        name: '',
        studyTime: '',
      },
    }),
    streakSaver: createDefaultStreakSaver,
  },
  25: {
    chatbot: () => CHATBOT_INITIAL_STATE,
    currentStreak: createDefaultCurrentStreak,
    global: () => ({...GLOBAL_INITIAL_STATE, firstStart: false}),
    profile: profile => ({
      ...profile,
      progressModifier: 15,
      unitSectionProgress: createDefaultSections(),
    }),
    streakSaver: createDefaultStreakSaver,
  },
  26: {
    aiTutor: aiTutor => ({
      ...AI_TUTOR_INITIAL_STATE,
      hasCompletedOnboarding: aiTutor?.hasCompletedOnboarding ?? false,
    }),
    chatbot: () => CHATBOT_INITIAL_STATE,
    configs: resetRemoteValues('genderNeutralLanguages'),
  },
  27: {course: () => UNIQUE_COURSE_INIT_STATE},
  28: {saveToFavorite: (_, {units}) => ({favoriteWords: units?.favoriteWords ?? {}})},
  29: {global: global => ({...global, globalLabels: DEFAULT_LABELS})},
  30: UNCHANGED,
  31: splitProfile,
  33: {
    ui: ui =>
      isPlainRecord(ui)
        ? {
            ...UI_INITIAL_STATE,
            ...ui,
            currentError: ui.currentError ?? UI_INITIAL_STATE.currentError,
            errorReportPhrases:
              copyIf(isList, ui.errorReportPhrases) ?? UI_INITIAL_STATE.errorReportPhrases,
          }
        : UI_INITIAL_STATE,
    userPreference: (_, {profile}) => ({
      ...USER_PREFERENCE_INITIAL_STATE,
      ...pickIf(isNumber, profile, ['dailyGoal', 'voiceSpeed', 'weekNumber']),
      ...pickIf(isBoolean, profile, [
        'isEffectEnabled',
        'isExtraContentAvailable',
        'isFetchingUserData',
        'isSoundAutoPlayOn',
        'isTranscriptOn',
      ]),
      ...pickIf(isList, profile, ['weeklyGraph']),
    }),
  },
  34: {
    profile: profile => ({
      ...PROFILE_INITIAL_STATE,
      ...pickIf(isNumber, profile, [
        'bananas',
        'coins',
        'coinsSpent',
        'currentUnit',
        'progressModifier',
      ]),
      ...pickIf(isBoolean, profile, ['transcription']),
    }),
  },
  35: {
    contentData: (_, {units}) => ({
      ...CONTENT_DATA_INITIAL_STATE,
      ...pickIf(isPlainRecord, units, [
        'characters',
        'localeDialogues',
        'localeSentences',
        'localeWords',
        'localeWrittenNumbers',
        'targetDialogues',
        'targetSentences',
        'targetWords',
        'writtenNumbers',
      ]),
    }),
  },
  36: {
    grammarAndCulture: (_, {units}) => ({
      ...GRAMMAR_AND_CULTURE_INITIAL_STATE,
      ...pickIf(isPresent, units, [
        'cultureNoteTargetLanguage',
        'siteNative',
        'siteTarget',
        'cultureCategory',
        'grammarCategory',
      ]),
      ...pickIf(isPlainRecord, units, [
        'cultureNote',
        'cultureTitles',
        'grammarTitles',
        'siteGrammar',
        'wordByWords',
      ]),
    }),
  },
  37: {
    offlineContent: (_, {units}) => ({
      ...OFFLINE_CONTENT_INITIAL_STATE,
      ...pickIf(isList, units, ['downloadedUnits', 'restrictedUnits']),
      ...pickIf(isPresent, units, ['isCharacterSoundsDownloaded']),
    }),
  },
  38: {
    offlineContent: (stored, {units}) => ({
      ...(stored ?? OFFLINE_CONTENT_INITIAL_STATE),
      ...pickIf(isList, units, ['downloadedReviewVocab']),
      ...pickIf(isPresent, units, ['lastLessonType']),
    }),
  },
  39: {
    offlineContent: (stored, {units}) => ({
      ...(stored ?? OFFLINE_CONTENT_INITIAL_STATE),
      localUnitsData: omit(units, [
        'downloadedUnits',
        'restrictedUnits',
        'isCharacterSoundsDownloaded',
        'downloadedReviewVocab',
        'lastLessonType',
      ]),
    }),
    units: () => undefined,
  },
  40: {
    userPreference: (stored, {settings}) => ({
      ...(stored ?? USER_PREFERENCE_INITIAL_STATE),
      ...pickIf(isDefined, settings, [
        'hasUserLearnedToday',
        'isReminderOn',
        'isWeeklyProgressOn',
        'userLearnedDate',
        'isEffectEnabled',
        'isSoundAutoPlayOn',
        'voiceSpeed',
      ]),
      ...pickIf(isDefined, {isTranscriptOn: settings?.isTranscriptEnabled}, ['isTranscriptOn']),
    }),
    settings: () => undefined,
  },
  41: UNCHANGED,
  42: UNCHANGED,
  43: {
    contentData: () => CONTENT_DATA_INITIAL_STATE,
    offlineContent: () => OFFLINE_CONTENT_INITIAL_STATE,
  },
  44: UNCHANGED,
  45: UNCHANGED,
  46: {ui: fillFrom(UI_INITIAL_STATE)},
  47: {grammarAndCulture: () => GRAMMAR_AND_CULTURE_INITIAL_STATE},
  48: {curriculum: curriculum => ({...curriculum, curriculums: {}})},
  49: {curriculum: curriculum => ({...curriculum, selectedLevelIds: {}})},
  50: {
    storage: storage => {
      const studyTime = storage?.choices?.studyTime;
      return {
        ...storage,
        choices: {...storage?.choices, studyTime: typeof studyTime === 'string' ? studyTime : ''},
      };
    },
  },
  51: {
    global: addLabels(
      'txt_goal_estimator_context',
      'txt_goal_estimator_footnote',
      'txt_goal_estimator_graph_now',
      'txt_goal_estimator_graph_week2',
      'txt_goal_estimator_graph_week_end',
      'txt_goal_estimator_headline',
      'txt_goal_estimator_label_confidence',
      'txt_goal_estimator_label_kickstart',
    ),
  },
  52: {
    global: addLabels(
      'btn_commit_plan',
      'txt_almost_there',
      'txt_committed',
      'txt_desc_my_plan',
      'txt_hold_longer',
      'txt_keep_holding',
      'txt_tap_hold',
      'txt_tap_vantu',
      'txt_title_commit',
      'txt_title_my_plan',
    ),
  },
  53: {
    global: global =>
      global?.languageCourses?.yue
        ? {
            ...global,
            languageCourses: {
              ...global.languageCourses,
              yue: {...global.languageCourses.yue, pa: 'zh-HK'},
            },
          }
        : global,
  },
  54: {onboardingChecklist: fillFrom(ONBOARDING_CHECKLIST_INITIAL_STATE)},
  55: {
    localSettings: settings => ({
      ...settings,
      onboardingChecklistCreatedAt: settings?.onboardingChecklistCreatedAt ?? 0,
      isOnboardingRewardClaimed: settings?.isOnboardingRewardClaimed ?? false,
    }),
  },
  56: {
    configs: resetRemoteValues(
      'isAITutorPreferenceStepEnabled',
      'isAITutorWelcomeStepEnabled',
      'speakingGameUsageResetEnabled',
    ),
    offlineContent: offlineContent => ({...offlineContent, downloadedUnits: []}),
  },
  57: {
    global: global =>
      hasFreeSttSpeakingCodes(global?.languageCourses)
        ? {...global, languageCourses: omitFreeSttSpeakingCodes(global.languageCourses)}
        : global,
  },
  58: {
    global: addLabels(
      'txt_goal_estimator_benefit_all_skills',
      'txt_goal_estimator_benefit_grammar',
      'txt_goal_estimator_benefit_listening',
      'txt_goal_estimator_benefit_pronunciation',
      'txt_goal_estimator_benefit_speaking',
      'txt_goal_estimator_benefit_vocab',
      'txt_goal_estimator_benefit_writing',
    ),
  },
  59: {profileProgress: fillFrom(PROFILE_PROGRESS_INITIAL_STATE)},
  60: UNCHANGED,
  61: {
    grammarAndCulture: stored => ({
      ...stored,
      cultureCategory: listOrNull(stored?.cultureCategory),
      grammarCategory: listOrNull(stored?.grammarCategory),
    }),
  },
  62: UNCHANGED,
  63: {
    challenge: challenge =>
      isPlainRecord(challenge?.byUser)
        ? {
            ...challenge,
            byUser: Object.fromEntries(
              Object.entries(challenge.byUser).map(([user, entry]) => [user, groupRuns(entry)]),
            ),
          }
        : challenge,
  },
  64: {scriptContent: fillFrom(SCRIPT_CONTENT_INITIAL_STATE)},
  65: {
    localSettings: fillFrom({
      isPushAskOsBlocked: false,
      isPushAskSettingsPending: false,
      isPushAskSettingsVariantShown: false,
      pushAskBucket: null,
      pushAskDismissCount: 0,
      pushAskLastShownDate: null,
      pushAskPending: null,
      pushAskVariant: null,
    }),
  },
  66: {lessonRecipes: fillFrom(LESSON_RECIPES_INITIAL_STATE)},
  67: {aiTutor: fillFrom(AI_TUTOR_INITIAL_STATE)},
  68: {datedPlan2636: fillFrom(DATED_PLAN_2636_INITIAL_STATE)},
  69: {localSettings: fillFrom({pushAskPickerGroup: null})},
};

/** A learner used to have one run of a challenge; now one for each challenge. */
function groupRuns(entry: unknown): unknown {
  if (!isPlainRecord(entry) || 'runs' in entry) {
    return entry;
  }
  return {runs: {[String(entry.challengeId || LEARN_A_LANGUAGE_CHALLENGE_ID)]: entry}};
}
