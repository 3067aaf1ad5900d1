import {createSelector} from '@reduxjs/toolkit';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import type {RootState} from '@/core/store/rootReducer';

const allMarkersSelector = (state: RootState) => state.trackingMap.mapMarkers;

/** The signed-in user's check-ins that the service doesn't have, of all sessions. */
export const notSyncedMarkersSelector = createSelector(
  allMarkersSelector,
  userSelector,
  (markers, user) =>
    markers.filter(
      ({notSynced, userId, tenantId = user?.TenantId}) =>
        notSynced && userId === user?.Id && tenantId === user.TenantId,
    ),
);

export const mapMarkersSelector = createSelector(
  allMarkersSelector,
  notSyncedMarkersSelector,
  contentSelector,
  (markers, ownWaiting, content) =>
    markers.filter(
      marker =>
        marker.contentId === content?.contentId &&
        (!marker.notSynced || ownWaiting.includes(marker)),
    ),
);

export const isMarkerProcessingSelector = (state: RootState) =>
  state.trackingMap.isMarkerProcessing;
