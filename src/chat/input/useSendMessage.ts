import {useCallback} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {ApiError} from '@/core/api/apiErrors';
import type {ApiRequest} from '@/core/api/apiTypes';
import {getServiceMessage} from '@/core/api/getServiceMessage';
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
  forgetUnsentMessage,
  giveBackUnsentMessage,
  keepUnsentMessage,
  type UnsentMessage,
} from './unsentMessages';

const FAILURE_MESSAGE = "Can't send message. Please, try later.";

/** A text is short: whoever waits longer has no network, and wants the text back. */
const LONGEST_SENDING = 20_000;

const isUnanswered = (failure: unknown) =>
  failure instanceof ApiError && failure.response.isNetworkError;

const getFailureText = (failure: unknown) =>
  (failure instanceof UploadFailure && failure.errorMessage) ||
  getServiceMessage(failure, FAILURE_MESSAGE);

/** Whether a message came out of this try. */
export const hasArrived = (
  messages: FormattedMessage[],
  {text, recording, sentAfterId = Number.POSITIVE_INFINITY, sameBefore = 0}: UnsentMessage,
  currentUserId?: number,
) =>
  messages.filter(
    ({messageId, userId, messageText, url}) =>
      messageId > sentAfterId &&
      userId === currentUserId &&
      (recording ? url.endsWith(getFileName(recording.path)) : messageText === text),
  ).length > sameBefore;

const getFileName = (path: string) => path.slice(path.lastIndexOf('/'));

/**
 * Sends to one place of a chat. What fails is given back there, unless it arrived and only the answer
 * was lost. The work goes on when its screen is left.
 */
export const useSendMessage = (place: MessagePlace) => {
  const {dispatch, getState} = useAppStore();
  const apiFetch = useApiFetch();

  const forget = useCallback(
    ({id, recording}: UnsentMessage) => {
      dispatch(forgetUnsentMessage(id));
      void removeRecording(recording);
    },
    [dispatch],
  );

  /** Whether the newest page holds it. Without a page it counts as not arrived. */
  const isThere = useCallback(
    async (message: UnsentMessage) => {
      const {receiverId, ...topic} = place;
      const newestPage = getChatMessagesByContentIdRequest({
        ...topic,
        chatRoomId: receiverId ?? undefined,
        messagesSkip: 0,
        messagesTake,
      });
      try {
        const {data} = await apiFetch({...newestPage, timeLimit: LONGEST_SENDING});
        const messages = (data as ServerChatMessage[]).map(messageMapper);
        return hasArrived(messages, message, currentUserIdSelector(getState()));
      } catch {
        return false;
      }
    },
    [apiFetch, getState, place],
  );

  const send = useCallback(
    async (message: UnsentMessage) => {
      const {text = '', recording} = message;

      const createRequest = async (): Promise<ApiRequest> => {
        if (!recording) {
          return {...sendChatMessageRequest({...place, message: text}), timeLimit: LONGEST_SENDING};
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
      let isPosted = false;
      try {
        const request = await createRequest();
        isPosted = true;
        await apiFetch(request);
        forget(message);
      } catch (failure) {
        if (isPosted && isUnanswered(failure) && (await isThere(message))) {
          forget(message);
        } else {
          dispatch(giveBackUnsentMessage(message.id));
          dispatch(addNotification({text: getFailureText(failure)}));
        }
      }
    },
    [apiFetch, dispatch, forget, isThere, place],
  );

  /** For a message that was on its way when the app ended. */
  const settle = useCallback(
    async (message: UnsentMessage) => {
      if (await isThere(message)) {
        forget(message);
      } else {
        dispatch(giveBackUnsentMessage(message.id));
      }
    },
    [dispatch, forget, isThere],
  );
  return {send, settle, forget};
};
