const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "1:02:05", or "02:05" under an hour. */
export const secondsToHms = (seconds: number | string): string => {
  const total = Math.floor(Number(seconds));
  const whole = total > 0 && Number.isFinite(total) ? total : 0;
  const hours = Math.floor(whole / 3600);
  const rest = `${twoDigits(Math.floor(whole / 60) % 60)}:${twoDigits(whole % 60)}`;
  return hours > 0 ? `${hours}:${rest}` : rest;
};

/** The text with "..." behind its first characters when it is longer. */
export const generateTruncatedString = (text: string, maxLength: number): string =>
  text.length > maxLength ? `${text.slice(0, maxLength)}...` : text;

/** An Arabic or Persian keyboard writes "١٨٠٫٥" for "180.5", also where a field asks for a number. */
export const withLatinDigits = (text: string): string =>
  text.replace(/[٠-٩۰-۹]/g, digit => String(digit.charCodeAt(0) % 16)).replace('٫', '.');
