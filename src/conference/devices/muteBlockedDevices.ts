import {appInfo} from '@/platform/appInfo';

type Device = {brand: string; model: string; system: string; apiLevel: number};
/** Every given field must match; `model` is a prefix. */
type Entry = Partial<Device>;

/** Phones on which a camera that was switched off in a call doesn't come back. */
const MUTE_BLOCKED_DEVICES: Entry[] = [
  {brand: 'Samsung', model: 'SM-G930', system: 'Android', apiLevel: 23},
  {brand: 'Samsung', model: 'SM-G935', system: 'Android', apiLevel: 23},
];

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

export const matchesDeviceList = (device: Device, entries: Entry[]) =>
  entries.some(
    ({brand = device.brand, model = '', system = device.system, apiLevel = device.apiLevel}) =>
      isSame(brand, device.brand) &&
      isSame(model, device.model.slice(0, model.length)) &&
      isSame(system, device.system) &&
      apiLevel === device.apiLevel,
  );

export const checkWebRTCMuteBlocked = () =>
  matchesDeviceList(
    {
      brand: appInfo.brand,
      model: appInfo.model,
      system: appInfo.system,
      apiLevel: appInfo.systemVersion,
    },
    MUTE_BLOCKED_DEVICES,
  );
