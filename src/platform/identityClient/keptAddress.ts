import {keyValueStorage} from '../keyValueStorage';

/**
 * Asks for tokens where the identity server gave them last time, and meanwhile learns where it gives them
 * now: after a break, one answer less stands between the user and the sessions. A failure counts only where
 * the server still is: its old address may refuse every sign-in.
 */
export const callKeptAddress = async <Answer>(
  issuer: string,
  findAddress: () => Promise<string>,
  call: (address: string) => Promise<Answer>,
) => {
  const key = `IDENTITY_TOKEN_ADDRESS_${issuer}`;
  const kept = await keyValueStorage.read(key).catch(() => null);
  const found = findAddress();
  found
    .then(address => keyValueStorage.write(key, address))
    // Without it the next start only waits longer.
    .catch(() => undefined);
  if (kept) {
    try {
      return await call(kept);
    } catch (error) {
      if ((await found) === kept) {
        throw error;
      }
    }
  }
  return call(await found);
};
