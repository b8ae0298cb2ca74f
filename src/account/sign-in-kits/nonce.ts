import {CryptoDigestAlgorithm, digestStringAsync, randomUUID} from 'expo-crypto';

/** Providers sign the digest into their token, so that nobody can use it a second time. */
export async function createNonce(): Promise<{nonce: string; digest: string}> {
  const nonce = randomUUID();
  return {nonce, digest: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce)};
}
