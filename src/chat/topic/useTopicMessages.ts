import {useCallback, useEffect, useReducer, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {ApiError} from '@/core/api/apiErrors';
import {createPauses} from '@/core/api/pauses';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {getChatMessagesByContentIdRequest} from '../chatRequests';
import {messageMapper, messagesTake, type ServerChatMessage} from '../state/chatMessage';
import {chatReturnCountSelector} from '../state/chatSelectors';
import {emptyTopic, topicReducer} from './topicMessages';

type Topic = {contentId: number; topicId: number; topicType: number};

/** Another try would be refused as well. */
const isRefusal = (failure: unknown) => {
  const {status = 0} = failure instanceof ApiError ? failure.response : {};
  return status >= 400 && status < 500;
};

/** The discussion of one page or answer, for as long as it is on the screen. */
export const useTopicMessages = ({contentId, topicId, topicType}: Topic) => {
  const {dispatch: tell, getState} = useAppStore();
  const apiFetch = useApiFetch();
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const returnCount = useAppSelector(chatReturnCountSelector);
  const [topic, dispatch] = useReducer(topicReducer, emptyTopic);
  const latest = useLatest(topic);
  const lastCall = useRef(0);
  const [pauses] = useState(createPauses);

  const load = useCallback(
    async (skip: number, isRetry = false) => {
      if (isOfflineModeSelector(getState())) {
        tell(addNotification({text: 'Offline error'}));
        dispatch({type: 'failed', skip});
        return;
      }
      const call = ++lastCall.current;
      // What was asked for before the list began anew doesn't join on to it.
      const isCurrent = () => call === lastCall.current;
      dispatch({type: 'asked', skip});
      try {
        const page = {contentId, topicId, topicType, messagesSkip: skip, messagesTake};
        const {data} = await apiFetch(getChatMessagesByContentIdRequest(page));
        const messages = (data as ServerChatMessage[]).map(messageMapper);
        if (isCurrent()) {
          pauses.reset();
          dispatch({type: 'loaded', skip, page: messages});
        }
      } catch (failure) {
        console.warn(failure);
        if (isCurrent()) {
          // The notice lies over the way back, so one is enough.
          if (!isRetry) {
            tell(addNotification({text: 'Error'}));
          }
          dispatch({type: 'failed', skip, isRefused: isRefusal(failure)});
        }
      }
    },
    [apiFetch, contentId, topicId, topicType, getState, pauses, tell],
  );

  // Also after each return: events of a time without a connection aren't repeated.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    void load(0);
    return () => {
      lastCall.current++;
    };
  }, [load, returnCount]);

  // No scroll asks for what is new, so it is asked for until it comes.
  const isFirstPageMissing = topic.isNewestMissing && !topic.isLoading && !isOfflineMode;
  useEffect(() => {
    if (isFirstPageMissing) {
      const timer = setTimeout(() => load(0, true), pauses.next());
      return () => clearTimeout(timer);
    }
  }, [isFirstPageMissing, load, pauses]);

  const loadOlder = useCallback(
    (isNewScroll: boolean) => {
      const {messages, isLoading, isEndReached, isPageMissing} = latest.current;
      if (!isLoading && !isEndReached && (isNewScroll || !isPageMissing)) {
        void load(messages.length);
      }
    },
    [latest, load],
  );

  const isOfTopic = (message: ServerChatMessage) =>
    message.TopicType === topicType && message.TopicId === topicId;
  useSignalr(
    signalrEvents.onChatMessage,
    (message: ServerChatMessage) => {
      if (isOfTopic(message)) {
        dispatch({type: 'written', message: messageMapper(message)});
      }
    },
    [topicId, topicType],
  );
  useSignalr(
    signalrEvents.onChatMessageUpdated,
    (message: ServerChatMessage) => {
      if (isOfTopic(message)) {
        dispatch({type: 'changed', message: messageMapper(message)});
      }
    },
    [topicId, topicType],
  );

  return {
    messagesList: topic.messages,
    isListWhole: topic.isEndReached,
    isProcessing: topic.isLoading || (isFirstPageMissing && topic.messages.length === 0),
    loadOlder,
    loadNewest: useCallback(() => load(0, true), [load]),
  };
};
