import {type Animation, VANTU_SPEAKING, VANTU_SURVEY} from '@/images/animations';
import {ImageAssets} from '@/images/imageAssets';
import type {UserChoices} from '@/store/slices/storage';
import type {LabelKey, Labels} from '@/ui/texts/labels';

/** The survey's screens. They are asked in another order. */
export enum SCREEN {
  ZERO = 0,
  ONE = 1,
  TWO = 2,
  THREE = 3,
  FOUR = 4,
  FIVE = 5,
  SIX = 6,
  SEVEN = 7,
  GOAL_ESTIMATOR = 8,
}

export type SurveyOption = {
  id: string;
  choice?: string;
  description?: string;
  image: number;
  screen: SCREEN;
};
export type SurveyQuestion = {text?: string; description?: string};

type OptionRow = [id: string, choiceKey: LabelKey, image: number, descriptionKey?: LabelKey];
type QuestionRow = {
  /** What analytics calls it. */
  name: string;
  textKey: LabelKey;
  descriptionKey?: LabelKey;
  options?: readonly OptionRow[];
  hasSeveralAnswers?: boolean;
  /** The property of the learner that analytics gets the answer as, unless that has the question's name. */
  property?: string;
  /** Where the app keeps the answer. */
  choice?: keyof UserChoices;
};

/** All about each question; its place in the survey stands in `useTutorialElement.tsx`. */
export const SURVEY: Partial<Record<SCREEN, QuestionRow>> = {
  [SCREEN.ZERO]: {
    name: 'language_skills',
    textKey: 'survey_question_1',
    choice: 'languageLevel',
    options: [
      [
        'beginner',
        'unitLevel_txt_basic',
        ImageAssets.ICON_SKILL_BEGINNER_1,
        'txt_onboarding_question_1_choice_1_desc',
      ],
      [
        'intermediate',
        'unitLevel_txt_beginner',
        ImageAssets.ICON_SKILL_INTERMEDIATE_1,
        'txt_onboarding_question_1_choice_2_desc',
      ],
      [
        'expert',
        'unitLevel_txt_afterintermediate',
        ImageAssets.ICON_SKILL_ADVANCED_1,
        'txt_onboarding_question_1_choice_3_desc',
      ],
    ],
  },
  [SCREEN.ONE]: {
    name: 'age',
    textKey: 'txt_how_old',

    options: [
      ['under 20', 'txt_under20', ImageAssets.ICON_AGE_UNDER_20],
      ['20s', 'txt_20s', ImageAssets.ICON_AGE_20S],
      ['30s', 'txt_30s', ImageAssets.ICON_AGE_30S],
      ['40s', 'txt_40s', ImageAssets.ICON_AGE_40S],
      ['50s', 'txt_50s', ImageAssets.ICON_AGE_50S],
      ['60+', 'txt_60', ImageAssets.ICON_AGE_60_PLUS],
    ],
  },
  [SCREEN.TWO]: {
    name: 'study_time',
    textKey: 'survey_question_2',
    choice: 'studyTime',
    options: [
      ['5_min', 'survey_question_2_title_choice_1', ImageAssets.ICON_TIME5_48],
      ['10_min', 'survey_question_2_title_choice_2', ImageAssets.ICON_TIME10_48],
      ['15_min', 'survey_question_2_title_choice_3', ImageAssets.ICON_TIME15_48],
      ['20_min', 'survey_question_2_title_choice_4', ImageAssets.ICON_TIME20_48],
    ],
  },
  [SCREEN.THREE]: {name: 'reminder_days', textKey: 'setting_txt_day_select'},
  [SCREEN.FOUR]: {
    name: 'motivation',
    textKey: 'survey_question_3',
    choice: 'learningReason',
    options: [
      ['connect_with_my_spouse_or_partner', 'survey_question_3_choice_1', ImageAssets.MESSAGE],
      ['explore_my_familys_background', 'survey_question_3_choice_2', ImageAssets.EXPLORE_FAMILY],
      ['i_live_abroad', 'survey_question_3_choice_3', ImageAssets.RED_FLAG],
      ['get_ready_for_travels', 'survey_question_3_choice_4', ImageAssets.SUITCASE],
      ['i_like_learning_languages', 'survey_question_3_choice_5', ImageAssets.CELEBRATE],
      ['boost_my_career', 'survey_question_3_choice_6', ImageAssets.BRIEFCASE],
      ['another_reason', 'survey_question_3_choice_9', ImageAssets.THREE_DOTS],
    ],
  },
  [SCREEN.FIVE]: {
    name: 'heard_about_vantu',
    textKey: 'txt_hear_about_vantu',
    descriptionKey: 'txt_select_all',
    hasSeveralAnswers: true,
    property: 'traffic_source',
    options: [
      ['Google_Search', 'setting_txt_googleSearch', ImageAssets.ICON_SEARCH_32],
      ['App_Store/Google_Play_Search', 'survey_question_4_choice_2', ImageAssets.ICON_APPSTORE],
      ['Friends/Family', 'survey_question_4_choice_1', ImageAssets.ICON_FRIENDS],
      ['TikTok', 'survey_question_4_choice_tiktok', ImageAssets.ICON_TIKTOK],
      ['Youtube', 'survey_question_4_choice_youtube', ImageAssets.ICON_YOUTUBE],
      ['Ads', 'survey_question_4_choice_4', ImageAssets.ICON_ADS_OUTLINE],
      ['Facebook/Instagram', 'survey_question_4_choice_fb_ig', ImageAssets.ICON_META],
      ['Podcast', 'survey_question_4_choice_3', ImageAssets.ICON_PODCAST_32],
      ['AI/ChatGPT', 'survey_question_4_choice_ai_chatgpt', ImageAssets.ICON_CHATGPT],
      ['Reddit', 'survey_question_4_choice_reddit', ImageAssets.ICON_REDDIT],
    ],
  },
  [SCREEN.SIX]: {name: 'name', textKey: 'txt_name_title', choice: 'name'},
  [SCREEN.SEVEN]: {
    name: 'aspects_to_improve',
    textKey: 'txt_onboarding_skills',
    hasSeveralAnswers: true,
    property: 'language_aspects',
    choice: 'languageAspect',
    options: [
      ['all_skills', 'txt_onboarding_skills_all', ImageAssets.ONBOARDING_ALL_SKILLS],
      ['vocabulary', 'overView_txt_vocab', ImageAssets.ONBOARDING_VOCABULARY],
      ['speaking', 'lesson_txt_speaking', ImageAssets.ONBOARDING_SPEAKING],
      ['writing', 'lesson_txt_writing', ImageAssets.ONBOARDING_WRITING],
      ['listening', 'txt_onboarding_skills_listening', ImageAssets.ONBOARDING_LISTENING],
      ['grammar', 'overview_txt_grammar', ImageAssets.ONBOARDING_GRAMMAR],
      [
        'pronunciation',
        'txt_onboarding_skills_pronunciation',
        ImageAssets.ONBOARDING_PRONUNCIATION,
      ],
    ],
  },
};
const QUESTIONS = Object.entries(SURVEY).map(([screen, row]) => ({screen: Number(screen), ...row}));

/** By screen; the name, the reminder and the goal have no options. */
export function getConstructedSurveyOptions(
  labels: Labels,
): Partial<Record<SCREEN, SurveyOption[]>> {
  return Object.fromEntries(
    QUESTIONS.map(({screen, options}) => [
      screen,
      options?.map(([id, choiceKey, image, descriptionKey]) => ({
        id,
        choice: labels[choiceKey],
        ...(descriptionKey && {description: labels[descriptionKey]}),
        image,
        screen,
      })),
    ]),
  );
}

export const getConstructedQuestions = (labels: Labels): Partial<Record<SCREEN, SurveyQuestion>> =>
  Object.fromEntries(
    QUESTIONS.map(({screen, textKey, descriptionKey}) => [
      screen,
      {text: labels[textKey], description: descriptionKey && labels[descriptionKey]},
    ]),
  );

/** What analytics calls each screen with options; "" is not reported. */
export const surveyEventName: Partial<Record<SCREEN, string>> = Object.fromEntries(
  QUESTIONS.map(({screen, name, options}) => [screen, options ? name : '']),
);

export const languageLevel: readonly string[] = ['beginner', 'intermediate', 'expert'];

const LEVEL_MESSAGES = [
  'txt_motivation_beginner_level',
  'txt_motivation_intermediate_level',
  'txt_motivation_expert_level',
] as const;

export type MotivationContent = {animation: Animation; text?: string};

/** What the mascot says after an answer. A level index of -1 stands for no known level. */
export function getConstructedMotivationalScreen(
  levelIndex: number,
  labels: Labels,
): Partial<Record<SCREEN, MotivationContent>> {
  const levelMessage = LEVEL_MESSAGES[levelIndex];
  return {
    [SCREEN.ZERO]: {
      animation: VANTU_SPEAKING,
      text: levelMessage ? labels[levelMessage] : undefined,
    },
    [SCREEN.SIX]: {animation: VANTU_SURVEY, text: labels.txt_onboarding_message_1},
  };
}

export const learningPlanRecs = (labels: Labels) => [
  {
    icon: ImageAssets.NEW_STREAK_ICON,
    title: labels.txt_recs_practice,
    statLabel: labels.txt_recs_practice_desc,
    testID: 'LearningPlan.Practice',
  },
  {
    icon: ImageAssets.ICON_STAR_BLUE,
    title: labels.txt_recs_lessons,
    statLabel: labels.txt_recs_lessons_desc,
    testID: 'LearningPlan.Lessons',
  },
  {
    icon: ImageAssets.ICON_REVIEW_ONBOARDING,
    title: labels.txt_recs_review,
    statLabel: labels.txt_recs_review_desc,
    testID: 'LearningPlan.Review',
  },
];
