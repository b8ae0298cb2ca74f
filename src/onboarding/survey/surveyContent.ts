import {type Animation, VANTU_SPEAKING, VANTU_SURVEY} from '@/images/animations';
import {namedImages} from '@/images/namedImages';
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

/** All about each question; its place in the survey stands in `tutorialSteps.ts`. */
export const SURVEY: Partial<Record<SCREEN, QuestionRow>> = {
  [SCREEN.ZERO]: {
    name: 'language_skills',
    textKey: 'survey_question_1',
    choice: 'languageLevel',
    options: [
      [
        'beginner',
        'unitLevel_txt_basic',
        namedImages.ICON_SKILL_BEGINNER_1,
        'txt_onboarding_question_1_choice_1_desc',
      ],
      [
        'intermediate',
        'unitLevel_txt_beginner',
        namedImages.ICON_SKILL_INTERMEDIATE_1,
        'txt_onboarding_question_1_choice_2_desc',
      ],
      [
        'expert',
        'unitLevel_txt_afterintermediate',
        namedImages.ICON_SKILL_ADVANCED_1,
        'txt_onboarding_question_1_choice_3_desc',
      ],
    ],
  },
  [SCREEN.ONE]: {
    name: 'age',
    textKey: 'txt_how_old',

    options: [
      ['under 20', 'txt_under20', namedImages.ICON_AGE_UNDER_20],
      ['20s', 'txt_20s', namedImages.ICON_AGE_20S],
      ['30s', 'txt_30s', namedImages.ICON_AGE_30S],
      ['40s', 'txt_40s', namedImages.ICON_AGE_40S],
      ['50s', 'txt_50s', namedImages.ICON_AGE_50S],
      ['60+', 'txt_60', namedImages.ICON_AGE_60_PLUS],
    ],
  },
  [SCREEN.TWO]: {
    name: 'study_time',
    textKey: 'survey_question_2',
    choice: 'studyTime',
    options: [
      ['5_min', 'survey_question_2_title_choice_1', namedImages.ICON_TIME5_48],
      ['10_min', 'survey_question_2_title_choice_2', namedImages.ICON_TIME10_48],
      ['15_min', 'survey_question_2_title_choice_3', namedImages.ICON_TIME15_48],
      ['20_min', 'survey_question_2_title_choice_4', namedImages.ICON_TIME20_48],
    ],
  },
  [SCREEN.THREE]: {name: 'reminder_days', textKey: 'setting_txt_day_select'},
  [SCREEN.FOUR]: {
    name: 'motivation',
    textKey: 'survey_question_3',
    choice: 'learningReason',
    options: [
      ['connect_with_my_spouse_or_partner', 'survey_question_3_choice_1', namedImages.MESSAGE],
      ['explore_my_familys_background', 'survey_question_3_choice_2', namedImages.EXPLORE_FAMILY],
      ['i_live_abroad', 'survey_question_3_choice_3', namedImages.RED_FLAG],
      ['get_ready_for_travels', 'survey_question_3_choice_4', namedImages.SUITCASE],
      ['i_like_learning_languages', 'survey_question_3_choice_5', namedImages.CELEBRATE],
      ['boost_my_career', 'survey_question_3_choice_6', namedImages.BRIEFCASE],
      ['another_reason', 'survey_question_3_choice_9', namedImages.THREE_DOTS],
    ],
  },
  [SCREEN.FIVE]: {
    name: 'heard_about_vantu',
    textKey: 'txt_hear_about_vantu',
    descriptionKey: 'txt_select_all',
    hasSeveralAnswers: true,
    property: 'traffic_source',
    options: [
      ['Google_Search', 'setting_txt_googleSearch', namedImages.ICON_SEARCH_32],
      ['App_Store/Google_Play_Search', 'survey_question_4_choice_2', namedImages.ICON_APPSTORE],
      ['Friends/Family', 'survey_question_4_choice_1', namedImages.ICON_FRIENDS],
      ['TikTok', 'survey_question_4_choice_tiktok', namedImages.ICON_TIKTOK],
      ['Youtube', 'survey_question_4_choice_youtube', namedImages.ICON_YOUTUBE],
      ['Ads', 'survey_question_4_choice_4', namedImages.ICON_ADS_OUTLINE],
      ['Facebook/Instagram', 'survey_question_4_choice_fb_ig', namedImages.ICON_META],
      ['Podcast', 'survey_question_4_choice_3', namedImages.ICON_PODCAST_32],
      ['AI/ChatGPT', 'survey_question_4_choice_ai_chatgpt', namedImages.ICON_CHATGPT],
      ['Reddit', 'survey_question_4_choice_reddit', namedImages.ICON_REDDIT],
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
      ['all_skills', 'txt_onboarding_skills_all', namedImages.ONBOARDING_ALL_SKILLS],
      ['vocabulary', 'overView_txt_vocab', namedImages.ONBOARDING_VOCABULARY],
      ['speaking', 'lesson_txt_speaking', namedImages.ONBOARDING_SPEAKING],
      ['writing', 'lesson_txt_writing', namedImages.ONBOARDING_WRITING],
      ['listening', 'txt_onboarding_skills_listening', namedImages.ONBOARDING_LISTENING],
      ['grammar', 'overview_txt_grammar', namedImages.ONBOARDING_GRAMMAR],
      [
        'pronunciation',
        'txt_onboarding_skills_pronunciation',
        namedImages.ONBOARDING_PRONUNCIATION,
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

/** What analytics calls each screen with options, by its number; "" is not reported. */
export const surveyEventName: readonly string[] = QUESTIONS.map(({name, options}) =>
  options ? name : '',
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
    icon: namedImages.NEW_STREAK_ICON,
    title: labels.txt_recs_practice,
    statLabel: labels.txt_recs_practice_desc,
    testID: 'LearningPlan.Practice',
  },
  {
    icon: namedImages.ICON_STAR_BLUE,
    title: labels.txt_recs_lessons,
    statLabel: labels.txt_recs_lessons_desc,
    testID: 'LearningPlan.Lessons',
  },
  {
    icon: namedImages.ICON_REVIEW_ONBOARDING,
    title: labels.txt_recs_review,
    statLabel: labels.txt_recs_review_desc,
    testID: 'LearningPlan.Review',
  },
];
