const characters = '0123456789abcdefghijklmnopqrstuvwxyz';
const LENGTH = 11;
/** Above it some characters would come up more often than others. */
const FAIR_LIMIT = 256 - (256 % characters.length);

/** A password that nobody can guess and everybody can type. */
export const generateRandomPass = (): string => {
  let password = '';
  while (password.length < LENGTH) {
    const [byte] = crypto.getRandomValues(new Uint8Array(1));
    if (byte < FAIR_LIMIT) {
      password += characters[byte % characters.length];
    }
  }
  return password;
};
