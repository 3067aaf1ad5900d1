/** The colour with its own transparency; nothing for anything but six hexadecimal digits. */
export const hexToRgba = (hex: string, alpha: number) => {
  const digits = /^#?([\da-f]{6})$/i.exec(hex)?.[1];
  const channel = (index: number) => Number.parseInt(digits?.slice(index, index + 2) ?? '', 16);
  return digits && `rgba(${channel(0)},${channel(2)},${channel(4)},${alpha})`;
};
