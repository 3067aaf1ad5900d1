import {createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {jitsiParticipantLeft} from '@/core/actions/conferenceActions';
import {
  getContentSuccess,
  resetCurrentContent,
  updateContentDetailsSuccess,
} from '@/core/actions/sessionActions';
import * as users from '@/core/actions/userActions';
import {DEVICE_TYPE} from '@/core/hub/participantDevice';
import type {ContentUser} from '@/core/records/contentUser';

const initialState: ContentUser[] = [];

const phoneTypes = [DEVICE_TYPE.ANDROID, DEVICE_TYPE.IOS];
const unknownCamera = {zoom: null, maxZoom: null, flash: null, isMobile: null};

const update = (state: ContentUser[], userId: number | null, fields: Partial<ContentUser>) => {
  for (const user of state) {
    if (user.Id === userId) {
      Object.assign(user, fields);
    }
  }
};

/** A new list knows nothing of the users' phones: what the call has told of them stays. */
const replace = (state: ContentUser[], answer: ContentUser[] = []): ContentUser[] =>
  answer.map(user => ({...state.find(({Id}) => Id === user.Id), ...user}));

/** Everybody who takes or took part in the open session. Users who have left are marked, never dropped. */
export const currentContentUsersReducer = createReducer(initialState, builder => {
  builder
    .addCase(getContentSuccess, (state, {payload}) => replace(state, payload.response.data.Users))
    .addCase(updateContentDetailsSuccess, (state, {payload}) =>
      replace(state, payload.response.data.Users),
    )
    .addCase(users.setContentUsers, (state, {payload}) => replace(state, payload))
    // A user who comes back is in the list already, marked as deleted.
    .addCase(users.addContentUser, (state, {payload}) =>
      payload ? [...state.filter(({Id}) => Id !== payload.Id), payload] : state,
    )
    .addCase(users.changeContentUser, (state, {payload}) =>
      update(state, payload.userId, payload.fields),
    )
    .addCase(users.removeContentUserSignalr, (state, {payload}) =>
      update(state, payload.userId, {IsDeleted: true}),
    )
    .addCase(users.changeContentUserSessionRoleSignalr, (state, {payload}) =>
      update(state, payload.userId, {Role: payload.role}),
    )

    // The participants' phones during a call
    .addCase(users.updateBatteryLevel, (state, {payload: {userId, batteryLevel}}) =>
      update(state, userId, {batteryLevel}),
    )
    .addCase(users.updateZoom, (state, {payload: {userId, value, maxValue}}) =>
      update(state, userId, {zoom: value, maxZoom: maxValue}),
    )
    .addCase(users.toggleFlash, (state, {payload: {userId, value}}) =>
      update(state, userId, {flash: value}),
    )
    .addCase(users.setMobileUser, (state, {payload: {userId, deviceType, value}}) => {
      if (phoneTypes.includes(deviceType)) {
        update(state, userId, {isMobile: value});
      }
    })
    .addCase(jitsiParticipantLeft, (state, {payload: {participant}}) =>
      update(state, participant.vorlanUserId, unknownCamera),
    )
    .addCase(users.eraseUsersProps, state =>
      state.map(user => ({...user, ...unknownCamera, batteryLevel: null})),
    )

    .addCase(resetCurrentContent, () => initialState)
    .addCase(resetAppData, () => initialState);
});
