import type {RequestBuilders} from '@/core/api/apiTypes';
import {openSessionRequests} from '@/session/openSessionRequests';
import {sessionListRequests} from './requests/sessionListRequests';
import {sessionsFoldersRequests} from './requests/sessionsFoldersRequests';
import {sessionsTrashRequests} from './requests/sessionsTrashRequests';
import {tenantSessionsRequests} from './requests/tenantSessionsRequests';

/** Every call about sessions, their folders and their trash. */
export const sessionsRequestBuilders = {
  ...sessionListRequests,
  ...openSessionRequests,
  ...sessionsFoldersRequests,
  ...sessionsTrashRequests,
  ...tenantSessionsRequests,
} satisfies RequestBuilders;
