import Color from 'color';
import {readChannels} from './contrast';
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
  // Most settings have "#2e7d32": the start needn't load what reads every notation.
  if (/^#[\da-f]{6}$/.test(color)) {
    return `rgb(${readChannels(color).join(', ')})`;
  }
  return checkIsValidColor(color) ? Color(color).rgb().string() : DEFAULT_PRIMARY_COLOR;
};
