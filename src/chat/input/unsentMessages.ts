import {createAction, createReducer, isAnyOf} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {restoreState} from '@/core/store/persistence/restoredReducer';
import type {RootState} from '@/core/store/rootReducer';
import {withOwnedWork} from '@/sync/ownedWork';
import type {MessagePlace} from '../chatRequests';

/** A voice message that the service doesn't have yet. */
export type Recording = {
  /** In the form in which paths are stored. */
  path: string;
  /** In milliseconds */
  duration: number;
};

export type UnsentMessage = {
  id: number;
  /** Where it belongs, by `getPlaceKey`. */
  place: string;
  text?: string;
  recording?: Recording;
  /** The user has left it half written, and never pressed "Send". */
  isDraft?: boolean;
  /** The newest message of the chat before it was posted. Without it, it never was. */
  sentAfterId?: number;
  /** How many of the same text were sent since then: they come before it in the chat. */
  sameBefore?: number;
  /**
   * Unknown: the answer was lost, or the app or the sign-in ended on the way. The user has it back only
   * when it is known that it didn't arrive.
   */
  delivery?: 'underWay' | 'unknown';
};

export const getPlaceKey = ({contentId, topicType, topicId, receiverId}: MessagePlace) =>
  [contentId, topicType, topicId, receiverId ?? ''].join('/');

export const keepUnsentMessage = createAction<UnsentMessage>('[CHAT]KEEP_UNSENT_MESSAGE');
export const giveBackUnsentMessage = createAction<number>('[CHAT]GIVE_BACK_UNSENT_MESSAGE');
export const doubtUnsentMessage = createAction<number>('[CHAT]DOUBT_UNSENT_MESSAGE');
export const forgetUnsentMessage = createAction<number>('[CHAT]FORGET_UNSENT_MESSAGE');

const reduceMessages = createReducer({messages: [] as UnsentMessage[]}, builder => {
  const setDelivery = (state: {messages: UnsentMessage[]}, id: number, delivery?: 'unknown') => {
    state.messages = state.messages.map(one => (one.id === id ? {...one, delivery} : one));
  };
  builder
    .addCase(keepUnsentMessage, (state, {payload}) => {
      state.messages = [...state.messages.filter(({id}) => id !== payload.id), payload];
    })
    .addCase(giveBackUnsentMessage, (state, {payload}) => setDelivery(state, payload))
    .addCase(doubtUnsentMessage, (state, {payload}) => setDelivery(state, payload, 'unknown'))
    .addCase(forgetUnsentMessage, (state, {payload}) => {
      state.messages = state.messages.filter(({id}) => id !== payload);
    });
});

const reduceOwned = withOwnedWork(
  () => ({}),
  reduceMessages,
  ({unsentMessages}) => unsentMessages,
);

/** After a restart or a log-out the answers to messages under way are lost. */
const inDoubt = (messages: UnsentMessage[]) =>
  messages.map(one => (one.delivery ? {...one, delivery: 'unknown' as const} : one));

const losesAnswers = isAnyOf(restoreState, resetAppData);

/**
 * What the user said until the service has it. It waits at its own place, also when the user has left
 * the chat, the app has ended or the sign-in was lost.
 */
export const unsentMessagesReducer: typeof reduceOwned = (state, action) =>
  reduceOwned(
    state && losesAnswers(action) ? {...state, messages: inDoubt(state.messages)} : state,
    action,
  );

export const unsentMessagesSelector = (state: RootState) => state.unsentMessages.messages;
export const unsentWorkOwnerSelector = (state: RootState) => state.unsentMessages.workOwner;
