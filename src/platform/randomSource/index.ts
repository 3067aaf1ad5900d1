import {getRandomValues, randomUUID} from 'expo-crypto';

/** The phone's runtime has no secure random numbers of its own, and packages that make ids expect them. */
export const installRandomSource = () => {
  const present = globalThis.crypto ?? {};
  if (!present.getRandomValues || !present.randomUUID) {
    globalThis.crypto = Object.assign(present, {getRandomValues, randomUUID}) as Crypto;
  }
};
