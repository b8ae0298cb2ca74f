import {PropertyId, SpeechConfig} from 'microsoft-cognitiveservices-speech-sdk';
import {localCloudOrigin} from '@/platform/localCloud';
import type {AzureKeys} from '@/store/slices/storage';
import {areAzureCredentialsUsable, isAzureTokenFresh} from './azureKeys';

/** The region that the local cloud names when it plays the speech service itself. */
const LOCAL_REGION = 'local';

/** How the client reaches the speech service and is let in; null without usable credentials. */
export function createAzureSpeechConfig(keys: AzureKeys | null | undefined): SpeechConfig | null {
  if (!areAzureCredentialsUsable(keys)) return null;
  const region = keys.region?.trim() ?? '';
  const config = isAzureTokenFresh(keys)
    ? SpeechConfig.fromAuthorizationToken(keys.authorizationToken?.trim() ?? '', region)
    : SpeechConfig.fromSubscription(keys.apiKey?.trim() ?? '', region);
  if (region === LOCAL_REGION) {
    const host = localCloudOrigin().replace(/^http/, 'ws');
    config.setProperty(PropertyId.SpeechServiceConnection_Host, host);
  }
  return config;
}
