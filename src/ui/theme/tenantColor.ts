import Color from 'color';
import {DEFAULT_PRIMARY_COLOR} from './theme';

/** Whether a text is a colour in CSS notation. */
export const checkIsValidColor = (text?: string): boolean => {
  if (!text) {
    return false;
  }
  try {
    Color(text);
    return true;
  } catch {
    return false;
  }
};

/** The tenant's colour, from its settings as the service sends them. */
export const primaryColorMapper = (settings?: Record<string, unknown>): string | undefined => {
  if (!settings) {
    return undefined;
  }
  const color = String(settings.mobilePrimaryColor || settings.mainButtonColor).toLowerCase();
  // The rgb notation is the one that phones and browsers read alike.
  return checkIsValidColor(color) ? Color(color).rgb().string() : DEFAULT_PRIMARY_COLOR;
};

/** What can still be told apart in sunlight. */
const MIN_CONTRAST = 3;

/** The red, green and blue of "#0089cf" or "rgb(0, 137, 207)": every theme colour is one of the two. */
const channels = (color: string): number[] =>
  color.startsWith('#')
    ? [1, 3, 5].map(start => Number.parseInt(color.slice(start, start + 2), 16))
    : (color.match(/[\d.]+/g) ?? []).slice(0, 3).map(Number);

/** As the accessibility guidelines reckon it. */
const contrastWithWhite = (color: string) => {
  const [red, green, blue] = channels(color).map(channel => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 1.05 / (0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05);
};

/** White or near-black, whichever can be read on the given colour. */
export const readableOn = (background: string): string =>
  contrastWithWhite(background) >= MIN_CONTRAST ? '#fff' : '#1F2328';

/** The given colour for writing on white: as it is, or darker where it is too light to be read. */
export const toInk = (color: string): string => {
  if (contrastWithWhite(color) >= MIN_CONTRAST) {
    return color;
  }
  let ink = Color(color);
  while (contrastWithWhite(ink.hex()) < MIN_CONTRAST) {
    ink = ink.darken(0.1);
  }
  return ink.hex();
};
