import type {MapPlace} from '@/platform/map/types';

export type Hospital = {
  id: string;
  name: string;
  address: string;
  phoneNumber?: string | null;
  geolocation: MapPlace;
  photoUrl?: string;
};

/** One page of the search, as the service gives it. */
export type HospitalsPage = {
  Items?: {
    Id: string;
    Name: string;
    Address: string;
    PhoneNumber?: string | null;
    Geolocation?: {Latitude: number; Longitude: number} | null;
    Photos?: {Url: string}[] | null;
  }[];
  /** Asks for the next page; the last one has none. */
  NextPageToken?: string | null;
};

/** The unit is the service's. */
const SEARCH_RADIUS = 10_000;

/** In the address of a call a position is left out of all logs, as every query is. */
export const getNearestHospitalsRequest = (coords: MapPlace, pageToken = '') => ({
  method: 'GET',
  url: '/api/places/hospitals',
  params: {
    latitude: coords.latitude,
    longitude: coords.longitude,
    radius: SEARCH_RADIUS,
    pageToken,
  },
});

/** What has no place can't be shown on a map, nor gone to. */
export const hospitalsMapper = ({Items}: HospitalsPage): Hospital[] =>
  (Items ?? []).flatMap(({Id, Name, Address, PhoneNumber, Geolocation, Photos}) =>
    Geolocation
      ? {
          id: Id,
          name: Name,
          address: Address,
          phoneNumber: PhoneNumber,
          geolocation: {latitude: Geolocation.Latitude, longitude: Geolocation.Longitude},
          photoUrl: Photos?.[0]?.Url,
        }
      : [],
  );
