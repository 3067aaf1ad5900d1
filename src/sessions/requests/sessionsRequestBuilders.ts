import type {RequestBuilders} from '@/core/api/apiTypes';
import {openSessionRequests} from '@/session/openSessionRequests';
import {sessionListRequests} from './sessionListRequests';
import {sessionsFoldersRequests} from './sessionsFoldersRequests';
import {sessionsTrashRequests} from './sessionsTrashRequests';
import {tenantSessionsRequests} from './tenantSessionsRequests';

/** Every call about sessions, their folders and their trash. */
export const sessionsRequestBuilders = {
  ...sessionListRequests,
  ...openSessionRequests,
  ...sessionsFoldersRequests,
  ...sessionsTrashRequests,
  ...tenantSessionsRequests,
} satisfies RequestBuilders;
