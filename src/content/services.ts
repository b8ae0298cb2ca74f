import type {AppThunk} from '@/store/rootReducer';

/** What a download sets off in features that themselves read the content. `src/app` provides it at start. */
export type ContentServices = {
  /** The grammar pages and the culture note of a unit. */
  fetchSiteWordpressGrammar: FetchSitePosts;
  fetchSiteWordpressNotes: FetchSitePosts;
  /** Gives the learner's saved words of a unit the texts that have just come. */
  updateFavoriteWord(unit: string, isUniqueCourse: boolean): AppThunk<unknown>;
};
type FetchSitePosts = (
  native: string,
  target: string,
  unit: string,
  isUniqueCourse: boolean,
) => AppThunk<unknown>;

let provided: Partial<ContentServices> = {};

export function configureContentServices(services: Partial<ContentServices>): void {
  provided = {...provided, ...services};
}

export const contentServices = (): Partial<ContentServices> => provided;
