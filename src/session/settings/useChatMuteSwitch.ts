import {useState} from 'react';
import {chatRequests} from '@/chat/chatRequests';
import {addNotification} from '@/core/actions/noticeActions';
import {getContentRequest} from '@/core/actions/sessionActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';

/** Moves at once, and goes back when the service refuses. */
export const useChatMuteSwitch = () => {
  const {dispatch, getState} = useAppStore();
  const apiFetch = useApiFetch();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const userId = useAppSelector(currentUserIdSelector);
  const users = useAppSelector(currentContentUsersSelector);
  const [isMuted, setIsMuted] = useState(() =>
    Boolean(users.find(({Id}) => Id === userId)?.ChatNotificationsMuted),
  );
  const [isSaving, setIsSaving] = useState(false);

  const onMutedChange = async (isChatNotificationsMuted: boolean) => {
    if (contentId === undefined) {
      return;
    }
    setIsMuted(isChatNotificationsMuted);
    setIsSaving(true);
    try {
      await apiFetch(
        chatRequests.toggleChatNotificationsMuteRequest({contentId, isChatNotificationsMuted}),
      );
      // Others read the user's choice from the session's list of users. Another session can be open by now.
      if (contentSelector(getState())?.contentId === contentId) {
        dispatch(getContentRequest({sessionId: contentId, openSession: false}));
      }
    } catch (failure) {
      setIsMuted(!isChatNotificationsMuted);
      dispatch(addNotification({text: getServiceMessage(failure)}));
    }
    setIsSaving(false);
  };
  return {isMuted, isSaving, onMutedChange};
};
