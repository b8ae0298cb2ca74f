/*
 * Creates callers for cloud functions, on the local emulator if there is one, and gives their
 * failures the same codes on every platform. Each caller awaits the library's call and passes
 * whatever it throws through `withPlainCode`.
 */
import {
  connectFunctionsEmulator,
  getFunctions,
  type HttpsCallable,
  type HttpsCallableOptions,
  httpsCallable,
} from 'firebase/functions';
import {once} from '@/lib/once';
import {firebaseApp, firebaseLocalCloud} from './app';

const handle = once(() => {
  const functions = getFunctions(firebaseApp());
  const cloud = firebaseLocalCloud();
  if (cloud) connectFunctionsEmulator(functions, cloud.host, cloud.port);
  return functions;
});

export const functions = {
  get: handle,
  httpsCallable<Payload = unknown, Answer = unknown>(
    name: string,
    options?: HttpsCallableOptions,
  ): (payload?: Payload) => ReturnType<HttpsCallable<Payload, Answer>> {
    const call = httpsCallable<Payload, Answer>(handle(), name, options);
    return async payload => {
      try {
        // The `await` is needed here: without it a rejection would pass by the `catch` and keep
        // its prefixed code.
        return await call(payload);
      } catch (error) {
        throw withPlainCode(error);
      }
    };
  },
};

/**
 * Phones name a callable's failure "unavailable"; the browser's library writes "functions/unavailable",
 * and "functions/internal" with no text of a server's for a call without an answer.
 */
export function withPlainCode(error: unknown): unknown {
  const {code, message} = (error ?? {}) as {code?: unknown; message?: unknown};
  if (typeof code !== 'string' || !code.startsWith('functions/')) return error;
  // Case matters: "INTERNAL" is a server's own answer and stays "internal", while "internal" or
  // "No answer [0]" becomes "unavailable".
  const isUnanswered = code === 'functions/internal' && /^internal$|\[0\]$/.test(String(message));
  // Changes the thrown object itself, so its class, message and stack survive.
  return Object.assign(error as object, {
    code: isUnanswered ? 'unavailable' : code.slice('functions/'.length),
  });
}
