import type {ServiceAddresses} from './types';

// The bundler writes these settings into the build: each must be named in full.
export const serviceAddresses: ServiceAddresses = {
  apiHost: process.env.EXPO_PUBLIC_API_HOST || 'https://api.quillora.example',
  authUrl: process.env.EXPO_PUBLIC_AUTH_URL || 'https://identity.quillora.example',
  healthAuthUrl:
    process.env.EXPO_PUBLIC_HEALTH_AUTH_URL || 'https://identity.health.quillora.example',
  mediaViewerLink:
    process.env.EXPO_PUBLIC_MEDIA_VIEWER_LINK ||
    'https://static.quillora.example/mediaviewer-prod/index.html',
  officeViewerLink:
    process.env.EXPO_PUBLIC_OFFICE_VIEWER_LINK || 'https://view.officeapps.live.com/op/embed.aspx',
  tourHost: process.env.EXPO_PUBLIC_TOUR_HOST || 'my.matterport.com',
  mapTiles: process.env.EXPO_PUBLIC_MAP_TILES || '',
};
