import {CryptoDigestAlgorithm, digestStringAsync} from 'expo-crypto';

/** A short name for a text: no other text has the same. */
export const digest = (text: string) => digestStringAsync(CryptoDigestAlgorithm.SHA256, text);
