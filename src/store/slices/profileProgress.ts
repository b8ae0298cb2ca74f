import {createSelector, createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {OFF_PATH_LESSON_CODES} from '@/lib/gameTypes';
import {
  clearUserData,
  clearUserProfile,
  fetchChatbotProgress,
  fetchUnitCrowns,
  setEquivalentUnitGroups,
  shapedAllLearntData,
  unitProgressUpdated,
  updatedUserData,
} from '../learnerActions';
import type {RootState} from '../rootReducer';
import {assignChanged} from './assignChanged';
import {fieldSetter} from './fieldSetter';
import {type LearntData, NOTHING_LEARNT, shapeLearntData} from './learntData';

/** Crowns, 0 to 3; some records of the backend carry them in a field. */
export type Crowns = number | {crowns: number; [field: string]: unknown};
/** By lesson code as text, "1" to "11". */
export type LessonCrowns = Record<string, Crowns>;
/** By curriculum unit id, "1". */
export type UnitCrowns = Record<string, LessonCrowns>;

export type SectionProgress = {
  completedPercentage: number;
  completedUnits?: number;
  earnedCrowns?: number;
  maxCrowns?: number;
};
/** Units that teach the same lessons. */
export type EquivalentUnitGroup = {unitIds: (string | number)[]; [field: string]: unknown};
export type CompletedLesson = {unit: number; lesson: number};

export type ProfileProgressState = LearntData & {
  unitCrowns: UnitCrowns;
  /** The crowns of each unit that count towards its completion. */
  unitProgress: Record<string, number>;
  unitSectionProgress: Record<string, SectionProgress>;
  /** Numbers of the finished dialogues of the dialogue trainer. */
  chatbotProgress: number[];
  equivalentUnitGroups: EquivalentUnitGroup[];
  lastCompletedLesson: CompletedLesson | null;
  /** True until the backend has answered in this run of the app. */
  isHydratingLanguageProgress: boolean;
};

export const createDefaultSections = (): Record<string, SectionProgress> =>
  Object.fromEntries(
    [1, 2, 3, 4, 5].map(n => [`section${n}`, {completedPercentage: 0, completedUnits: 0}]),
  );

export const PROFILE_PROGRESS_INITIAL_STATE: ProfileProgressState = {
  unitCrowns: {},
  unitProgress: {},
  unitSectionProgress: createDefaultSections(),
  chatbotProgress: [],
  equivalentUnitGroups: [],
  lastCompletedLesson: null,
  isHydratingLanguageProgress: true,
  ...NOTHING_LEARNT,
};

const set = fieldSetter<ProfileProgressState>();

type EarnedCrowns = {unit: string | number; lesson: string | number; crowns: number};

function storeCrowns(state: ProfileProgressState, {unit, lesson, crowns}: EarnedCrowns) {
  state.unitCrowns[unit] = {...state.unitCrowns[unit], [lesson]: crowns};
}

const slice = createSlice({
  name: 'profileProgress',
  initialState: PROFILE_PROGRESS_INITIAL_STATE,
  reducers: {
    setLessonCrowns(state, {payload}: PayloadAction<EarnedCrowns>) {
      storeCrowns(state, payload);
    },
    setLastCompletedLesson: set('lastCompletedLesson'),
    setHydratingLanguageProgress: set('isHydratingLanguageProgress'),
  },
  extraReducers: on => {
    on.addCase(fetchUnitCrowns, (state, {payload}) => {
      const crowns = payload?.crowns ?? {};
      if (payload?.replace) {
        state.unitCrowns = crowns;
        return;
      }
      for (const [unit, lessons] of Object.entries(crowns)) {
        state.unitCrowns[unit] = {...state.unitCrowns[unit], ...lessons};
      }
    });
    on.addCase(setEquivalentUnitGroups, (state, {payload}) => {
      state.equivalentUnitGroups = payload ?? [];
    });
    on.addCase(fetchChatbotProgress, (state, {payload}) => {
      state.chatbotProgress = payload ?? [];
    });
    on.addCase(unitProgressUpdated, (state, {payload}) => {
      assignChanged(state, {
        unitProgress: payload?.unitProgress ?? {},
        unitSectionProgress: payload?.unitSectionProgress ?? createDefaultSections(),
      });
    });
    on.addCase(
      updatedUserData,
      (state, {payload: {chatbotProgress, isUniqueCourse, unitCrowns}}) => {
        if (unitCrowns && Object.keys(unitCrowns).length > 0 && !isUniqueCourse) {
          storeCrowns(state, unitCrowns);
          const lesson = Number(unitCrowns.lesson);
          if (!OFF_PATH_LESSON_CODES.has(lesson)) {
            state.lastCompletedLesson = {lesson, unit: Number(unitCrowns.unit)};
          }
        }
        if (
          Number.isFinite(chatbotProgress) &&
          !state.chatbotProgress.includes(chatbotProgress as number)
        ) {
          state.chatbotProgress.push(chatbotProgress as number);
        }
      },
    );
    on.addCase(shapedAllLearntData, state => {
      assignChanged(state, shapeLearntData(state.unitCrowns));
    });
    on.addCase(clearUserData, () => PROFILE_PROGRESS_INITIAL_STATE);
    on.addCase(clearUserProfile, () => PROFILE_PROGRESS_INITIAL_STATE);
  },
});

export const profileProgressReducer = slice.reducer;
export const profileProgressActions = slice.actions;

export const selectProfileProgressState = (state: RootState) => state.profileProgress;

export const profileProgressSelectors = {
  selectUnitCrowns: (state: RootState) => state.profileProgress.unitCrowns,
  selectUnitProgressOnly: (state: RootState) => state.profileProgress.unitProgress,
  selectUnitSectionProgress: (state: RootState) => state.profileProgress.unitSectionProgress,
  selectChatbotProgress: (state: RootState) => state.profileProgress.chatbotProgress,
  selectEquivalentUnitGroups: (state: RootState) => state.profileProgress.equivalentUnitGroups,
  selectLastCompletedLesson: (state: RootState) => state.profileProgress.lastCompletedLesson,
  selectIsHydratingLanguageProgress: (state: RootState) =>
    state.profileProgress.isHydratingLanguageProgress,
  selectLearntUnits: (state: RootState) => state.profileProgress.learntUnits,
  selectLearntGrammars: (state: RootState) => state.profileProgress.learntGrammars,
  selectLearntCultureNotes: (state: RootState) => state.profileProgress.learntCultureNotes,
  selectLearntExams: (state: RootState) => state.profileProgress.learntExams,
  selectLearntUnitIDs: (state: RootState) => state.profileProgress.learntUnitIDs,
  selectLearntGrammarsIDs: (state: RootState) => state.profileProgress.learntGrammarsIDs,
  selectLearntCultureNotesIDs: (state: RootState) => state.profileProgress.learntCultureNotesIDs,
  selectLearntExamsIDs: (state: RootState) => state.profileProgress.learntExamsIDs,
  selectHaveLearntSomeUnits: (state: RootState) => state.profileProgress.haveLearntSomeUnits,
  selectHaveLearntSomeGrammars: (state: RootState) => state.profileProgress.haveLearntSomeGrammars,
  selectHaveLearntSomeCultures: (state: RootState) => state.profileProgress.haveLearntSomeCultures,
  selectHaveLearntMultiExams: (state: RootState) => state.profileProgress.haveLearntMultiExams,
  selectProfileProgressState,
};

export const selectUnitProgress = createSelector(
  [
    (state: RootState) => state.profile.progressModifier,
    profileProgressSelectors.selectUnitCrowns,
    profileProgressSelectors.selectUnitProgressOnly,
    profileProgressSelectors.selectUnitSectionProgress,
  ],
  (modifier, unitCrowns, unitProgress, unitSectionProgress) => ({
    modifier,
    unitCrowns,
    unitProgress,
    unitSectionProgress,
  }),
);
