import {SERVICE_NAMES} from '../wire';
import {BaseService} from './base';

export class CurriculumService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.CURRICULUM;

  getCurriculum({
    targetLanguage,
    nativeLanguage,
  }: {
    targetLanguage: string;
    nativeLanguage: string;
  }) {
    return this.get<{curriculum: unknown}>('getCurriculum', {targetLanguage, nativeLanguage});
  }

  getLessonRecipes() {
    return this.get<{recipes: unknown}>('getLessonRecipes');
  }

  /** Nothing when the language has no gym. */
  getGrammarGym({targetLanguage}: {targetLanguage: string}) {
    return this.get<unknown>('getGrammarGym', {targetLanguage});
  }
}
