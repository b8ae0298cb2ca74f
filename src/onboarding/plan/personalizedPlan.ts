/*
 * Builds the texts of the learner's own plan: its title, up to three goals and its dates. Picked
 * skills are first put in the order of SKILL_PRIORITY and turned into label keys, and only then
 * into sentences with the course name filled in. Dates are formatted separately, by language and
 * country.
 */
import {getLabel} from '@/ui/texts/getLabel';
import type {LabelKey, Labels} from '@/ui/texts/labels';
import {SKILL_PRIORITY, type TopSkill} from './goalEstimate';
import {applySinglePlaceholder} from './planTexts';

export function getPersonalizedPlanTitle(name: string, labels: Labels): string {
  // A name of spaces only counts as missing and gets the title without a name.
  const known = name.trim();
  return known
    ? applySinglePlaceholder(getLabel(labels, 'txt_personalized_plan_title'), known)
    : getLabel(labels, 'txt_personalized_plan_here_your_plan');
}

/**
 * The order within each triple matters: the first key stands for its skill when several are mixed,
 * and the second is used only for the higher ranked of two. The first keys of the six single
 * skills differ, so a mix doesn't repeat a line.
 */
const BULLETS: Record<TopSkill, readonly [LabelKey, LabelKey, LabelKey]> = {
  all_skills: [
    'txt_plan_all_skills_hold_conversations',
    'txt_plan_all_skills_build_correct_sentences',
    'txt_plan_all_skills_read_understand',
  ],
  grammar: [
    'txt_plan_all_skills_build_correct_sentences',
    'txt_plan_grammar_understand_how_works',
    'txt_plan_grammar_express_ideas_clearly',
  ],
  listening: [
    'txt_plan_listening_follow_conversations',
    'txt_plan_listening_understand_native_speakers',
    'txt_plan_listening_catch_words_natural',
  ],
  pronunciation: [
    'txt_plan_pronunciation_sound_natural_native',
    'txt_plan_pronunciation_master_tones_sounds',
    'txt_plan_pronunciation_say_words_correctly',
  ],
  speaking: [
    'txt_plan_all_skills_hold_conversations',
    'txt_plan_speaking_express_yourself_naturally',
    'txt_plan_speaking_speak_with_confidence',
  ],
  vocabulary: [
    'txt_plan_vocabulary_recognize_everyday_words',
    'txt_plan_vocabulary_build_your_vocabulary',
    'txt_plan_all_skills_read_understand',
  ],
  writing: [
    'txt_plan_writing_write_messages',
    'txt_plan_writing_spell_words_correctly',
    'txt_plan_writing_express_yourself_text',
  ],
};

/**
 * The order of picking has no effect, and unknown ids are ignored. Writing and vocabulary become
 * vocabulary, writing: the first line of each, then the second of vocabulary. Three to five skills
 * give the first line of the top three, and no known skill gives an empty list.
 */
function chooseBullets(skills: readonly string[]): readonly LabelKey[] {
  const picked = SKILL_PRIORITY.filter(skill => skills.includes(skill));
  if (skills.includes('all_skills') || picked.length === SKILL_PRIORITY.length) {
    return BULLETS.all_skills;
  }
  const [first, second] = picked;
  if (first && picked.length === 1) return BULLETS[first];
  if (first && second && picked.length === 2) {
    return [BULLETS[first][0], BULLETS[second][0], BULLETS[first][1]];
  }
  return picked.slice(0, 3).map(skill => BULLETS[skill][0]);
}

/** Up to three things that the learner will be able to do. */
export const resolvePersonalizedPlanBullets = (
  skills: readonly string[],
  courseName: string,
  labels: Labels,
): string[] =>
  chooseBullets(skills).map(key => applySinglePlaceholder(getLabel(labels, key), courseName));

/**
 * Compared in upper case, so 'ph' matches too. An empty country also counts as month first.
 */
const MONTH_FIRST: readonly string[] = ['US', 'CA', 'PH'];
const STYLES = {
  full: {day: 'numeric', month: 'long', year: 'numeric'},
  monthDay: {day: 'numeric', month: 'long'},
  short: {day: 'numeric', month: 'short'},
} as const;

/** A date in English, or in German for those who learn from it, as the learner's country writes it. */
export function formatPlanDate(
  date: Date | null | undefined,
  style: keyof typeof STYLES,
  nativeLanguage: string,
  country: string,
): string {
  if (!date) return '';
  const isMonthFirst = !country || MONTH_FIRST.includes(country.toUpperCase());
  // German goes before the country: 'de' with 'us' still gives 5. März 2026.
  const locale = nativeLanguage === 'de' ? 'de-DE' : isMonthFirst ? 'en-US' : 'en-GB';
  // No time zone is passed, so the day is the one on the device's own calendar.
  return new Intl.DateTimeFormat(locale, STYLES[style]).format(date);
}
