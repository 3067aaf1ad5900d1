import type {RequestBuilders} from './apiTypes';

export const videobridgeConfigRequests = {
  getJitsiConfigRequest: () => ({method: 'get', url: '/api/config/getvideobridgeconfig'}),
  /** Lets its user into one room of the bridge. */
  getJitsiTokenRequest: ({roomName}: {roomName: string}) => ({
    method: 'get',
    url: '/api/contents/getjitsitoken',
    params: {roomName},
  }),
} satisfies RequestBuilders;
