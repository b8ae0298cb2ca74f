import {SERVICE_NAMES} from '../wire';
import {BaseService} from './base';

type Version = {version?: string};

export class CurriculumService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.CURRICULUM;

  getCurriculum<T = {curriculum: unknown}>({
    targetLanguage,
    nativeLanguage,
    version,
  }: {targetLanguage: string; nativeLanguage: string} & Version) {
    return this.get<T>('getCurriculum', {targetLanguage, nativeLanguage}, version);
  }

  getLessonRecipes<T = {recipes: unknown}>({version}: Version = {}) {
    return this.get<T>('getLessonRecipes', undefined, version);
  }

  /** Nothing when the language has no gym. */
  getGrammarGym<T = unknown>({targetLanguage, version}: {targetLanguage: string} & Version) {
    return this.get<T>('getGrammarGym', {targetLanguage}, version);
  }
}
