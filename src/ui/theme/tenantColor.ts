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

/** From "#2e7d32", as most settings have it: the start needn't load what reads every notation. */
const hexToRgb = (color: string) => {
  const [, hex] = color.match(/^#([\da-f]{6})$/) ?? [];
  return (
    hex &&
    `rgb(${hex
      .match(/../g)
      ?.map(pair => Number.parseInt(pair, 16))
      .join(', ')})`
  );
};

/** The tenant's colour, from its settings as the service sends them. */
export const primaryColorMapper = (settings?: Record<string, unknown>): string | undefined => {
  if (!settings) {
    return undefined;
  }
  const color = String(settings.mobilePrimaryColor || settings.mainButtonColor).toLowerCase();
  // The rgb notation is the one that phones and browsers read alike.
  return (
    hexToRgb(color) ??
    (checkIsValidColor(color) ? Color(color).rgb().string() : DEFAULT_PRIMARY_COLOR)
  );
};
