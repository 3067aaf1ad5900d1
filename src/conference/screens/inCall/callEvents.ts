import {endWithPresenter} from '@/conference/engine/endWithPresenter';
import {kickUser} from '@/core/actions/conferenceActions';
import {addNotification} from '@/core/actions/noticeActions';
import {remoteRecordingChanged} from '@/core/actions/recordingActions';
import {userKickedByPresenter} from '@/core/actions/sessionActions';
import {
  setMobileUser,
  toggleFlash,
  updateBatteryLevel,
  updateZoom,
} from '@/core/actions/userActions';
import type {HubEventTable} from '@/core/hub/HubEvents';
import {DEVICE_TYPE} from '@/core/hub/participantDevice';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';

/** What the hub tells of the others while the user is in the call. */
export const callEvents: HubEventTable = {
  onRecordingStatusUpdate: (_, userId, recordingStatus) => [
    remoteRecordingChanged({userId, recordingStatus}),
  ],
  onMobileUserKicked: (state, userId, contentId) =>
    userId === currentUserIdSelector(state) && contentId === contentSelector(state)?.contentId
      ? [userKickedByPresenter()]
      : [],
  onMobileUserConnectionFailed: (_, userId) => [kickUser(userId)],
  onMediaUserJoined: (_, userId, deviceType) => [setMobileUser({userId, deviceType, value: true})],
  onMediaUserLeft: (state, userId) => [
    ...endWithPresenter(state, userId),
    setMobileUser({userId, deviceType: DEVICE_TYPE.UNKNOWN, value: false}),
  ],
  onConferenceJoined: (state, userId) => {
    if (userId === currentUserIdSelector(state)) {
      return [];
    }
    const user = currentContentUsersSelector(state).find(({Id}) => Id === userId);
    return [
      addNotification({
        text: `${user?.Name || 'User'} has joined the call.`,
        sound: Boolean(tenantSettingsSelector(state).soundNotificationOnCallJoin),
      }),
    ];
  },
  onRemoteChargeUpdated: (state, contentId, userId, batteryLevel) =>
    contentId === contentSelector(state)?.contentId
      ? [updateBatteryLevel({userId, batteryLevel})]
      : [],
  onFlashToggleValueUpdated: (_, userId, value) => [toggleFlash({userId, value})],
  onZoomingValueUpdated: (_, userId, value, maxValue) => [updateZoom({userId, value, maxValue})],
};
