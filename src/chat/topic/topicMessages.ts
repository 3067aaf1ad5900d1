import {
  changeMessage,
  type FormattedMessage,
  mergeMessages,
  mergeNewestPage,
  messagesTake,
} from '../state/chatMessage';

export type TopicState = {
  /** The newest first, without a gap */
  messages: FormattedMessage[];
  isLoading: boolean;
  /** The oldest message is there. */
  isEndReached: boolean;
  /** The last page didn't come: the user's next scroll asks again. */
  isPageMissing: boolean;
  /** The newest page didn't come, and may come yet: what was written meanwhile may be missing. */
  isNewestMissing: boolean;
};

export const emptyTopic: TopicState = {
  messages: [],
  isLoading: false,
  isEndReached: false,
  isPageMissing: false,
  isNewestMissing: false,
};

export type TopicEvent =
  | {type: 'asked'; skip: number}
  | {type: 'loaded'; skip: number; page: FormattedMessage[]}
  | {type: 'failed'; skip: number; isRefused?: boolean}
  | {type: 'written'; message: FormattedMessage}
  | {type: 'changed'; message: FormattedMessage};

export const topicReducer = (state: TopicState, event: TopicEvent): TopicState => {
  const {messages} = state;
  switch (event.type) {
    case 'asked':
      return {
        ...state,
        isLoading: true,
        isPageMissing: false,
        isNewestMissing: state.isNewestMissing && event.skip > 0,
      };
    case 'loaded': {
      const {skip, page} = event;
      const merge = skip === 0 ? mergeNewestPage : mergeMessages;
      return {
        ...state,
        messages: page.length > 0 ? merge(messages, page) : messages,
        isLoading: false,
        isEndReached: page.length < messagesTake,
        isPageMissing: false,
      };
    }
    case 'failed':
      return {
        ...state,
        isLoading: false,
        isPageMissing: true,
        isNewestMissing: !event.isRefused && (state.isNewestMissing || event.skip === 0),
      };
    case 'written':
      return {...state, messages: mergeMessages(messages, [event.message])};
    case 'changed':
      return {...state, messages: changeMessage(messages, event.message)};
  }
};
