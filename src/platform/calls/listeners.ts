/** The listeners of one event. */
export const createListeners = <Told extends unknown[]>() => {
  const listeners = new Set<(...told: Told) => void>();
  return {
    add: (listener: (...told: Told) => void) => {
      const entry = (...told: Told) => listener(...told);
      listeners.add(entry);
      return () => void listeners.delete(entry);
    },
    /** Returns whether there was a listener. */
    tell: (...told: Told) => {
      for (const listener of [...listeners]) {
        listener(...told);
      }
      return listeners.size > 0;
    },
  };
};

/** Keeps items for which there is no listener yet, and hands them to the first one. */
export const createInbox = <Item>() => {
  const listeners = createListeners<[Item]>();
  let waiting: Item[] = [];
  return {
    put: (item: Item) => {
      if (!listeners.tell(item)) {
        waiting.push(item);
      }
    },
    open: (listener: (item: Item) => void) => {
      const close = listeners.add(listener);
      const early = waiting;
      waiting = [];
      early.forEach(listener);
      return close;
    },
  };
};
