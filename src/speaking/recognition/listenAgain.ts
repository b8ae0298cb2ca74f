import {
  AudioConfig,
  AudioInputStream,
  type AudioStreamFormat,
  PhraseListGrammar,
  type PushAudioInputStream,
  ResultReason,
  type SpeechConfig,
  type SpeechRecognitionResult,
  SpeechRecognizer,
} from 'microsoft-cognitiveservices-speech-sdk';

export type SecondHearing = {
  done: boolean;
  recognizer: SpeechRecognizer;
  results: SpeechRecognitionResult[];
  stream: PushAudioInputStream;
};

/** Has the same sound heard by a second recogniser, which assesses nothing but expects the hint. */
export function listenAgain(
  config: SpeechConfig,
  audioFormat: AudioStreamFormat | undefined,
  hint: string,
  onFinished: () => void,
): SecondHearing {
  const stream = AudioInputStream.createPushStream(audioFormat);
  const recognizer = new SpeechRecognizer(config, AudioConfig.fromStreamInput(stream));
  PhraseListGrammar.fromRecognizer(recognizer).addPhrase(hint);
  const hearing: SecondHearing = {done: false, recognizer, results: [], stream};
  const finish = () => {
    if (hearing.done) return;
    hearing.done = true;
    onFinished();
  };
  recognizer.recognized = (_, {result}) => {
    if (result.reason === ResultReason.RecognizedSpeech) hearing.results.push(result);
  };
  recognizer.sessionStopped = finish;
  recognizer.canceled = finish;
  recognizer.startContinuousRecognitionAsync(undefined, finish);
  return hearing;
}
