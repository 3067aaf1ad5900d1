import {ChatTopic, publicChatRoomId} from '@/core/records/chatTopics';
import type {ExternalTrigger} from '@/core/records/externalTrigger';
import {ExternalTriggerTypes} from '@/core/triggers/externalTriggerTypes';

const discussions: string[] = [ChatTopic.Page, ChatTopic.Answer].map(String);

/** Whether a push tells of a message that the room on the screen shows. */
export const isPushOfRoom = (
  {type, payload}: ExternalTrigger,
  contentId: number | undefined,
  chatRoomId: number,
) =>
  type === ExternalTriggerTypes.PrivateChatMessage &&
  payload.ContentId === String(contentId) &&
  !discussions.includes(String(payload.TopicType)) &&
  (payload.ReceiverId ? payload.UserId === String(chatRoomId) : chatRoomId === publicChatRoomId);
