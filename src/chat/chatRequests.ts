import type {ApiRequest, RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';
import {timeLimits} from '@/core/api/timeLimits';
import type {MessagesPage} from './state/chatActions';

type OfSession = {contentId: number};

/** Where a message belongs. In a private room `receiverId` names the other one, in everybody's it is null. */
export type MessagePlace = OfSession & {
  topicId: number;
  topicType: number;
  receiverId?: number | null;
};

/** How the user's list of chats can be sorted. */
export const SortingOrder = {Asc: 1, Desc: 2} as const;

export const sendChatFileMessageRequest = ({
  contentId,
  topicId,
  topicType,
  type,
  url,
  duration,
  receiverId,
}: MessagePlace & {type: number; url: string; duration: number}) => ({
  method: 'post',
  url: '/api/chatMessage/file',
  data: {
    ContentId: contentId,
    TopicId: topicId,
    TopicType: topicType,
    Type: type,
    Url: url,
    Duration: Math.round(duration),
    ReceiverId: receiverId,
  },
});

export const sendChatMessageRequest = ({
  contentId,
  topicId,
  topicType,
  message,
  receiverId,
}: MessagePlace & {message: string}): ApiRequest => ({
  method: 'post',
  url: '/api/chatMessage',
  data: {contentId, topicId, topicType, message, receiverId},
});

export const getChatMessagesByContentIdRequest = ({
  contentId,
  chatRoomId,
  ...page
}: MessagesPage): ApiRequest => ({
  url: apiPath`/api/chatMessage/bycontent/${contentId}`,
  // The room of all has no user.
  params: {...page, userId: chatRoomId || undefined},
});

export const chatRequests = {
  getChatMessagesByContentIdRequest,
  getChatRoomsRequest: ({contentId}: OfSession) => ({
    url: apiPath`/api/chatMessage/chats/bycontent/${contentId}`,
  }),
  markMessageAsReadRequest: (data: {messageId: number}) => ({
    method: 'post',
    url: '/api/chatMessage/markAsRead',
    data,
  }),
  sendChatMessageRequest,
  sendChatFileMessageRequest,
  toggleChatNotificationsMuteRequest: ({
    contentId,
    isChatNotificationsMuted,
  }: OfSession & {isChatNotificationsMuted: boolean}) => ({
    method: 'put',
    url: apiPath`/api/contents/${contentId}/toggleChatNotificationsMute`,
    params: {value: isChatNotificationsMuted},
    timeLimit: timeLimits.press,
  }),
  getChatsCountRequest: () => ({url: '/api/chatMessage/chats/byuser/count'}),
  getChatListRequest: ({
    sotingOrder = SortingOrder.Asc,
    pageNumber = 1,
    pageSize = 25,
    searchQuery = '',
  }: {
    sotingOrder?: number;
    pageNumber?: number;
    pageSize?: number;
    searchQuery?: string;
  } = {}) => ({
    method: 'post',
    url: '/api/chatMessage/chats/byuser',
    data: {
      Sorting: {Column: 0, Order: sotingOrder},
      Filtering: {SearchQuery: searchQuery},
      PageNumber: pageNumber,
      PageSize: pageSize,
    },
  }),
} satisfies RequestBuilders;
