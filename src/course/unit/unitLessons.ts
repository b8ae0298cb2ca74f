import type {ImageSourcePropType} from 'react-native';
import {
  selectWordpressCultureNotes,
  selectWordpressGrammars,
} from '@/content/selectors/unitContent';
import {ImageAssets} from '@/images/imageAssets';
import {getFormattedUnitAndLessonID} from '@/lib/contentIds';
import {
  GAME_CULTURE_NOTE,
  GAME_EXAM_CODE,
  GAME_GRAMMAR_CODE,
  GAME_SPEAKING_CODE,
  GAME_TYPES,
  GAME_WRITING_CODE,
} from '@/lib/gameTypes';
import type {RootState} from '@/store/rootReducer';
import {selectHasWriting, selectUniqueCourseEligibility} from '@/store/selectors/languages';
import {selectIsSpeakingOffered} from '@/store/selectors/speech';
import {selectLanguageState} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';
import type {LabelKey} from '@/ui/texts/labels';

export type ExtraGameType = 'speaking' | 'writing' | 'exam' | 'grammar' | 'culture_note';

export type UnitLesson = {
  /** Ends the row's test id. */
  name: string;
  /** The key of its crowns. */
  code: number;
  /** The vocabulary lessons have none. */
  gameType?: ExtraGameType;
  titleKey: LabelKey;
  image: ImageSourcePropType;
};

const VOCABULARY_LESSONS: UnitLesson[] = [
  ImageAssets.DIALOG_VANTU,
  ImageAssets.AVATAR_TWO_NEW,
  ImageAssets.AVATAR_THREE_NEW,
  ImageAssets.DIALOG_GLOBE,
].map((image, index) => ({
  name: String(index + 1),
  code: index + 1,
  titleKey: `lesson_overview_lesson_${index + 1}` as LabelKey,
  image,
}));

const EXTRA_LESSONS: (UnitLesson & {gameType: ExtraGameType})[] = [
  {
    name: 'Speaking',
    code: GAME_SPEAKING_CODE,
    gameType: GAME_TYPES.SPEAKING,
    titleKey: 'lesson_txt_speaking',
    image: ImageAssets.ICON_SPEAKING,
  },
  {
    name: 'Writing',
    code: GAME_WRITING_CODE,
    gameType: GAME_TYPES.WRITING,
    titleKey: 'game_writing_nav_writing',
    image: ImageAssets.ICON_WRITING_NEW,
  },
  {
    name: 'Exam',
    code: GAME_EXAM_CODE,
    gameType: GAME_TYPES.EXAM,
    titleKey: 'lesson_txt_exam',
    image: ImageAssets.NEW_ICON_EXAM,
  },
  {
    name: 'Grammar',
    code: GAME_GRAMMAR_CODE,
    gameType: GAME_TYPES.GRAMMAR,
    titleKey: 'btt_grammar_in_this_unit',
    image: ImageAssets.REVIEW_GRAMMAR,
  },
  {
    name: 'CultureNote',
    code: GAME_CULTURE_NOTE,
    gameType: GAME_TYPES.CULTURE_NOTE,
    titleKey: 'txt_culture_note',
    image: ImageAssets.REVIEW_CULTURE,
  },
];

const isFilled = (post?: object) => Object.keys(post ?? {}).length > 0;

/** What a unit offers, in the order of its list. The unit is named by its two-digit id. */
export function getUnitLessons(state: RootState, unit: string): UnitLesson[] {
  const {nativeLanguage: native, targetLanguage: target} = selectLanguageState(state);
  const isUniqueCourse =
    uiSelectors.selectIsUniqueCourse(state) && selectUniqueCourseEligibility(state);
  // Notes are filed under the unit's first lesson.
  const notesKey = getFormattedUnitAndLessonID(unit, '01', native, target, isUniqueCourse);
  const isOffered: Record<ExtraGameType, boolean> = {
    speaking: selectIsSpeakingOffered(state),
    writing: selectHasWriting(state) && !isUniqueCourse,
    exam: true,
    grammar: isFilled(selectWordpressGrammars(state, isUniqueCourse)?.[notesKey]),
    culture_note: isFilled(selectWordpressCultureNotes(state, isUniqueCourse)?.[notesKey]),
  };
  return [...VOCABULARY_LESSONS, ...EXTRA_LESSONS.filter(({gameType}) => isOffered[gameType])];
}
