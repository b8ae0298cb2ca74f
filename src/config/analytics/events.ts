/** The place of a lesson's unit in the learner's course, and the number of its content. */
type Unit = {unit_id?: number | string; unit_storage_id?: number};
type Languages = {
  native_language?: string;
  native_language_iso?: string;
  target_language?: string;
  target_language_iso?: string;
};
type Authentication = {
  authentication_type: string | null;
  email?: string | null;
  name?: string | null;
  signed_in_at?: string;
  user_id: string;
};
type Lesson = Unit & {
  lesson_id?: number | string;
  lesson_type?: string | null;
  is_unique_course?: boolean;
  recommended?: boolean;
  exam_engine?: string;
  source?: string;
};
type Review = {
  review_type: string;
  unit_id?: number;
  is_unique_course?: boolean;
  setting?: string;
  deck_count?: number;
  total_card_count?: number;
};
type LessonStep = {game_type?: string; step_index: number};
type PushAsk = {source: string; prompt_kind?: string};
type TutorPractice = {lesson_id: string; scene_id?: string};
type WeekDay = {day: string; isSelected: boolean};
type Download = {download_size_mb: string; source: string; target_language_iso: string};

/** What each event tells. `logEvent` takes no others. */
export type EventProperties = {
  // Opening, sign-in and screens
  open_app_first: {user_id?: string; version: string};
  sign_up: Authentication;
  log_in: Authentication;
  screen_view: {screen_name: string};
  click_x_culture_note: {note_number: number | string; unit_id: number | string};
  // Lessons
  lesson_start: Lesson & {level?: string};
  lesson_end: Lesson & Partial<LessonStep> & {correct_mistake?: boolean};
  lesson_complete: Lesson & {is_exam_passed?: boolean};
  select_unit: {unit_id: number};
  // Application shell
  view_migration_modal: {app_version: string; source_language: string};
  tap_migration_modal_cta: {source_language: string};
  tap_migration_modal_support: {source_language: string};
  show_native_rating: {
    lesson_type: string | null;
    native_language_iso: string;
    platform: string;
    time_to_show: string;
    trigger_event: string;
  };
  click_deeplink: {
    is_replay?: boolean;
    campaign_name?: string;
    navigation: string;
    source?: string;
    target_screen: string;
    url?: string;
  };
  deep_link_clicked: {
    is_replay?: boolean;
    campaign_name?: string;
    destination: string;
    navigation: string;
  };
  tap_widget: {widget_state?: string};
  start_download_content: Download;
  finish_download_content: Download;
  // Course path
  home: {click_source: string};
  change_level: {
    from_level: string;
    skip_confirmation_shown: boolean;
    source: string;
    to_level: string;
  };
  skip_lesson_action: {
    action: string;
    recommended_lesson_id: number | null;
    recommended_unit_id: number | null;
    recommended_unit_storage_id: number | null;
    selected_lesson_id: number | null;
    selected_unit_id: number;
    selected_unit_storage_id: number;
  };
  view_ai_tutor_path_node: {lesson_id: string; state: string; unit_id: number};
  // Leaving a lesson early
  exit_prompt_started: LessonStep;
  exit_prompt_submitted: LessonStep & {feedback_text: string; reason: string};
  exit_prompt_skipped: LessonStep;
  exit_prompt_cancelled: LessonStep;
  // Speaking
  close_speaking_error: {unit_id: string};
  // After a lesson
  toggle_saved_word: {
    is_first_save: boolean;
    lesson_id: number;
    source?: string;
    status: boolean;
    unit_id: number;
    word_id?: string;
  };
  rate_app: Unit & {lesson_id?: number; screen_name?: string; source: string};
  close_rating: {button: string; source: string};
  complete_review: Review & {cleared_word_count?: number; remaining_word_count?: number};
  // Streaks and challenges
  claim_reward: {reward_type: string};
  reset_streak: {current_streak_count: number; last_streak: number};
  accept_challenge: {challenge_type: string; source: string};
  complete_challenge: {challenge_type: string};
  // Review
  review: {
    content: string;
    culture_note?: string;
    grammar_number?: number | string;
    lesson_id?: number;
    unit_id: number | string;
  };
  start_review: Review;
  quit_review: Review & {game_type?: string};
  skip: {lesson_type: string; unit_id: number};
  // Account
  tap_word_by_word: {
    is_calling_api: boolean;
    lesson_id: string;
    native_language_iso: string;
    screen_name: string;
    target_language_iso: string;
    unit_id: string;
  };
  earn_streak: {current_streak_count: number; lesson_type: string; streak_type: string};
  // Onboarding
  select_language: Languages & {source: string};
  start_holding_pledge: Record<string, never>;
  release_holding_early: {progress_pct: number};
  ab2606_hold_completed: Record<string, never>;
  tap_to_pledge: Record<string, never>;
  checklist_started: Record<string, never>;
  checklist_completed: Record<string, never>;
  // Support
  report_error: Lesson & {
    UID: string;
    gameType?: string;
    issue: string;
    screen_name: string;
    sentence_id: string;
    word_id: string;
  };
  // Reminders
  set_up_reminder: {daily_banana_goal: number; days: WeekDay[]; time: string};
  view_push_ask: PushAsk;
  tap_push_ask: PushAsk & {answer: string};
  view_push_ask_picker: PushAsk;
  tap_push_ask_picker: PushAsk & {answer: string};
  act_push_os_prompt: PushAsk & {prompt_shown: boolean; result: string; via?: string};
  // AI tutor
  ai_tutor_practice_declined: TutorPractice & {via: string};
  ai_tutor_practice_ended: TutorPractice & {
    outcome: string;
    steps_done: number;
    typed_turns: number;
  };
  ai_tutor_practice_offered: TutorPractice;
  ai_tutor_practice_started: TutorPractice & {via: string};
  quit_ai_tutor: Lesson & {quit_reason: string};
  send_feedback: Lesson & {feedback: string; screen_name: string};
  // Grammar gym
  complete_grammar_gym: Record<string, number>;
  quit_grammar_gym: Record<string, number | string | undefined>;
  // Year-end story
  open_vantu_wrapped: {
    completion_percent: number;
    completion_scope: string;
    crowns_earned: number;
    entry_point?: string;
    highest_streak: number;
    lessons_finished: number;
    words_learned: number;
  };
  close_vantu_wrapped: {slide: string; slide_index: number};
  share_vantu_wrapped: {slide: string; stat_value?: number | string};
  select_vantu_wrapped_share_app: {share_target: string; slide: string};
  // Script
  tap_script: {script_item: string};
};

export type EventName = keyof EventProperties;

/** The properties may be left out where none is required. */
export type EventArguments<Name extends EventName> =
  Record<string, never> extends EventProperties[Name]
    ? [properties?: EventProperties[Name]]
    : [properties: EventProperties[Name]];
