import {createAction} from '@reduxjs/toolkit';
import {createRequestActions} from '@/core/actions/createRequestActions';

/** What can stand between a signed-in user and the app, each named like its route. */
export const AppPrerequisitesPages = {
  ForceUpdate: 'ForceUpdate',
  PrivacyPolicy: 'PrivacyPolicy',
} as const;
export type AppPrerequisitesPage = keyof typeof AppPrerequisitesPages;

export const addToAppPrerequisitesQueue = createAction<AppPrerequisitesPage>(
  'ADD_TO_APP_PREREQUISITES_QUEUE',
);
export const removeFromAppPrerequisitesQueue = createAction<AppPrerequisitesPage>(
  'REMOVE_FROM_APP_PREREQUISITES_QUEUE',
);

/** Shows the pages that must be dealt with first; `contentId` names a session to open afterwards. */
export const openAppPrerequisites = createAction<{contentId?: number} | undefined>(
  'OPEN_APP_PREREQUISITES',
);
/** No page is left. */
export const closeAppPrerequisites = createAction('CLOSE_APP_PREREQUISITES');

/** The answer's data say whether a policy waits for the user's consent. */
export const {
  request: checkPrivacyPolicyUpdatesRequest,
  success: checkPrivacyPolicyUpdatesSuccess,
  failed: checkPrivacyPolicyUpdatesFailed,
} = createRequestActions('CHECK_PRIVACY_POLICY_UPDATES');

export const {
  request: acceptPrivacyPolicyRequest,
  success: acceptPrivacyPolicySuccess,
  failed: acceptPrivacyPolicyFailed,
} = createRequestActions<{privacyPolicyIds: number[]}>('ACCEPT_PRIVACY_POLICY');
