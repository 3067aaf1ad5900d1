const space = String.raw`[ \t\r\n]*`;
const flag = `${space}[01],?`;

/**
 * Ends where no more of it can follow, or "M12" would pass for two numbers. Only its beginning takes
 * blanks: if they could belong to either of two numbers, a long damaged path would be tried for ever.
 */
const number = [
  space,
  String.raw`[+-]?(?:\d+(?![\d.])|\d*\.\d+(?!\d)|\d+\.(?!\d))`,
  String.raw`(?:e[+-]?\d+(?!\d)|(?!e))`,
  `(?:${space},)?`,
].join('');

const command = [
  `[mlt](?:(?:${number}){2})+`,
  `[hv](?:${number})+`,
  `[sq](?:(?:${number}){4})+`,
  `c(?:(?:${number}){6})+`,
  `a(?:(?:${number}){3}(?:${flag}){2}(?:${number}){2})+`,
  'z',
].join('|');

/** The shape of a path: whole commands, the first of which says where it begins. */
export const pathData = new RegExp(`^${space}(?:(?=m)(?:(?:${command})${space})+)?$`, 'i');
