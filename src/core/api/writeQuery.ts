/** Percent-encodes also the characters that browsers leave alone but RFC 3986 reserves. */
const encode = (value: unknown) =>
  encodeURIComponent(String(value)).replace(
    /[!'()*]/g,
    character => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );

const isWritten = (value: unknown) => value !== null && value !== undefined && value !== '';

/** Lists repeat their key; what is null, absent or empty is left out, 0 and false are not. */
export const writeQuery = (params: Record<string, unknown> = {}) =>
  Object.entries(params)
    .flatMap(([key, value]) => [value].flat().map(single => [key, single]))
    .filter(([, value]) => isWritten(value))
    .map(([key, value]) => `${encode(key)}=${encode(value)}`)
    .join('&');
