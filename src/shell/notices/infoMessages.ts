import {useSyncExternalStore} from 'react';

/** Unread messages of the service. They outlive the screens: also a user who signs out reads them. */
let messages: readonly string[] = [];
const listeners = new Set<() => void>();

const setMessages = (next: readonly string[]) => {
  messages = next;
  for (const listener of listeners) {
    listener();
  }
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** A text that still waits to be read isn't shown twice. */
export const addInfoMessage = (text: string) => {
  if (!messages.includes(text)) {
    setMessages([...messages, text]);
  }
};

export const forgetInfoMessages = () => setMessages([]);

export const useInfoMessages = () => useSyncExternalStore(subscribe, () => messages);
