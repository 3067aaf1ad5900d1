import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';

type Mute = {contentId: number; isChatNotificationsMuted: boolean};

export const chatRequests = {
  toggleChatNotificationsMuteRequest: ({contentId, isChatNotificationsMuted}: Mute) => ({
    method: 'put',
    url: apiPath`/api/contents/${contentId}/toggleChatNotificationsMute`,
    params: {value: isChatNotificationsMuted},
    timeLimit: 15_000,
  }),
} satisfies RequestBuilders;
