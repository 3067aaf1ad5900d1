import type {Area} from '../calls';
import {accountCalls} from './account';
import {blobCalls} from './blobs';
import {calendarAreas} from './calendar';
import {chatAreas} from './chat';
import {conferenceAreas} from './conference';
import {folderCalls} from './folders';
import {formsAreas} from './forms';
import {healthAreas} from './health';
import {homeAreas} from './home';
import {invitationCalls} from './invitations';
import {mediaAreas} from './media';
import {notificationCalls} from './notifications';
import {peopleAreas} from './people';
import {policyCalls} from './policies';
import {profileCalls} from './profile';
import {sessionChangeCalls} from './sessionChanges';
import {sessionCalls} from './sessions';
import {tenantCalls} from './tenant';
import {trainingCalls} from './training';
import {workspaceAreas} from './workspace';

/** Every area of calls; a new one is a file here and a line in this list. */
export const areas: Area[] = [
  accountCalls,
  profileCalls,
  tenantCalls,
  policyCalls,
  notificationCalls,
  trainingCalls,
  ...healthAreas,
  blobCalls,
  sessionCalls,
  sessionChangeCalls,
  invitationCalls,
  folderCalls,
  ...workspaceAreas,
  ...mediaAreas,
  ...formsAreas,
  ...chatAreas,
  ...peopleAreas,
  ...conferenceAreas,
  ...homeAreas,
  ...calendarAreas,
];
