import {createReducer} from '@reduxjs/toolkit';
import {
  getContentSuccess,
  resetCurrentContent,
  updateContentDetailsSuccess,
} from '@/core/actions/sessionActions';
import * as users from '@/core/actions/userActions';
import type {ContentUser} from '@/core/records/contentUser';

const initialState: ContentUser[] = [];

/** Everybody who takes or took part in the open session. */
export const currentContentUsersReducer = createReducer(initialState, builder => {
  builder
    .addCase(getContentSuccess, (_, {payload}) => payload.response.data.Users ?? [])
    .addCase(updateContentDetailsSuccess, (_, {payload}) => payload.response.data.Users ?? [])
    .addCase(users.addContentUser, (state, {payload}) => {
      if (payload) {
        state.push(payload);
      }
    })
    .addCase(users.removeContentUserSignalr, (state, {payload}) => {
      for (const user of state.filter(({Id}) => Id === payload.userId)) {
        user.IsDeleted = true;
      }
    })
    .addCase(users.changeContentUserSessionRoleSignalr, (state, {payload}) => {
      const user = state.find(({Id}) => Id === payload.userId);
      if (user) {
        user.Role = payload.role;
      }
    })
    .addCase(resetCurrentContent, () => initialState);
});
