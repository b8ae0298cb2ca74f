import type {RootState} from '../rootReducer';
import {getIsAppInChina} from '../slices/localSettings';
import {selectTargetLanguageData} from './languages';

export const STTProviderType = {AZURE_PA: 'azure-pa', AZURE_STT: 'azure-stt'} as const;
type STTProvider = (typeof STTProviderType)[keyof typeof STTProviderType];

const isListed = (languages: string[], langCode = '') =>
  languages.includes('all') || (langCode !== '' && languages.includes(langCode));

/** How speech is scored in the target language; null: it has no speaking exercises. */
export function selectSTTProvider(state: RootState): STTProvider | null {
  const {langCode, pa, stt} = selectTargetLanguageData(state);
  const {paAzureLanguages, sttAzureLanguages} = state.configs.remoteConfigs;
  if (pa && isListed(paAzureLanguages, langCode)) {
    return STTProviderType.AZURE_PA;
  }
  return stt && isListed(sttAzureLanguages, langCode) ? STTProviderType.AZURE_STT : null;
}

export const selectHasSpeakingEnabled = (state: RootState): boolean =>
  selectSTTProvider(state) !== null;

/** The speech service is out of reach in China, so speaking lessons can't be done there. */
export const selectIsSpeakingOffered = (state: RootState): boolean =>
  selectHasSpeakingEnabled(state) && !getIsAppInChina(state);
