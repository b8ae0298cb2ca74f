import {getRandomValues} from 'expo-crypto';

// Libraries made for browsers look for random numbers here. Import this file before such a library.
globalThis.crypto ??= {getRandomValues} as unknown as Crypto;
