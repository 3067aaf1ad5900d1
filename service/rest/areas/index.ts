import type {Area} from '../calls';
import {accountCalls} from './account';
import {notificationCalls} from './notifications';
import {tenantCalls} from './tenant';

/** Every area of calls; a new one is a file here and a line in this list. */
export const areas: Area[] = [accountCalls, tenantCalls, notificationCalls];
