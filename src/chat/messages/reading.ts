import type {FormattedMessage} from '../state/chatMessage';

/** How many newer messages lie between the user and... */
export const MaxMessagesCountTo = {
  /** ...the first unread one, for the list to go there by itself */
  scrollToUnread: 100,
  /** ...the newest one, for the list to follow it */
  scrollToBegin: 5,
  /** ...the newest one, before a button leads there */
  showScrollButton: 10,
} as const;

/** What a room shows. Messages are the newest first, and only those of others can be unread. */
export type Reading = {
  messages: FormattedMessage[];
  unreadCount: number;
  lastReadMessageId?: number;
  currentUserId?: number;
};

/** Undefined while it isn't loaded. */
export const findFirstUnread = ({messages, unreadCount, currentUserId}: Reading) => {
  const ofOthers = messages.filter(({userId}) => userId !== currentUserId);
  return unreadCount > 0 ? ofOthers[unreadCount - 1] : undefined;
};

type Paging = {isLoading: boolean; mayLoadOlder: boolean};

/** On the way to the first unread message when a room is entered: what comes next? */
export const getUnreadStep = (reading: Reading, {isLoading, mayLoadOlder}: Paging) => {
  const {messages, unreadCount} = reading;
  if (isLoading) {
    return 'wait';
  }
  const isNear = unreadCount > 0 && unreadCount <= MaxMessagesCountTo.scrollToUnread;
  if (messages.length === 0 || !isNear) {
    return 'end';
  }
  if (findFirstUnread(reading)) {
    return 'scroll';
  }
  return mayLoadOlder ? 'loadOlder' : 'end';
};

/** How far the user has read with these messages in view; undefined when that is known already. */
export const getReadMark = (reading: Reading, idsInView: number[]) => {
  const {messages, unreadCount, lastReadMessageId = 0, currentUserId} = reading;
  const inView = new Set(idsInView);
  const ofOthers = messages.filter(({userId}) => userId !== currentUserId);
  const unreadMessagesCount = ofOthers.findIndex(({messageId}) => inView.has(messageId));
  const newest = ofOthers[unreadMessagesCount];
  if (!newest || unreadMessagesCount > unreadCount) {
    return undefined;
  }
  const isKnown = unreadMessagesCount === unreadCount && newest.messageId <= lastReadMessageId;
  return isKnown
    ? undefined
    : {
        unreadMessagesCount,
        lastReadMessageId: Math.max(newest.messageId, lastReadMessageId),
      };
};

/** How many newer messages lie below those in view. */
export const countBelow = (messages: FormattedMessage[], idsInView: number[]) => {
  const inView = new Set(idsInView);
  return Math.max(
    0,
    messages.findIndex(({messageId}) => inView.has(messageId)),
  );
};
