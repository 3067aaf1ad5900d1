import type {GetPosition} from './types';

export const getPosition: GetPosition = () =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      resolve,
      ({message}) => reject(new Error(`The browser gives no position: ${message}`)),
      // A resting phone has nothing new to tell.
      {maximumAge: 60_000},
    ),
  );
