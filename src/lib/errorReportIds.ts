import {SENTENCE_ID, WORD_ID} from './constants';

export type ErrorReportPhrase = {name: string; id: string[]};

/** The ids that an error report names, as analytics take them. */
export function getIdsFromArray(phrases: ErrorReportPhrase[]) {
  const ids = (name: string) => phrases.find(phrase => phrase.name === name)?.id?.join(',') ?? '';
  return {sentence_id: ids(SENTENCE_ID), word_id: ids(WORD_ID)};
}
