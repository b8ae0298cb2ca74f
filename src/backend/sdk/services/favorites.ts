import {type FavoriteWords, SERVICE_NAMES} from '../wire';
import {BaseService} from './base';

export class FavoritesService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.FAVORITES;

  getFavoriteWords(nativeLanguage: string, targetLanguage: string, version?: string) {
    const pair = {nativeLanguage, targetLanguage};
    return this.read<FavoriteWords>('getFavoriteWords', pair, version);
  }

  addToFavoriteWords(
    nativeLanguage: string,
    targetLanguage: string,
    wordId: string,
    version?: string,
  ) {
    return this.write('addToFavoriteWords', {nativeLanguage, targetLanguage, wordId}, version);
  }

  removeFromFavoriteWords(
    nativeLanguage: string,
    targetLanguage: string,
    wordId: string,
    version?: string,
  ) {
    return this.write('removeFromFavoriteWords', {nativeLanguage, targetLanguage, wordId}, version);
  }
}
