import {createReducer, isAnyOf} from '@reduxjs/toolkit';
import {initApp, resetAppData} from '@/core/actions/appActions';
import {resetCurrentContent} from '@/core/actions/sessionActions';
import {joinWork} from '@/core/store/persistence/restoredReducer';
import {type MapMarker, mapMarkerMapper, mapMarkersListMapper} from './mapMarker';
import * as tracking from './trackingActions';

export type TrackingMapState = {
  /** Those of the open session, and all that the service doesn't have yet. */
  mapMarkers: MapMarker[];
  /** A check-in or check-out is on its way. */
  isMarkerProcessing: boolean;
  /** Reached the service since the markers were last asked for: that answer may not know them. */
  postedMeanwhile: MapMarker[];
};

const initialState: TrackingMapState = {
  mapMarkers: [],
  isMarkerProcessing: false,
  postedMeanwhile: [],
};

const isReset = isAnyOf(tracking.resetContentMarkers, resetCurrentContent, resetAppData);

/** Whatever becomes of the others: a check-in that nobody else knows of must not get lost. */
const waitingAmong = (markers: MapMarker[]) => markers.filter(({notSynced}) => notSynced);

const replaceAt = (markers: MapMarker[], time: number, marker: MapMarker) => [
  ...markers.filter(({timestamp}) => timestamp !== time),
  marker,
];

export const trackingMapReducer = createReducer(initialState, builder => {
  builder
    .addCase(tracking.getContentMarkersRequest, state => {
      state.postedMeanwhile = [];
    })
    .addCase(tracking.getContentMarkersSuccess, (state, {payload: {request, response}}) => {
      const loaded = mapMarkersListMapper(response.data);
      const isMissing = ({id, contentId}: MapMarker) =>
        contentId === request.contentId && !loaded.some(marker => marker.id === id);
      state.mapMarkers = [
        ...waitingAmong(state.mapMarkers),
        ...loaded,
        ...state.postedMeanwhile.filter(isMissing),
      ];
    })
    .addCase(tracking.addMarker, (state, {payload}) => {
      state.mapMarkers = replaceAt(state.mapMarkers, payload.timestamp, payload);
    })
    .addCase(tracking.removeMarker, (state, {payload}) => {
      state.mapMarkers = state.mapMarkers.filter(({id}) => id !== payload);
    })
    .addCase(joinWork, (state, {payload}) => {
      const {mapMarkers} = payload.other.trackingMap as TrackingMapState;
      state.mapMarkers.push(...waitingAmong(mapMarkers));
    })
    .addCase(tracking.addMarkerRequest, (state, {payload}) => {
      state.isMarkerProcessing = !payload.whileSync;
    })
    // In one step, so that a restart finds the marker either here or at the service.
    .addCase(tracking.addMarkerSuccess, (state, {payload: {request, response}}) => {
      const {timestamp} = request.marker;
      const marker = mapMarkerMapper(response.data);
      state.mapMarkers = replaceAt(state.mapMarkers, timestamp, marker);
      state.postedMeanwhile.push(marker);
      state.isMarkerProcessing = false;
    })
    .addCase(tracking.addMarkerFailed, state => {
      state.isMarkerProcessing = false;
    })
    // A call of the last run gets no answer.
    .addCase(initApp, state => {
      state.isMarkerProcessing = false;
    })
    .addMatcher(isReset, state => {
      state.mapMarkers = waitingAmong(state.mapMarkers);
      state.isMarkerProcessing = false;
    });
});
