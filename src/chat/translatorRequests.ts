import type {RequestBuilders} from '@/core/api/apiTypes';

export const translatorRequests = {
  translateChatMessageRequest: (data: {messageId: number; targetLanguage: string}) => ({
    method: 'post',
    url: '/api/chatMessage/translate',
    data,
  }),
  getLanguagesRequest: () => ({url: '/api/chatMessage/translate/languages'}),
} satisfies RequestBuilders;
