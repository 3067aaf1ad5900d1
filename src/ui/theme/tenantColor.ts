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
const white = Color('#fff');

/** White or near-black, whichever can be read on the given colour. */
export const readableOn = (background: string): string =>
  Color(background).contrast(white) >= MIN_CONTRAST ? '#fff' : '#1F2328';

/** The given colour for writing on white: as it is, or darker where it is too light to be read. */
export const toInk = (color: string): string => {
  let ink = Color(color);
  if (ink.contrast(white) >= MIN_CONTRAST) {
    return color;
  }
  while (ink.contrast(white) < MIN_CONTRAST) {
    ink = ink.darken(0.1);
  }
  return ink.hex();
};
