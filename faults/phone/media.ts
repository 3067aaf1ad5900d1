/** The smallest picture there is. */
const picture = Buffer.from(
  '/9j/4AAQSkZJRgABAQEASABIAAD/2wBDAP//////////////////////////////////////////////////////////////////////////////////////wgALCAABAAEBAREA/8QAFBABAAAAAAAAAAAAAAAAAAAAAP/aAAgBAQABPxA=',
  'base64',
);

/** A photo that says which one it is, in a comment before its pixels. */
const photoOf = (name: string) => {
  const text = Buffer.from(`${name};`);
  const length = Buffer.from([0xff, 0xfe, 0, text.length + 2]);
  return Buffer.concat([picture.subarray(0, 2), length, text, picture.subarray(2)]);
};

/** More than two of the blocks in which the client sends it, each full of the film's name. */
const filmOf = (name: string) => Buffer.alloc(4_200_000, `${name};`);

export const isFilm = (name: string) => name.startsWith('film-');

export const mediaOf = (name: string) => (isFilm(name) ? filmOf : photoOf)(name);

/** Nothing for a film that isn't whole. */
export const readNameOf = (content: Buffer) => {
  const [, name] = content.toString('latin1', 0, 1000).match(/((?:photo|film)-\d+-\d+);/) ?? [];
  return name && isFilm(name) && !content.equals(filmOf(name)) ? undefined : name;
};
