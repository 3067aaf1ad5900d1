import {useCallback} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {isUnanswered} from '@/core/api/apiErrors';
import type {ApiRequest} from '@/core/api/apiTypes';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {timeLimits} from '@/core/api/timeLimits';
import {getAbsoluteFilePath} from '@/core/files/storedPaths';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {createFileUploader} from '@/sync/upload/fileUploader';
import {uploadFile} from '@/sync/upload/uploadFile';
import {mimeTypes, UploadContentType, UploadFailure} from '@/sync/upload/uploadTypes';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {
  getChatMessagesByContentIdRequest,
  type MessagePlace,
  sendChatFileMessageRequest,
  sendChatMessageRequest,
} from '../chatRequests';
import {
  type FormattedMessage,
  messageMapper,
  messagesTake,
  type ServerChatMessage,
  ServerMessageAssetTypes,
} from '../state/chatMessage';
import {removeRecording} from './recordings';
import {
  doubtUnsentMessage,
  forgetUnsentMessage,
  giveBackUnsentMessage,
  keepUnsentMessage,
  type UnsentMessage,
  unsentMessagesSelector,
} from './unsentMessages';

const FAILURE_MESSAGE = "Can't send message. Please, try later.";
const DOUBT_MESSAGE = 'No answer yet. The chat will show whether your message was sent.';

const getFailureText = (failure: unknown) =>
  (failure instanceof UploadFailure && failure.errorMessage) ||
  getServiceMessage(failure, FAILURE_MESSAGE);

/** Whether the sent message is among those of the chat. */
export const hasArrived = (
  messages: FormattedMessage[],
  {text, recording, sentAfterId = Number.POSITIVE_INFINITY, sameBefore = 0}: UnsentMessage,
  currentUserId?: number,
) =>
  // Pages that were asked for one after the other can overlap.
  new Set(
    messages
      .filter(
        ({messageId, userId, messageText, url}) =>
          messageId > sentAfterId &&
          userId === currentUserId &&
          (recording ? url.endsWith(getFileName(recording.path)) : messageText === text),
      )
      .map(({messageId}) => messageId),
  ).size > sameBefore;

const getNewestId = (messages: FormattedMessage[]) =>
  Math.max(0, ...messages.map(({messageId}) => messageId));

const getFileName = (path: string) => path.slice(path.lastIndexOf('/'));

/**
 * Sends to one place of a chat. What fails is given back there, unless it arrived and only the answer
 * was lost. The work goes on when its screen is left.
 */
export const useSendMessage = (place: MessagePlace, onSent?: (message: UnsentMessage) => void) => {
  const {dispatch, getState} = useAppStore();
  const apiFetch = useApiFetch();

  const forget = useCallback(
    ({id, recording}: UnsentMessage) => {
      dispatch(forgetUnsentMessage(id));
      void removeRecording(recording);
    },
    [dispatch],
  );

  /** False once its user has signed out: the message mustn't go out in the name of the next one. */
  const isStill = useCallback(
    (delivery: UnsentMessage['delivery'], message: UnsentMessage) =>
      unsentMessagesSelector(getState()).some(
        one => one.id === message.id && one.delivery === delivery,
      ),
    [getState],
  );

  /** The newest messages of the chat after so many. */
  const loadPage = useCallback(
    async (messagesSkip: number) => {
      const {receiverId, ...topic} = place;
      const request = getChatMessagesByContentIdRequest({
        ...topic,
        chatRoomId: receiverId ?? undefined,
        messagesSkip,
        messagesTake,
      });
      const {data} = await apiFetch({...request, timeLimit: timeLimits.message});
      return (data as ServerChatMessage[]).map(messageMapper);
    },
    [apiFetch, place],
  );

  /** Whether the chat holds the message; undefined when the service doesn't answer. */
  const isThere = useCallback(
    async (message: UnsentMessage) => {
      const {sentAfterId = Number.POSITIVE_INFINITY} = message;
      const said: FormattedMessage[] = [];
      try {
        while (true) {
          const page = await loadPage(said.length);
          said.push(...page);
          if (hasArrived(said, message, currentUserIdSelector(getState()))) {
            return true;
          }
          // Others may have said much since.
          if (page.length === 0 || page.some(({messageId}) => messageId <= sentAfterId)) {
            return false;
          }
        }
      } catch {
        return undefined;
      }
    },
    [getState, loadPage],
  );

  const send = useCallback(
    async (message: UnsentMessage) => {
      const {text = '', recording} = message;

      const createRequest = async (): Promise<ApiRequest> => {
        if (!recording) {
          return {
            ...sendChatMessageRequest({...place, message: text}),
            timeLimit: timeLimits.message,
          };
        }
        const url = await uploadFile({
          uploaderId: createFileUploader(),
          filePath: getAbsoluteFilePath(recording.path),
          mimeType: mimeTypes.audioMP4,
          contentId: place.contentId,
          uploadContentType: UploadContentType.AudioChatMessage,
        });
        const {duration} = recording;
        const type = ServerMessageAssetTypes.Audio;
        return sendChatFileMessageRequest({...place, type, url, duration});
      };

      dispatch(keepUnsentMessage({...message, delivery: 'underWay'}));
      let posted: UnsentMessage | undefined;
      try {
        // `isThere` looks for the message after this one, should the answer get lost.
        const {sentAfterId = getNewestId(await loadPage(0))} = message;
        const request = await createRequest();
        if (!isStill('underWay', message)) {
          return;
        }
        posted = {...message, sentAfterId, delivery: 'underWay'};
        dispatch(keepUnsentMessage(posted));
        await apiFetch(request);
        forget(message);
        onSent?.(posted);
      } catch (failure) {
        const isSent = posted && isUnanswered(failure) ? await isThere(posted) : false;
        if (isSent) {
          forget(message);
        } else if (isStill('underWay', message)) {
          const isKnown = isSent === false;
          dispatch((isKnown ? giveBackUnsentMessage : doubtUnsentMessage)(message.id));
          dispatch(addNotification({text: isKnown ? getFailureText(failure) : DOUBT_MESSAGE}));
        }
      }
    },
    [apiFetch, dispatch, forget, isStill, isThere, loadPage, onSent, place],
  );

  /** Finds out whether a message with `delivery: 'unknown'` has arrived. */
  const settle = useCallback(
    async (message: UnsentMessage) => {
      const isSent = await isThere(message);
      if (isSent) {
        forget(message);
      } else if (isSent === false && isStill('unknown', message)) {
        dispatch(giveBackUnsentMessage(message.id));
      }
    },
    [dispatch, forget, isStill, isThere],
  );
  return {send, settle, forget};
};
