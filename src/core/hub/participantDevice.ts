/** The kind of device that a participant joined with. */
export enum DEVICE_TYPE {
  UNKNOWN = 0,
  WEB = 1,
  ANDROID = 2,
  IOS = 3,
}
