/*
 * Serves a learner's favourite words, which are kept as an object of word ids set to true. Each
 * pair of native and target language has a document of its own, such as `en_es`, which `place`
 * names for reading and writing alike.
 */
import {z} from 'zod';
import type {JsonObject} from '../data/documents';
import {languageCode} from '../learners/languageCode';
import type {Learners} from '../learners/learners';
import type {Service} from './service';

const pair = z.object({nativeLanguage: languageCode, targetLanguage: languageCode});
const word = pair.extend({wordId: z.string().regex(/^\w+$/)});

export function serveFavorites(service: Service, learners: Learners): void {
  const place = ({nativeLanguage, targetLanguage}: z.output<typeof pair>) =>
    ['favoriteWords', `${nativeLanguage}_${targetLanguage}`] as const;
  const wordsOf = (uid: string, languages: z.output<typeof pair>) =>
    (learners.read(uid, ...place(languages)).favoriteWords ?? {}) as JsonObject;

  service.post('getFavoriteWords', pair, ({uid, body}) => ({favoriteWords: wordsOf(uid, body)}));

  service.post('addToFavoriteWords', word, ({uid, body}) => {
    // Adding a word twice changes nothing, as the id is a key.
    const favoriteWords = {...wordsOf(uid, body), [body.wordId]: true};
    learners.write(uid, {favoriteWords}, ...place(body));
  });

  service.post('removeFromFavoriteWords', word, ({uid, body}) => {
    // Copies all ids but this one; an unknown id leaves the same words.
    const {[body.wordId]: _, ...favoriteWords} = wordsOf(uid, body);
    learners.write(uid, {favoriteWords}, ...place(body));
  });
}
