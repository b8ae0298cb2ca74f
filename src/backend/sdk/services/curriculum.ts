/*
 * Reads course content by GET, so the parameters stand in the query and nothing here is queued: a
 * failure reaches the caller. The version is handed on beside the query, not in it.
 */
import {SERVICE_NAMES} from '../wire';
import {BaseService} from './base';

type Course = {targetLanguage: string; nativeLanguage: string; version?: string};

export class CurriculumService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.CURRICULUM;

  getCurriculum({targetLanguage, nativeLanguage, version}: Course) {
    // Picked field by field, so that the version stays out of the query.
    const course = {targetLanguage, nativeLanguage};
    return this.get<{curriculum: unknown}>('getCurriculum', course, version);
  }

  getLessonRecipes({version}: {version?: string} = {}) {
    return this.get<{recipes: unknown}>('getLessonRecipes', undefined, version);
  }

  /** Nothing when the language has no gym. */
  getGrammarGym({targetLanguage, version}: {targetLanguage: string; version?: string}) {
    return this.get<unknown>('getGrammarGym', {targetLanguage}, version);
  }
}
