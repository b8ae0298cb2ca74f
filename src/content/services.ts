import type {AppThunk, RootState} from '@/store/rootReducer';
import type {LeaderBoardPoints} from '@/store/slices/offlineMode';

/** What the content sets off in features that stand above it. `src/app` provides it at start. */
type ContentServices = {
  /** The grammar pages and the culture note of a unit. */
  fetchSiteWordpressGrammar: FetchSitePosts;
  fetchSiteWordpressNotes: FetchSitePosts;
  /** Gives the learner's saved words of a unit the texts that have just come. */
  updateFavoriteWord(unit: string, isUniqueCourse: boolean): AppThunk<unknown>;
  syncUserProfile(targetLanguage: string): AppThunk<Promise<unknown>>;
  updateAllLeaderBoards(
    targetLanguage: string,
    userName: string,
    bananas: LeaderBoardPoints,
    photoURL: string,
    uid: string,
  ): void;
  script: ScriptService;
};

type FetchSitePosts = (
  native: string,
  target: string,
  unit: string,
  isUniqueCourse: boolean,
) => AppThunk<unknown>;

/** The alphabet of a target language. */
export type ScriptContentFile = {
  sections: {cells: {audio: string | null}[]}[];
  audioBundle?: unknown;
};
type ScriptService = {
  selectIsScriptContentEnabled(state: RootState): boolean;
  /** Null when the stored one is the newest, or there is none. */
  fetchScriptContentIfChanged(
    language: string,
    storedHash: string | undefined,
  ): Promise<{hash: string; script: unknown} | null>;
  prefetchScriptAudio(paths: string[], audioBundle: unknown): Promise<unknown>;
};

let provided: Partial<ContentServices> = {};

export function configureContentServices(services: Partial<ContentServices>): void {
  provided = {...provided, ...services};
}

export const contentServices = (): Partial<ContentServices> => provided;
