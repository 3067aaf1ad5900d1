import {createReducer} from '@reduxjs/toolkit';

/** A participant of the open session as the service sends it, with live device properties. */
export type ContentUser = {
  Id: number;
  Name: string;
  Role: number;
  IsOwner: boolean;
  IsDeleted: boolean;
  AvatarUrl?: string | null;
};

const initialState: ContentUser[] = [];

export const currentContentUsersReducer = createReducer(initialState, () => {});
