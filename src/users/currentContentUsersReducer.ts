import {createReducer} from '@reduxjs/toolkit';
import type {ContentUser} from '@/core/records/contentUser';

const initialState: ContentUser[] = [];

export const currentContentUsersReducer = createReducer(initialState, () => {});
