import type {Area} from '../calls';
import {accountCalls} from './account';
import {blobCalls} from './blobs';
import {folderCalls} from './folders';
import {healthCalls} from './health';
import {invitationCalls} from './invitations';
import {notificationCalls} from './notifications';
import {policyCalls} from './policies';
import {profileCalls} from './profile';
import {sessionChangeCalls} from './sessionChanges';
import {sessionCalls} from './sessions';
import {tenantCalls} from './tenant';

/** Every area of calls; a new one is a file here and a line in this list. */
export const areas: Area[] = [
  accountCalls,
  profileCalls,
  tenantCalls,
  policyCalls,
  notificationCalls,
  healthCalls,
  blobCalls,
  sessionCalls,
  sessionChangeCalls,
  invitationCalls,
  folderCalls,
];
