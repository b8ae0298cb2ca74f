export const AnalyticsEventName = {
  // Opening, sign-in and screens
  OPEN_APP_FIRST: 'open_app_first',
  SIGN_UP: 'sign_up',
  LOG_IN: 'log_in',
  SCREEN_VIEW: 'screen_view',
  CLICK_X_CULTURE_NOTE: 'click_x_culture_note',
  // Lessons
  LESSON_START: 'lesson_start',
  LESSON_END: 'lesson_end',
  LESSON_COMPLETE: 'lesson_complete',
  SELECT_UNIT: 'select_unit',
  // Application shell
  VIEW_MIGRATION_MODAL: 'view_migration_modal',
  TAP_MIGRATION_MODAL_CTA: 'tap_migration_modal_cta',
  TAP_MIGRATION_MODAL_SUPPORT: 'tap_migration_modal_support',
  SHOW_NATIVE_RATING: 'show_native_rating',
  CLICK_DEEPLINK: 'click_deeplink',
  DEEP_LINK_CLICKED: 'deep_link_clicked',
  TAP_WIDGET: 'tap_widget',
  // Course path
  HOME: 'home',
  CHANGE_LEVEL: 'change_level',
  SKIP_LESSON_ACTION: 'skip_lesson_action',
  VIEW_AI_TUTOR_PATH_NODE: 'view_ai_tutor_path_node',
  // Leaving a lesson early
  EXIT_PROMPT_STARTED: 'exit_prompt_started',
  EXIT_PROMPT_SUBMITTED: 'exit_prompt_submitted',
  EXIT_PROMPT_SKIPPED: 'exit_prompt_skipped',
  EXIT_PROMPT_CANCELLED: 'exit_prompt_cancelled',
  // Speaking
  CLOSE_SPEAKING_ERROR: 'close_speaking_error',
  // After a lesson
  TOGGLE_SAVED_WORD: 'toggle_saved_word',
  RATE_APP: 'rate_app',
  CLOSE_RATING: 'close_rating',
  COMPLETE_REVIEW: 'complete_review',
  // Streaks and challenges
  CLAIM_REWARD: 'claim_reward',
  RESET_STREAK: 'reset_streak',
  ACCEPT_CHALLENGE: 'accept_challenge',
  COMPLETE_CHALLENGE: 'complete_challenge',
  // Review
  REVIEW: 'review',
  START_REVIEW: 'start_review',
  QUIT_REVIEW: 'quit_review',
  SKIP: 'skip',
  // Account
  TAP_WORD_BY_WORD: 'tap_word_by_word',
  EARN_STREAK: 'earn_streak',
  // Onboarding
  SELECT_LANGUAGE: 'select_language',
  START_HOLDING_PLEDGE: 'start_holding_pledge',
  RELEASE_HOLDING_EARLY: 'release_holding_early',
  AB2606_HOLD_COMPLETED: 'ab2606_hold_completed',
  TAP_TO_PLEDGE: 'tap_to_pledge',
  CHECKLIST_STARTED: 'checklist_started',
  CHECKLIST_COMPLETED: 'checklist_completed',
  // Support
  REPORT_ERROR: 'report_error',
  // Asks for push permission
  VIEW_PUSH_ASK: 'view_push_ask',
  TAP_PUSH_ASK: 'tap_push_ask',
  VIEW_PUSH_ASK_PICKER: 'view_push_ask_picker',
  TAP_PUSH_ASK_PICKER: 'tap_push_ask_picker',
  ACT_PUSH_OS_PROMPT: 'act_push_os_prompt',
  // AI tutor
  AI_TUTOR_PRACTICE_DECLINED: 'ai_tutor_practice_declined',
  AI_TUTOR_PRACTICE_ENDED: 'ai_tutor_practice_ended',
  AI_TUTOR_PRACTICE_OFFERED: 'ai_tutor_practice_offered',
  AI_TUTOR_PRACTICE_STARTED: 'ai_tutor_practice_started',
  QUIT_AI_TUTOR: 'quit_ai_tutor',
  SEND_FEEDBACK: 'send_feedback',
  // Grammar gym
  COMPLETE_GRAMMAR_GYM: 'complete_grammar_gym',
  QUIT_GRAMMAR_GYM: 'quit_grammar_gym',
  // Year-end story
  OPEN_VANTU_WRAPPED: 'open_vantu_wrapped',
  CLOSE_VANTU_WRAPPED: 'close_vantu_wrapped',
  SHARE_VANTU_WRAPPED: 'share_vantu_wrapped',
  SELECT_VANTU_WRAPPED_SHARE_APP: 'select_vantu_wrapped_share_app',
  // Script
  TAP_SCRIPT: 'tap_script',
} as const;

/** Events of the steps under test. */
export const AnalyticABTestingEventName = {
  LEARN_WITH_VANTU: 'learn_with_vantu',
  SET_UP_REMINDER: 'set_up_reminder',
  LESSON_CLICK: 'lesson_click',
  SCREEN_VIEW: 'screen_view',
} as const;

export const AnalyticsParameterValue = {
  CHATBOT: 'chatbot',
  /** The value of a user property that has not been learned yet. */
  NOT_YET_SET: 'not yet set',
} as const;

/** Screens viewed in tests of onboarding and reminders. */
export const ScreenViewNames = {
  INTRO_SCREEN: 'intro_screen',
  STREAK_GOAL_SETTING: 'streak_goal_setting',
  ONBOARDING_GOAL_ESTIMATOR: 'onboarding_goal_estimator',
  HOLD_TO_PLEDGE: 'hold_to_pledge',
  ONBOARDING_PERSONALIZED_PLAN: 'onboarding_personalized_plan',
  ONBOARDING_TOP_FEATURES: 'onboarding_top_features',
  ONE_DAY_STREAK: '1_day_streak',
  LEARNING_WITH_AI: 'learning_with_ai',
  AI_SEND_FEEDBACK: 'AI_send_feedback_screen',
} as const;

/** Values of `screen_name`; several differ from their constants. */
export const ScreenNames = {
  FAQ_SCREEN: 'faq',
  FLASHCARD_GAME_SCREEN: 'flashcard_game_screen',
  LANGUAGE_PICKER_SCREEN: 'language_picker',
  SIGN_UP_VIEW_SCREEN: 'sign_up_view',
  SIGN_UP_EMAIL_FORM_SCREEN: 'sign_up_email_form_view',
  UNIT_SCREEN: 'unit_screen',
  ONBOARDING_SCREEN: 'onboarding',
  SETTINGS_SCREEN: 'settings',
  LESSON_OVERVIEW: 'lesson_overview',
  RATE_US: 'rate_us',
  SET_UP_REMINDER_ONBOARDING: 'set_up_reminder_onboarding',
  LESSON_REVIEW: 'lesson_review',
  CHANGE_LEVEL_MODAL: 'change_level_modal',
  SKIP_LESSON_MODAL: 'skip_lesson_modal',
  ONBOARDING_CHECKLIST: 'onboarding_checklist',
  TERMS_TO_PRACTICE: 'terms_to_practice',
  SAVED_VOCABS: 'saved_vocabs',
} as const;

/** The first value of every user property, so that each exists for every learner. */
export const DEFAULT_USER_PROPERTIES = {
  '2636_ios_dated_plan_variant': AnalyticsParameterValue.NOT_YET_SET,
  ai_tutor_learn_best_by: AnalyticsParameterValue.NOT_YET_SET,
  current_ai_tutor_lesson: AnalyticsParameterValue.NOT_YET_SET,
  appsFlyerID: AnalyticsParameterValue.NOT_YET_SET,
  authentication_type: AnalyticsParameterValue.NOT_YET_SET,
  created_at: AnalyticsParameterValue.NOT_YET_SET,
  email: AnalyticsParameterValue.NOT_YET_SET,
  last_ai_tutor_activity: AnalyticsParameterValue.NOT_YET_SET,
  last_event_type: AnalyticsParameterValue.NOT_YET_SET,
  microphone_access: AnalyticsParameterValue.NOT_YET_SET,
  name: AnalyticsParameterValue.NOT_YET_SET,
  native_language: AnalyticsParameterValue.NOT_YET_SET,
  reminder_time: AnalyticsParameterValue.NOT_YET_SET,
  selected_language_level: AnalyticsParameterValue.NOT_YET_SET,
  signed_in_at: AnalyticsParameterValue.NOT_YET_SET,
  stt_provider: AnalyticsParameterValue.NOT_YET_SET,
  target_language: AnalyticsParameterValue.NOT_YET_SET,
  target_language_iso: AnalyticsParameterValue.NOT_YET_SET,
  user_id: AnalyticsParameterValue.NOT_YET_SET,
  ai_tutor_started: false,
  checklist_3_day_streak: false,
  checklist_8_words_learned: false,
  checklist_flashcards_session_completed: false,
  checklist_unit_exam_completed: false,
  checklist_word_saved_to_favorites: false,
  complete_lesson_today: false,
  enable_offline_learning: false,
  first_lesson_completed: false,
  ios_app_tracking_enabled: false,
  is_banana_champ_earned: false,
  is_beginner_journey_earned: false,
  is_comet_earned: false,
  is_fireball_earned: false,
  is_firework_earned: false,
  is_overachiever_earned: false,
  is_push_notification_enabled: false,
  is_royalty_earned: false,
  is_sent_streak_pushes: false,
  current_ai_tutor_unit: 0,
  checklist_item_completion_count: 0,
  current_lesson: 0,
  current_streak: 0,
  current_unit: 0,
  streak_saver: 0,
  streak_saver_count: 0,
  total_ai_lesson_completed: 0,
  current_ai_tutor_lesson_status: 'not_started',
  current_lesson_status: 'not_started',
  first_lesson_status: 'not_started',
  target_language_downloaded: 'none',
} as const;

/** The user properties that this layer sets besides the defaults. */
export const FURTHER_USER_PROPERTY_KEYS = [
  'app_id',
  'native_language_iso',
  'crm_holdout',
  '12960_push_ask_variant',
  'is_shown_ai_tutor',
  'is_shown_ai_tutor_course_path',
  'is_ai_tutor_preference_step_enabled',
  'is_ai_tutor_welcome_step_enabled',
  'review_screen',
] as const;

/** Parameters and user properties that also become push tags, in the order they are written. */
export const ONESIGNAL_TAG_KEYS = [
  'app_id',
  'email',
  'name',
  'target_language',
  'current_streak',
  'streak_saver',
  'current_unit',
  'is_shown_ai_tutor',
  'last_event_type',
  'current_lesson',
  'authentication_type',
  'first_lesson_status',
  'marketing_email_opt_in',
  'complete_lesson_today',
  'current_lesson_status',
  'current_ai_tutor_lesson',
  'current_ai_tutor_unit',
  'current_ai_tutor_lesson_status',
  'ai_tutor_started',
  'last_ai_tutor_activity',
  'crm_holdout',
  'active_challenge_name',
  'active_challenge_status',
  'deeplink_url',
  'click_deeplink',
  'has_widget',
] as const;
