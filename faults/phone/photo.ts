/** The smallest picture there is. */
const picture = Buffer.from(
  '/9j/4AAQSkZJRgABAQEASABIAAD/2wBDAP//////////////////////////////////////////////////////////////////////////////////////wgALCAABAAEBAREA/8QAFBABAAAAAAAAAAAAAAAAAAAAAP/aAAgBAQABPxA=',
  'base64',
);

/** A photo that says which one it is, in a comment before its pixels. */
export const photoOf = (name: string) => {
  const text = Buffer.from(`photo ${name};`);
  const length = Buffer.from([0xff, 0xfe, 0, text.length + 2]);
  return Buffer.concat([picture.subarray(0, 2), length, text, picture.subarray(2)]);
};

export const readNameOf = (content: Buffer) =>
  content.toString('latin1').match(/photo ([^;]+);/)?.[1];
