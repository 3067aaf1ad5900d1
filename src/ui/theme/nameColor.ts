/**
 * The colour that stands for a name where no picture does: equal names always get equal colours.
 * `alpha` is two hexadecimal digits.
 */
export const generateColorByName = (name: string, alpha = 'ff'): string => {
  let hash = 0;
  for (let index = 0; index < name.length; index++) {
    hash = (Math.imul(hash, 31) + name.charCodeAt(index)) | 0;
  }
  const color = Math.trunc(hash / 100) & 0xffffff;
  return `#${color.toString(16).toUpperCase().padStart(6, '0')}${alpha}`;
};
