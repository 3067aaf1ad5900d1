import type {ServiceAddresses} from './types';

// The service that hands out the page answers its calls too, unless the build names another one
// (the development server's pages come from a port of their own).
const service = process.env.EXPO_PUBLIC_SERVICE_ADDRESS || window.location.origin;

export const serviceAddresses: ServiceAddresses = {
  apiHost: service,
  authUrl: `${service}/identity`,
  healthAuthUrl: `${service}/identity`,
  mediaViewerLink: `${service}/files/viewers/media.html`,
  officeViewerLink: `${service}/files/viewers/op/embed.aspx`,
  tourHost: new URL(service).host,
  // The local service has drawn one tile of each type and gives it for every place.
  mapTiles: process.env.EXPO_PUBLIC_MAP_TILES || `${service}/files/tiles/{type}.png?{z}/{x}/{y}`,
};
