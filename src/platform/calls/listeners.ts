/** Those who want to hear of something. */
export const createListeners = <Told extends unknown[]>() => {
  const listeners = new Set<(...told: Told) => void>();
  return {
    add: (listener: (...told: Told) => void) => {
      const entry = (...told: Told) => listener(...told);
      listeners.add(entry);
      return () => void listeners.delete(entry);
    },
    /** Gives whether anybody has heard it. */
    tell: (...told: Told) => {
      for (const listener of [...listeners]) {
        listener(...told);
      }
      return listeners.size > 0;
    },
  };
};

/** Keeps what comes before somebody listens, for the first who does. */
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
