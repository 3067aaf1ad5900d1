/** The own machine can't be listened in on, so browsers count its plain addresses as secure. */
const secureAddress =
  /^(https:\/\/[^/?#]|http:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?([/?#]|$))/i;

/** Pictures of people and sessions are fetched only from addresses that nobody on the way can read. */
export const isSecureAddress = (address?: string | null): address is string =>
  secureAddress.test(address ?? '');
