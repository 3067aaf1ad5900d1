import {notices} from '../notices';
import type {IncomingCall} from './types';

/** In seconds */
export const RING_TIME = 50;

const idOf = (callId: string) => `${callId}-missed`;

/** The handles of the calls that have rung, and that nobody has taken or declined. */
const handles = new Map<string, string>();

export const findRings = (handle: string) =>
  [...handles.keys()].filter(callId => handles.get(callId) === handle);

/**
 * The phone shows it when the ring's time is over, also when it has ended the app by then. Each other end of
 * the ring calls `takeBackMissedNotice`.
 */
export const planMissedNotice = ({callId, handle, missed}: IncomingCall) => {
  handles.set(callId, handle);
  return (
    notices
      .show({...missed, id: idOf(callId)}, RING_TIME)
      // An iPhone refuses it without the permission for notices, and rings all the same.
      .catch(refusal => console.warn('A missed call will leave no notice', refusal))
  );
};

export const takeBackMissedNotice = (callId: string) => {
  handles.delete(callId);
  return notices.cancel(idOf(callId));
};
