/** What can still be told apart in sunlight. */
const MIN_CONTRAST = 3;

/** The red, green and blue of "#0089cf" or "rgb(0, 137, 207)": every theme colour is one of the two. */
export const readChannels = (color: string): number[] =>
  color.startsWith('#')
    ? [1, 3, 5].map(start => Number.parseInt(color.slice(start, start + 2), 16))
    : (color.match(/[\d.]+/g) ?? []).slice(0, 3).map(Number);

/** As the accessibility guidelines reckon it. */
const isReadableOnWhite = (channels: number[], contrast = MIN_CONTRAST) => {
  const [red, green, blue] = channels.map(channel => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  const brightness = 0.2126 * red + 0.7152 * green + 0.0722 * blue;
  // So that a colour in any other notation stays what it is.
  return !(1.05 / (brightness + 0.05) < contrast);
};

/** White or near-black, whichever can be read on the given colour. */
export const readableOn = (background: string): string =>
  isReadableOnWhite(readChannels(background)) ? '#fff' : '#1F2328';

/** The given colour for writing on white: as it is, or darker where it is too light to be read. */
export const toInk = (color: string, contrast = MIN_CONTRAST): string => {
  const channels = readChannels(color);
  if (isReadableOnWhite(channels, contrast)) {
    return color;
  }
  let ink = channels;
  while (!isReadableOnWhite(ink, contrast)) {
    ink = ink.map(channel => channel * 0.9);
  }
  return `rgb(${ink.map(Math.round).join(', ')})`;
};
