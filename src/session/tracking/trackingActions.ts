import {createAction} from '@reduxjs/toolkit';
import {createRequestActions, createSessionReadActions} from '@/core/actions/createRequestActions';
import type {MapMarker, ServerMapMarker} from './mapMarker';

export const {
  request: getContentMarkersRequest,
  success: getContentMarkersSuccess,
  failed: getContentMarkersFailed,
} = createSessionReadActions<{contentId: number}, ServerMapMarker[]>('GET_CONTENT_MARKERS');

/** `whileSync`: the user doesn't wait for it. */
export const {
  request: addMarkerRequest,
  success: addMarkerSuccess,
  failed: addMarkerFailed,
} = createRequestActions<{marker: MapMarker; whileSync?: boolean}, ServerMapMarker>('ADD_MARKER');

/** One with `notSynced` is kept until the service has it. */
export const addMarker = createAction<MapMarker>('ADD_MARKER');
export const removeMarker = createAction<number>('REMOVE_MARKER');
export const resetContentMarkers = createAction('RESET_CONTENT_MARKERS');
