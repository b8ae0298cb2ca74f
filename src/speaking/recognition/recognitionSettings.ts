import {OutputFormat, PropertyId, type SpeechConfig} from 'microsoft-cognitiveservices-speech-sdk';

/** A pause of this length ends a phrase. Both times are milliseconds, which the client takes as text. */
const AZURE_AUTO_STOP_QUIET_MS = '2000';
const AZURE_INITIAL_SILENCE_TIMEOUT_MS = '30000';

/** What all takes ask of the speech service. */
export function configureRecognition(config: SpeechConfig, locale = ''): void {
  config.speechRecognitionLanguage = locale;
  config.outputFormat = OutputFormat.Detailed;
  config.setProperty(
    PropertyId.SpeechServiceConnection_InitialSilenceTimeoutMs,
    AZURE_INITIAL_SILENCE_TIMEOUT_MS,
  );
  config.setProperty(PropertyId.Speech_SegmentationSilenceTimeoutMs, AZURE_AUTO_STOP_QUIET_MS);
}
