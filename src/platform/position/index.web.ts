import type {GetPosition} from './types';

export const getPosition: GetPosition = (maximumAge = 0) =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      resolve,
      ({message}) => reject(new Error(`The browser gives no position: ${message}`)),
      {maximumAge},
    ),
  );
