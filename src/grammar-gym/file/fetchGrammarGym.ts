import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {type GrammarGym, parseGrammarGymFile} from './grammarGymFile';

/** All gyms of a language; a language may have none. */
export async function fetchGrammarGym(targetLanguage: string): Promise<GrammarGym[]> {
  if (!sdk?.curriculum) throw new Error('SDK curriculum module not initialized');
  const file = await sdk.curriculum.getGrammarGym({targetLanguage});
  if (!file) return [];
  try {
    return parseGrammarGymFile(file);
  } catch (error) {
    BugTracker.notify(error);
    throw error;
  }
}
