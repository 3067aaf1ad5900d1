import {useCallback, useState} from 'react';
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
import {forgetUnsentMessage, keepUnsentMessage, type UnsentMessage} from './unsentMessages';

const FAILURE_MESSAGE = "Can't send message. Please, try later.";

/** A text is short: whoever waits longer has no network, and wants the text back. */
const LONGEST_SENDING = 20_000;

const isUnanswered = (failure: unknown) =>
  failure instanceof ApiError && failure.response.isNetworkError;

const getFailureText = (failure: unknown) =>
  (failure instanceof UploadFailure && failure.errorMessage) ||
  getServiceMessage(failure, FAILURE_MESSAGE);

/** The message that came out of this try, if it did arrive. */
export const findArrived = (
  messages: FormattedMessage[],
  {text, recording, sentAfterId}: UnsentMessage,
  currentUserId?: number,
) =>
  sentAfterId === undefined
    ? undefined
    : messages.find(
        ({messageId, userId, messageText, url}) =>
          messageId > sentAfterId &&
          userId === currentUserId &&
          (recording ? url.endsWith(getFileName(recording.path)) : messageText === text),
      );

const getFileName = (path: string) => path.slice(path.lastIndexOf('/'));

/**
 * Sends to one place of a chat. What fails is kept there, unless it arrived and only the answer was lost.
 * The work goes on when its screen is left.
 */
export const useSendMessage = (place: MessagePlace) => {
  const {dispatch, getState} = useAppStore();
  const apiFetch = useApiFetch();
  const [sendingCount, setSendingCount] = useState(0);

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

      const hasArrived = async () => {
        const {receiverId, ...topic} = place;
        const newestPage = getChatMessagesByContentIdRequest({
          ...topic,
          chatRoomId: receiverId ?? undefined,
          messagesSkip: 0,
          messagesTake,
        });
        const {data} = await apiFetch({...newestPage, timeLimit: LONGEST_SENDING});
        const messages = (data as ServerChatMessage[]).map(messageMapper);
        return Boolean(findArrived(messages, message, currentUserIdSelector(getState())));
      };

      const giveBack = (failure: unknown) => {
        dispatch(addNotification({text: getFailureText(failure)}));
        dispatch(keepUnsentMessage(message));
      };

      setSendingCount(count => count + 1);
      let isPosted = false;
      try {
        const request = await createRequest();
        isPosted = true;
        await apiFetch(request);
        await removeRecording(recording);
      } catch (failure) {
        const isThere =
          isPosted && isUnanswered(failure) && (await hasArrived().catch(() => false));
        if (isThere) {
          await removeRecording(recording);
        } else {
          giveBack(failure);
        }
      }
      setSendingCount(count => count - 1);
    },
    [apiFetch, dispatch, getState, place],
  );

  const keep = useCallback(
    (message: UnsentMessage) => dispatch(keepUnsentMessage(message)),
    [dispatch],
  );
  const forget = useCallback((id: number) => dispatch(forgetUnsentMessage(id)), [dispatch]);
  return {send, isSending: sendingCount > 0, keep, forget};
};
