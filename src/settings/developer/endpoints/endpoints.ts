import {serviceAddresses} from '@/platform/serviceAddresses';

/** An installation of the service: its calls, and the identity server that belongs to them. */
export type ApiEndpoint = {name: string; apiPath: string; authUrl?: string};

export type NamedEndpoint = {name: string; value: string};

const {apiHost, authUrl, healthAuthUrl} = serviceAddresses;

export const API_LOCAL_LIST: ApiEndpoint[] = [
  {name: 'Production', apiPath: apiHost, authUrl},
  {name: 'Production (Health)', apiPath: `${apiHost}/health`, authUrl: healthAuthUrl},
];

export const AUTH_URLS: NamedEndpoint[] = [
  {name: 'Production', value: authUrl},
  {name: 'Production (Health)', value: healthAuthUrl},
];

/** Hosts, without a scheme. An empty one leaves the choice to the service. */
export const VIDEO_BRIDGES: NamedEndpoint[] = [
  {name: 'Get from config', value: ''},
  {name: 'Bridge 1', value: process.env.EXPO_PUBLIC_BRIDGE_1 || 'bridge1.quillora.example'},
  {name: 'Bridge 2', value: process.env.EXPO_PUBLIC_BRIDGE_2 || 'bridge2.quillora.example'},
  {
    name: 'Recording bridge',
    value: process.env.EXPO_PUBLIC_RECORDING_BRIDGE || 'recording.quillora.example',
  },
  {name: 'Jitsi', value: 'meet.jit.si'},
];
