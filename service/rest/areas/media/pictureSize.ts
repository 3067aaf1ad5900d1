/** Marks in a JPEG that carry its size: all but three of this row. */
const isFrame = (marker: number) =>
  marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker);

const sizeOfJpeg = (file: Buffer) => {
  let place = 2;
  while (place + 9 < file.length) {
    if (isFrame(file[place + 1])) {
      return {width: file.readUInt16BE(place + 7), height: file.readUInt16BE(place + 5)};
    }
    place += 2 + file.readUInt16BE(place + 2);
  }
};

/** In pixels; nothing for a file that is neither JPEG nor PNG. */
export const pictureSize = (file: Buffer) => {
  if (file.length > 24 && file.readUInt32BE(0) === 0x89504e47) {
    return {width: file.readUInt32BE(16), height: file.readUInt32BE(20)};
  }
  return file.length > 4 && file.readUInt16BE(0) === 0xffd8 ? sizeOfJpeg(file) : undefined;
};
