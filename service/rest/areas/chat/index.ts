import type {Area} from '../../calls';
import {messageCalls} from './messages';
import {translationCalls} from './translations';

/** Calls about chat rooms, messages and translations. */
export const chatAreas: Area[] = [messageCalls, translationCalls];
