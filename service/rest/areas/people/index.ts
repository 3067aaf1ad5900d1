import type {Area} from '../../calls';
import {inviteCalls} from './invites';
import {participantCalls} from './participants';
import {userSearchCalls} from './userSearch';

/** Calls about the users of sessions and their invitations. */
export const peopleAreas: Area[] = [userSearchCalls, participantCalls, inviteCalls];
