import {dump, GPSHelper, type IExif, insert, load, TagValues} from 'piexif-ts/dist/piexif.js';
import {files} from '@/platform/files';

const {ExifIFD, GPSIFD, ImageIFD} = TagValues;

/** Everything that describes a photo stands before its pixels, and is rarely longer than this. */
const LONGEST_HEAD = 1024 * 1024;
const START_OF_PIXELS = 0xda;

const readHead = async (path: string) => {
  const block = await files.readBlock(path, 0, LONGEST_HEAD);
  const bytes = block instanceof Uint8Array ? block : new Uint8Array(await block.arrayBuffer());
  // Each segment: 0xff, what it is, its length in two bytes, its content.
  let place = 2;
  while (bytes[place] === 0xff && bytes[place + 1] !== START_OF_PIXELS) {
    place += 2 + bytes[place + 2] * 256 + bytes[place + 3];
  }
  if (bytes[0] !== 0xff || bytes[1] !== 0xd8 || bytes[place + 1] !== START_OF_PIXELS) {
    throw new Error('The file is no JPEG picture');
  }
  return bytes.subarray(0, place + 2);
};

/** Each byte as a character. */
export const toText = (bytes: Uint8Array) => {
  let text = '';
  for (let start = 0; start < bytes.length; start += 8192) {
    // A phone takes ten times as long for a spread.
    text += Reflect.apply(String.fromCharCode, null, bytes.subarray(start, start + 8192));
  }
  return text;
};

const toBytes = (text: string) => Uint8Array.from(text, character => character.charCodeAt(0));

/** Some phones store a number where a tag has a text. The library reads it, but would then write no tag at all. */
const isWritable = ([tag, value]: [string, unknown]) => {
  try {
    return dump({Exif: {[tag]: value}}) !== '';
  } catch {
    return false;
  }
};

/** Changes the tags of a JPEG file; its pixels stay untouched. */
const changeTags = async (path: string, change: (tags: IExif) => IExif) => {
  const head = await readHead(path);
  const text = toText(head);
  const {Exif = {}, ...tags} = change(load(text));
  const written = dump({
    ...tags,
    Exif: Object.fromEntries(Object.entries(Exif).filter(isWritable)),
  });
  await files.replaceStart(path, head.length, toBytes(insert(written, text)));
};

export const readTags = async (path: string): Promise<IExif> => load(toText(await readHead(path)));

/**
 * The tags of another picture, which this one is drawn from. It stands upright; the thumbnail among them may not,
 * and galleries would show it.
 */
export const copyTags = (path: string, {thumbnail, ...tags}: IExif) =>
  changeTags(path, () => ({...tags, '0th': {...tags['0th'], [ImageIFD.Orientation]: 1}}));

/** 1: as stored */
export const getOrientation = (tags: IExif): number => tags['0th']?.[ImageIFD.Orientation] ?? 1;

type Capture = {
  /** "2027:01:31 14:05:09", local time */
  DateTimeOriginal: string;
  Latitude?: number;
  Longitude?: number;
};

export const saveExifData = (path: string, {DateTimeOriginal, Latitude, Longitude}: Capture) =>
  changeTags(path, tags => ({
    ...tags,
    Exif: {...tags.Exif, [ExifIFD.DateTimeOriginal]: DateTimeOriginal},
    GPS:
      Latitude === undefined || Longitude === undefined
        ? tags.GPS
        : {
            ...tags.GPS,
            [GPSIFD.GPSLatitudeRef]: Latitude < 0 ? 'S' : 'N',
            [GPSIFD.GPSLatitude]: GPSHelper.degToDmsRational(Math.abs(Latitude)),
            [GPSIFD.GPSLongitudeRef]: Longitude < 0 ? 'W' : 'E',
            [GPSIFD.GPSLongitude]: GPSHelper.degToDmsRational(Math.abs(Longitude)),
          },
  }));
