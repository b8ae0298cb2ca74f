import {z} from 'zod';
import {BugTracker} from '@/backend/errors/bugTracker';
import {getHttpsCallableFunctionName} from '@/backend/firebase/callables';
import type {EventProperties} from '@/config/analytics/events';
import {instanceAnalytics} from '@/config/analytics/instanceAnalytics';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {documentDirectory, writeFile} from '@/platform/storage/files';
import type {AppThunk} from '@/store/rootReducer';
import {grammarAndCultureActions, type WordByWordEntry} from '@/store/slices/grammarAndCulture';
import {playFile, type SoundOptions} from '../sounds/playFile';
import {spokenWordPath} from './wordFiles';

type WordByWordRequest = {
  /** The tapped word. */
  text: string;
  /** All words of the sentence, with "|" between them. */
  sentence: string;
  unitID: string;
  lessonID: string;
  /** For analytics. */
  screen: string;
  nativeLanguageCode: string;
  targetLanguageCode: string;
};

const answerSchema = z
  .array(z.object({text: z.string(), synthesized: z.string(), translateText: z.string()}))
  .nullish();

/** Has a sentence translated and spoken word by word, keeps that, and plays the tapped word, if still wanted. */
export const fetchWordByWordData =
  (
    request: WordByWordRequest,
    sound: Pick<SoundOptions, 'voiceSpeed' | 'isStillWanted'>,
    onTranslated: (translation: string, audioPath: string) => void,
  ): AppThunk<Promise<void>> =>
  async dispatch => {
    const {text, sentence, unitID, lessonID, screen, nativeLanguageCode, targetLanguageCode} =
      request;
    const store = (payloads: WordByWordEntry[]) =>
      dispatch(grammarAndCultureActions.updateWordByWords({id: targetLanguageCode, payloads}));
    try {
      dispatch(
        logTranslateWordEvent(
          screen,
          unitID,
          lessonID,
          targetLanguageCode,
          nativeLanguageCode,
          true,
        ),
      );
      const translate = getHttpsCallableFunctionName('synthesizeTextGen2');
      const {data} = await translate({nativeLanguageCode, targetLanguageCode, text: sentence});
      store([]);
      const entries = await Promise.all(
        (answerSchema.parse(data) ?? []).map(async (word): Promise<WordByWordEntry> => {
          const synthesizedAudioPath = spokenWordPath(targetLanguageCode, word.text);
          await writeFile(`${documentDirectory}/${synthesizedAudioPath}`, decode(word.synthesized));
          return {
            id: targetLanguageCode,
            synthesizedAudioPath,
            text: word.text,
            translatedText: word.translateText,
          };
        }),
      );
      store(entries);
      const tapped = entries.find(entry => entry.text === text.toLowerCase());
      if (!tapped) return;
      onTranslated(tapped.translatedText, tapped.synthesizedAudioPath);
      await playFile(tapped.synthesizedAudioPath, sound);
    } catch (error) {
      BugTracker.notify(error);
    }
  };

export const logTranslateWordEvent = (
  screen: string,
  unitId: string,
  lessonId: string,
  targetLanguageCode: string,
  nativeLanguageCode: string,
  isCallingApi = false,
): AppThunk =>
  instanceAnalytics.logEvent(AnalyticsEventName.TAP_WORD_BY_WORD, {
    is_calling_api: isCallingApi,
    lesson_id: lessonId,
    native_language_iso: nativeLanguageCode,
    screen_name: screen,
    target_language_iso: targetLanguageCode,
    unit_id: unitId,
  } satisfies EventProperties['tap_word_by_word']);

const decode = (base64: string) => Uint8Array.from(atob(base64), char => char.charCodeAt(0));
