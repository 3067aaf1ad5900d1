import {serviceAddresses} from '@/platform/serviceAddresses';

const files = `${serviceAddresses.apiHost}/files`;

/** Small files that the service keeps for trying out. */
export const samples = {
  picture: `${files}/samples/picture.jpg`,
  sound: `${files}/samples/sound.mp3`,
  film: `${files}/samples/film.mp4`,
};
