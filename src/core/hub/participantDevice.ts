/** The kind of device that a participant joined with. */
export enum DEVICE_TYPE {
  UNKNOWN = 0,
  WEB = 1,
  ANDROID = 2,
  IOS = 3,
}

// The battery on a participant's tile
export const discreteBatteryIndicator = {min: 0, max: 100};
/** From empty to full. */
export const batteryIcons = [
  'battery-outline',
  'battery-10',
  'battery-20',
  'battery-30',
  'battery-40',
  'battery-50',
  'battery-60',
  'battery-70',
  'battery-80',
  'battery-90',
  'battery',
] as const;
/** Each colour with the highest level that it covers. */
export const batteryColors = [
  {color: '#006CFF', max: 35},
  {color: '#006CFF', max: 65},
  {color: '#006CFF', max: 100},
];
export const iconSize = 18;

// A typed search that matches one of these can invite somebody who has no account yet.
export const emailRegExp = /^[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,}$/i;
export const phoneNumberRegExp = /^\d{8,15}$/;
