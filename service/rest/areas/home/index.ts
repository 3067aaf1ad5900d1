import type {Area} from '../../calls';
import {chatListCalls} from './chatList';
import {formListCalls} from './formList';
import {maintenanceCalls} from './maintenance';
import {mediaReportCalls} from './mediaReport';

/** What the home page lists of all sessions at once. */
export const homeAreas: Area[] = [maintenanceCalls, chatListCalls, formListCalls, mediaReportCalls];
