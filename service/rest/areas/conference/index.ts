import type {Area} from '../../calls';
import {recordingCalls} from './recording';
import {roomTokenCalls} from './token';

/** Calls that belong to the call of a session. */
export const conferenceAreas: Area[] = [roomTokenCalls, recordingCalls];
