import type {GetPosition} from './types';

export const getPosition: GetPosition = () =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({coords: {latitude, longitude, altitude, accuracy}, timestamp}) =>
        resolve({latitude, longitude, altitude, accuracy, timestamp}),
      ({message}) => reject(new Error(`The browser gives no position: ${message}`)),
    ),
  );
