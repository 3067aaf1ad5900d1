import {serviceAddresses} from '@/platform/serviceAddresses';

const files = `${serviceAddresses.apiHost}/files`;

/** Small files that the service keeps for trying out. */
export const samples = {
  picture: `${files}/samples/photo.jpg`,
  sound: `${files}/samples/melody.mp3`,
  film: `${files}/samples/roof.mp4`,
};
