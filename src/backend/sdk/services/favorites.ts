import {type FavoriteWords, SERVICE_NAMES} from '../wire';
import {BaseService} from './base';

export class FavoritesService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.FAVORITES;

  getFavoriteWords(nativeLanguage: string, targetLanguage: string) {
    return this.read<FavoriteWords>('getFavoriteWords', {nativeLanguage, targetLanguage});
  }

  addToFavoriteWords(nativeLanguage: string, targetLanguage: string, wordId: string) {
    return this.write('addToFavoriteWords', {nativeLanguage, targetLanguage, wordId});
  }

  removeFromFavoriteWords(nativeLanguage: string, targetLanguage: string, wordId: string) {
    return this.write('removeFromFavoriteWords', {nativeLanguage, targetLanguage, wordId});
  }
}
