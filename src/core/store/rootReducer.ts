/*
 * Joins the reducers of all slices into the one that the store runs, and derives the type of the
 * whole state from it. An action first passes the restoring wrapper added in `configureStore`,
 * then `withKeptSession`, then `reduceSlices`, which gives each slice its own branch only. The
 * bare import stands ahead of the slices because modules are evaluated in import order.
 */
import './immutableMaps';
import {combineReducers} from '@reduxjs/toolkit';
import {currentUserReducer} from '@/auth/currentUserReducer';
import {loginReducer} from '@/auth/loginReducer';
import {currentContentMessagesReducer} from '@/chat/currentContentMessagesReducer';
import {unsentMessagesReducer} from '@/chat/input/unsentMessages';
import {translatorReducer} from '@/chat/translatorReducer';
import {currentContentRecordingReducer} from '@/conference/recording/recordingReducer';
import {cameraSettingsReducer} from '@/conference/state/cameraSettingsReducer';
import {defaultJitsiConfigReducer} from '@/conference/state/defaultJitsiConfigReducer';
import {JitsiReducer} from '@/conference/state/jitsiReducer';
import {userTenantPermissionsLevelReducer} from '@/core/permissions/userTenantPermissionsLevelReducer';
import {formsSliceReducer} from '@/forms/formsSliceReducer';
import {healthReducer} from '@/health/healthReducer';
import {maintenanceBannerReducer} from '@/maintenance/maintenanceBannerReducer';
import {externalNotifications} from '@/notifications/externalNotificationsReducer';
import {currentContentPagesReducer} from '@/pages/currentContentPagesReducer';
import {appPrerequisitesReducer} from '@/prerequisites/appPrerequisitesReducer';
import {type KeptSession, withKeptSession} from '@/session/keptSession';
import {sessionReducer} from '@/session/sessionReducer';
import {trackingMapReducer} from '@/session/tracking/trackingMapReducer';
import {sessionsReducer} from '@/sessions/state/sessionsReducer';
import {sessionsSettingsReducer} from '@/sessions/state/sessionsSettingsReducer';
import {appSettingsReducer} from '@/shell/appState/appSettingsReducer';
import {inAppNotificationsReducer} from '@/shell/notices/inAppNotificationsReducer';
import {syncProcessingReducer} from '@/sync/syncProcessingReducer';
import {trainingMaterialsReducer} from '@/training/trainingMaterialsReducer';
import {themeReducer} from '@/ui/theme/themeReducer';
import {currentContentUsersReducer} from '@/users/currentContentUsersReducer';

/**
 * The names here are the names in the state, and other code relies on them: `withRestoredState`
 * reads `appSettings.isLoggedIn` from it. `JitsiReducer` and `externalNotifications` are
 * shorthand, so renaming the import would rename the branch too.
 */
const reduceSlices = combineReducers({
  JitsiReducer,
  currentUser: currentUserReducer,
  userTenantPermissionsLevel: userTenantPermissionsLevelReducer,
  login: loginReducer,
  sessions: sessionsReducer,
  sessionsSettings: sessionsSettingsReducer,
  appSettings: appSettingsReducer,
  defaultJitsiConfig: defaultJitsiConfigReducer,
  maintenanceBanner: maintenanceBannerReducer,
  session: sessionReducer,
  // No action changes this branch here; a new value has to be set from outside `reduceSlices`. The
  // entry is still needed, as `combineReducers` drops names it has no reducer for. The default is
  // null because it refuses undefined.
  keptSession: (state: KeptSession = null) => state,
  forms: formsSliceReducer,
  currentContentPages: currentContentPagesReducer,
  currentContentUsers: currentContentUsersReducer,
  currentContentMessages: currentContentMessagesReducer,
  unsentMessages: unsentMessagesReducer,
  currentContentRecording: currentContentRecordingReducer,
  notifications: inAppNotificationsReducer,
  syncProcessing: syncProcessingReducer,
  cameraSettings: cameraSettingsReducer,
  translator: translatorReducer,
  theme: themeReducer,
  trackingMap: trackingMapReducer,
  health: healthReducer,
  appPrerequisites: appPrerequisitesReducer,
  externalNotifications,
  trainingMaterials: trainingMaterialsReducer,
});

/**
 * One dispatch can run this more than once: `restoreStateLate` on an existing state takes three
 * passes, for the initial state, for `restoreState` and for `joinWork`. So whatever is reached
 * from here must stay free of side effects.
 */
export const rootReducer = withKeptSession(reduceSlices);

export type RootState = ReturnType<typeof rootReducer>;
