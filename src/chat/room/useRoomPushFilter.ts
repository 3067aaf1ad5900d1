import {useContext, useEffect} from 'react';
import {ForegroundPushNotificationFilterContext} from '@/core/notices/ForegroundPushNotificationFilterContext';
import {isPushOfRoom} from './isPushOfRoom';

/** A message that the room on the screen shows gets no banner. */
export const useRoomPushFilter = (contentId: number | undefined, chatRoomId: number) => {
  const {addFilter} = useContext(ForegroundPushNotificationFilterContext);
  useEffect(
    () => addFilter(trigger => !isPushOfRoom(trigger, contentId, chatRoomId)),
    [addFilter, contentId, chatRoomId],
  );
};
