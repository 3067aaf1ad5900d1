import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';
import {timeLimits} from '@/core/api/timeLimits';
import {type MapMarker, markerAnnotationType} from './mapMarker';

export const trackingRequestBuilders = {
  getContentMarkersRequest: ({contentId}: {contentId: number}) => ({
    method: 'get',
    url: apiPath`/api/tracking/latest/${contentId}`,
  }),
  addMarkerRequest: ({
    marker: {contentId, userId, timestamp, coords, eventType},
  }: {
    marker: MapMarker;
  }) => ({
    method: 'post',
    url: '/api/tracking',
    data: {
      AnnotationType: markerAnnotationType.Point,
      ContentId: contentId,
      UserId: userId,
      CreatedOn: new Date(timestamp).toISOString(),
      Coordinates: [{Latitude: coords.latitude, Longitude: coords.longitude}],
      EventType: eventType,
    },
    timeLimit: timeLimits.press,
  }),
} satisfies RequestBuilders;
