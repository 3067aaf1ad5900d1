import {useState} from 'react';
import {removeWaitingFormAction} from '@/core/actions/formActions';
import {addNotification} from '@/core/actions/noticeActions';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {ActionResponseView} from './ActionResponseView';
import type {ReplyRecord} from './replyTable';

type ExternalApiResponse = {
  UserId: number;
  ContentId: number;
  FormActionId: number;
  ResponseData?: ReplyRecord[] | null;
};

type ShownReply = {
  id: number;
  contentId: number;
  formActionId: number;
  responseData: ReplyRecord[];
};

/** Shows what outside services answer to the buttons of the open session's forms. */
export const ActionResponseModalList = () => {
  const dispatch = useAppDispatch();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const userId = useAppSelector(currentUserIdSelector);
  const [replies, setReplies] = useState<ShownReply[]>([]);

  useSignalr(
    signalrEvents.onExternalApiResponseReceived,
    (reply: ExternalApiResponse) => {
      if (reply.ContentId !== contentId || reply.UserId !== userId) {
        return;
      }
      const {FormActionId: formActionId, ResponseData: responseData} = reply;
      dispatch(removeWaitingFormAction(formActionId));
      if (!responseData?.length) {
        dispatch(addNotification({text: 'Failed to get alarms information.'}));
        return;
      }
      setReplies(shown => [
        ...shown,
        {id: (shown.at(-1)?.id ?? 0) + 1, contentId: reply.ContentId, formActionId, responseData},
      ]);
    },
    [contentId, userId, dispatch],
  );

  // Another session can be opened while a reply still shows.
  const ofSession = replies.filter(reply => reply.contentId === contentId);
  return ofSession.map(({id, formActionId, responseData}) => (
    <ActionResponseView
      key={id}
      responseData={responseData}
      onClose={() => setReplies(shown => shown.filter(one => one.formActionId !== formActionId))}
    />
  ));
};
