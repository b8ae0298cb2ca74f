import type {HttpsCallableOptions} from 'firebase/functions';
import {getDatabaseService} from './facade';

/** The cloud function of that name: call it with one record, read `data` of its answer. */
export function getHttpsCallableFunctionName<Payload = unknown, Answer = unknown>(
  name: string,
  options?: HttpsCallableOptions,
) {
  return getDatabaseService.functions.httpsCallable<Payload, Answer>(name, options);
}
