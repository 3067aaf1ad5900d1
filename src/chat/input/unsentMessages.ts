import {createAction, createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {restoreState} from '@/core/store/persistence/restoredReducer';
import type {RootState} from '@/core/store/rootReducer';
import type {MessagePlace} from '../chatRequests';

/** A voice message that nobody has heard yet. */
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
  /** The newest message of the chat before it was sent, once it was. */
  sentAfterId?: number;
  /** How many of the same text were on their way already: they come before it in the chat. */
  sameBefore?: number;
  /** Unknown: the app ended on the way. The user has it back only when it is known that it didn't arrive. */
  delivery?: 'underWay' | 'unknown';
};

export const getPlaceKey = ({contentId, topicType, topicId, receiverId}: MessagePlace) =>
  [contentId, topicType, topicId, receiverId ?? ''].join('/');

export const keepUnsentMessage = createAction<UnsentMessage>('[CHAT]KEEP_UNSENT_MESSAGE');
export const giveBackUnsentMessage = createAction<number>('[CHAT]GIVE_BACK_UNSENT_MESSAGE');
export const forgetUnsentMessage = createAction<number>('[CHAT]FORGET_UNSENT_MESSAGE');

const initialState: UnsentMessage[] = [];

/**
 * What the user said until the service has it. It waits at its own place, also when the user has left
 * the chat or the app has ended.
 */
export const unsentMessagesReducer = createReducer(initialState, builder => {
  builder
    .addCase(keepUnsentMessage, (state, {payload}) => [
      ...state.filter(({id}) => id !== payload.id),
      payload,
    ])
    .addCase(giveBackUnsentMessage, (state, {payload}) =>
      state.map(message => (message.id === payload ? {...message, delivery: undefined} : message)),
    )
    .addCase(forgetUnsentMessage, (state, {payload}) => state.filter(({id}) => id !== payload))
    .addCase(restoreState, state =>
      state.map(message => (message.delivery ? {...message, delivery: 'unknown'} : message)),
    )
    .addCase(resetAppData, () => initialState);
});

export const unsentMessagesSelector = (state: RootState) => state.unsentMessages;
