import {useRef} from 'react';
import {toRecord} from '@/core/api/outsideValues';
import type {MapPlace} from '@/platform/map/types';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useInfiniteScroll} from '@/ui/hooks/useInfiniteScroll';
import {getNearestHospitalsRequest, type HospitalsPage, hospitalsMapper} from './hospital';

export const SEARCH_ERROR = 'Cannot load hospitals. Please try later.';
const OFFLINE_SEARCH_ERROR =
  'The list of hospitals cannot be received. This action is not available offline.';

/** The hospitals around a place, page by page. */
export const useHospitals = (center: MapPlace) => {
  const apiFetch = useApiFetch();
  const nextPageToken = useRef<string | null>(null);

  return useInfiniteScroll({
    // The service doesn't say how many make a page: only an empty one ends the list.
    pageSize: 1,
    getNextItems: async skip => {
      const pageToken = skip > 0 ? nextPageToken.current : '';
      if (pageToken === null) {
        return [];
      }
      const {data} = await apiFetch(getNearestHospitalsRequest(center, pageToken));
      const page = toRecord(data as HospitalsPage);
      nextPageToken.current = page.NextPageToken || null;
      return hospitalsMapper(page);
    },
    errorMessage: SEARCH_ERROR,
    offlineErrorMessage: OFFLINE_SEARCH_ERROR,
  });
};
