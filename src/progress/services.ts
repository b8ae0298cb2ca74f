import type {AppThunk} from '@/store/rootReducer';

/** What progress sets off in features that stand above it. `src/app` provides it at start. */
type ProgressServices = {
  fetchFavoriteWords(): AppThunk<unknown>;
  /** The backend finds the learner's weak words in what a lesson showed. */
  fetchTermsToPracticeCount(): AppThunk<unknown>;
};

let provided: Partial<ProgressServices> = {};

export function configureProgressServices(services: Partial<ProgressServices>): void {
  provided = {...provided, ...services};
}

export const progressServices = (): Partial<ProgressServices> => provided;
