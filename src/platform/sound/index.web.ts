import type {PlayNoticeSound} from './types';

/** A browser stays silent until the user has touched the page: nothing is wrong with that. */
export const playNoticeSound: PlayNoticeSound = () => {
  new Audio(require('./notification.wav')).play().catch(() => undefined);
};
