import {readTime} from '@/core/helpers/dates';
import type {MapPlace} from '@/platform/map/types';

// The values are the service's.
export enum markerEventTypes {
  chekin = 0,
  chekout = 1,
  manual = 2,
  alertOwner = 3,
}

export enum markerAnnotationType {
  Point = 0,
  Rectangle = 1,
  Circle = 2,
}

/** Where somebody was, and when. */
export type MapMarker = {
  /** The service's, or the time while the service doesn't have it. */
  id: number;
  coords: MapPlace;
  /** Milliseconds */
  timestamp: number;
  eventType: markerEventTypes;
  contentId: number;
  userId: number;
  /** Waits for the service. It belongs to this user in this tenant. */
  notSynced?: true;
  /** Older versions of the app didn't store it. */
  tenantId?: number;
  /** When it was last sent. The service may have it, or take it yet. */
  sentAt?: number;
};

export type ServerMapMarker = {
  Id: number;
  ContentId: number;
  UserId: number;
  CreatedOn: string;
  Coordinates: {Latitude: number; Longitude: number}[];
  EventType: number;
};

export const mapMarkerMapper = (marker: ServerMapMarker): MapMarker => ({
  id: marker.Id,
  coords: {
    latitude: marker.Coordinates[0]?.Latitude,
    longitude: marker.Coordinates[0]?.Longitude,
  },
  timestamp: readTime(marker.CreatedOn),
  eventType: marker.EventType,
  contentId: marker.ContentId,
  userId: marker.UserId,
});

export const mapMarkersListMapper = (markers: ServerMapMarker[]) => markers.map(mapMarkerMapper);

/** The last check-in alone, or with the check-out that ended it; the earlier one first. */
export const getLatestMarkers = (markers: MapMarker[]) => {
  const [last, beforeLast] = [...markers].sort((one, other) => other.timestamp - one.timestamp);
  const isCheckedIn = last?.eventType === markerEventTypes.chekin;
  const shown = isCheckedIn ? [last] : [beforeLast, last].filter(marker => marker !== undefined);
  return {isCheckedIn, shown};
};
