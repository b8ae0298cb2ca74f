/*
 * Reads the favourite words of a language pair and adds or removes single ones. An add and a
 * remove of one word are whole writes to the same place, so the newer leaves nothing of the older.
 */
import {placeOfWord} from '../waitingWrites';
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
    const word = {nativeLanguage, targetLanguage, wordId};
    // For "en", "de" and "w1" the place is "favoriteWords.en.de.w1"; a write for "w2" has another
    // place and doesn't cover this one.
    return this.replace('addToFavoriteWords', word, [placeOfWord(word)], version);
  }

  removeFromFavoriteWords(
    nativeLanguage: string,
    targetLanguage: string,
    wordId: string,
    version?: string,
  ) {
    const word = {nativeLanguage, targetLanguage, wordId};
    return this.replace('removeFromFavoriteWords', word, [placeOfWord(word)], version);
  }
}
