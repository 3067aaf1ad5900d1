export const noGeoDataText =
  "Can't get your location. Please, check location permissions and geolocation.";
export const failedSyncMarkerText = "Can't synchronize your position. Please try later.";
export const disabledLocationPermissions =
  'Please, check location permissions in settings to enable map.';
