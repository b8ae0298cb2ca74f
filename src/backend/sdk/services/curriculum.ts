import type {QueryParams} from '../request';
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
    return this.get<T>('getCurriculum', version, {targetLanguage, nativeLanguage});
  }

  getLessonRecipes<T = {recipes: unknown}>({version}: Version = {}) {
    return this.get<T>('getLessonRecipes', version);
  }

  /** Nothing when the language has no gym. */
  getGrammarGym<T = unknown>({targetLanguage, version}: {targetLanguage: string} & Version) {
    return this.get<T>('getGrammarGym', version, {targetLanguage});
  }

  private async get<T>(method: string, version = 'v1', queryParams?: QueryParams) {
    const {data} = await this.internalOps.makeRequest<T>(
      this.serviceName,
      method,
      undefined,
      version,
      {method: 'GET', queryParams},
    );
    return data;
  }
}
