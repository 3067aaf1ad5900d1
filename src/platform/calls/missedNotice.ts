import {notices} from '../notices';
import type {IncomingCall} from './types';

/** In seconds */
export const RING_TIME = 50;

const idOf = (callId: string) => `${callId}-missed`;

/**
 * The phone shows it when the ring's time is over, also when it has ended the app by then. Each other end of
 * the ring calls `takeBackMissedNotice`.
 */
export const planMissedNotice = ({callId, missed}: IncomingCall) =>
  notices
    .show({...missed, id: idOf(callId)}, RING_TIME)
    // An iPhone refuses it without the permission for notices, and rings all the same.
    .catch(refusal => console.warn('A missed call will leave no notice', refusal));

export const takeBackMissedNotice = (callId: string) => notices.cancel(idOf(callId));
