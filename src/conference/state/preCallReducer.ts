/*
 * Keeps the audio routes on offer and the user's choices of microphone and camera, two parts with
 * different lifetimes. Routes belong to one session and are emptied when it opens and when it
 * closes; the choices outlive it until the app's data is reset.
 */
import {combineReducers, createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import * as conference from '@/core/actions/conferenceActions';
import {closeSessionSuccess, openSession} from '@/core/actions/sessionActions';
import type {AudioRoute, PreCallSettings} from '@/core/records/call';

const noRoutes: AudioRoute[] = [];

const audioRoutes = createReducer(noRoutes, builder => {
  // At most one name should match: choosing Phone among Speaker and Phone gives false, true. A
  // name that is not in the list leaves no route selected.
  builder
    .addCase(conference.setAudioRoutes, (_, {payload}) => payload)
    .addCase(conference.setAudioRoute, (state, {payload}) =>
      state.map(route => ({...route, selected: route.name === payload})),
    )
    .addCase(conference.resetAudioRoutes, () => noRoutes)
    .addCase(closeSessionSuccess, () => noRoutes)
    .addCase(openSession, () => noRoutes);
});

const allOn: PreCallSettings = {isAudioMuted: false, isVideoMuted: false};

/** What the user chose before the last call holds for the next one. */
const preCallSettings = createReducer(allOn, builder => {
  // Only muted is read from the preview's payload; its trackId plays no part here.
  builder
    .addCase(conference.changePreviewFacingMode, (state, {payload}) => {
      state.facingMode = payload;
    })
    .addCase(conference.togglePreviewVideo, (state, {payload}) => {
      state.isVideoMuted = payload.muted;
    })
    .addCase(conference.togglePreviewAudio, (state, {payload}) => {
      state.isAudioMuted = payload.muted;
    })
    .addCase(resetAppData, () => allOn);
});

export const preCallReducer = combineReducers({audioRoutes, preCallSettings});
