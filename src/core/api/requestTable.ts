import {calendarRequests} from '@/calendar/calendarRequests';
import {chatRequests} from '@/chat/chatRequests';
import {translatorRequests} from '@/chat/translatorRequests';
import {recordingRequests} from '@/conference/recording/recordingRequests';
import {contentReviewsRequests} from '@/forms/contentReviewsRequests';
import {formsRequests} from '@/forms/formsRequests';
import {healthDataRequests} from '@/health/healthDataRequests';
import {maintenanceRequests} from '@/maintenance/maintenanceRequests';
import {externalNotificationsRequests} from '@/notifications/externalNotificationsRequests';
import {pageRequests} from '@/pages/pageRequests';
import {privacyPolicyRequests} from '@/prerequisites/privacyPolicyRequests';
import {trackingRequestBuilders} from '@/session/tracking/trackingRequestBuilders';
import {sessionsRequestBuilders} from '@/sessions/requests/sessionsRequestBuilders';
import {tenantRequestBuilders} from '@/sessions/requests/tenantRequestBuilders';
import {trainingMaterialsRequests} from '@/training/trainingMaterialsRequests';
import {invitesRequests} from '@/users/invitesRequests';
import {usersRequests} from '@/users/usersRequests';
import {accountRequests} from './accountRequests';
import type {RequestBuilders} from './apiTypes';
import {videobridgeConfigRequests} from './videobridgeConfigRequests';

/** Every call of the service that an action can ask for, by the name of its builder. */
export const requestTable: RequestBuilders = {
  ...calendarRequests,
  ...invitesRequests,
  ...tenantRequestBuilders,
  ...usersRequests,
  ...sessionsRequestBuilders,
  ...accountRequests,
  ...externalNotificationsRequests,
  ...pageRequests,
  ...formsRequests,
  ...chatRequests,
  ...videobridgeConfigRequests,
  ...privacyPolicyRequests,
  ...trackingRequestBuilders,
  ...contentReviewsRequests,
  ...healthDataRequests,
  ...recordingRequests,
  ...translatorRequests,
  ...maintenanceRequests,
  ...trainingMaterialsRequests,
};
