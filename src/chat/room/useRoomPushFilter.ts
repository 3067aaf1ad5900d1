import {useContext, useEffect} from 'react';
import {ForegroundPushNotificationFilterContext} from '@/core/notices/ForegroundPushNotificationFilterContext';
import {isPushOfRoom} from './isPushOfRoom';

/** Nobody needs a banner about what stands on the screen. */
export const useRoomPushFilter = (contentId: number | undefined, chatRoomId: number) => {
  const {addFilter} = useContext(ForegroundPushNotificationFilterContext);
  useEffect(
    () => addFilter(trigger => !isPushOfRoom(trigger, contentId, chatRoomId)),
    [addFilter, contentId, chatRoomId],
  );
};
