import {useContext, useEffect} from 'react';
import {ForegroundPushNotificationFilterContext} from '@/core/notices/ForegroundPushNotificationFilterContext';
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

/** Nobody needs a banner about what stands on the screen. */
export const useRoomPushFilter = (contentId: number | undefined, chatRoomId: number) => {
  const {addFilter} = useContext(ForegroundPushNotificationFilterContext);
  useEffect(
    () => addFilter(trigger => !isPushOfRoom(trigger, contentId, chatRoomId)),
    [addFilter, contentId, chatRoomId],
  );
};
