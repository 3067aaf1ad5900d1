import {randomUUID} from 'node:crypto';
import type {NativeLibrary} from '../../host';
import {permission} from '../permissions';

type Kind = 'audio' | 'video';
type Constraints = Partial<Record<Kind, {facingMode?: string; width?: number; height?: number}>>;

/** What calls see and hear with. Without anybody at the other end no line is ever made. */
export const devices: NativeLibrary = ({device}) => {
  const kinds = new Map<string, Kind>();

  /** A camera that is switched off is free for others; a microphone stays the call's own. */
  const setEnabled = (_line: number, id: string, isOn: boolean) => {
    const kind = kinds.get(id);
    if (kind === 'video' && !isOn) {
      device.capturing.delete(id);
    } else if (kind) {
      device.capturing.set(id, kind);
    }
  };

  const open = (kind: Kind, {facingMode, width, height}: Constraints[Kind] = {}) => {
    const id = randomUUID();
    kinds.set(id, kind);
    setEnabled(-1, id, true);
    const settings = {
      deviceId: '0',
      groupId: '',
      ...(kind === 'video' && {facingMode, width, height}),
    };
    return {id, kind, enabled: true, readyState: 'live', remote: false, settings};
  };

  /** iPhones alone ask by this module. */
  const isGranted = async (name: string) => (await permission(device, name).request()).granted;

  return {
    WebRTCModule: {
      checkPermission: async (name: string) =>
        device.permissions[name] === 'granted' ? 'granted' : 'prompt',
      requestPermission: isGranted,
      getUserMedia: (
        constraints: Constraints,
        succeed: (streamId: string, tracks: object[]) => void,
      ) => {
        const tracks = (['audio', 'video'] as const).flatMap(kind =>
          constraints[kind] ? [open(kind, constraints[kind])] : [],
        );
        succeed(randomUUID(), tracks);
      },
      mediaStreamTrackSetEnabled: setEnabled,
      mediaStreamTrackRelease: (id: string) => {
        device.capturing.delete(id);
        kinds.delete(id);
      },
    },
  };
};
