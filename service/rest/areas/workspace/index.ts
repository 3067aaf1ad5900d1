import type {Area} from '../../calls';
import {metadataCalls} from './metadata';
import {namingFormCalls} from './namingForms';
import {openSessionCalls} from './openSession';
import {presentationCalls} from './presentation';
import {tenantSessionCalls} from './tenantSessions';
import {trackingCalls} from './tracking';

/** Calls about the open session itself, its metadata and its map. */
export const workspaceAreas: Area[] = [
  openSessionCalls,
  presentationCalls,
  metadataCalls,
  trackingCalls,
  namingFormCalls,
  tenantSessionCalls,
];
