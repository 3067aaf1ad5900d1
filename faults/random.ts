/** Chances that come out the same for the same seed. */
export const createChance = (seed: number) => {
  let state = seed >>> 0;
  const next = () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
  return {
    number: (below: number) => Math.floor(next() * below),
    oneOf: <Item>(items: readonly Item[]) => items[Math.floor(next() * items.length)],
    /** By weight. */
    choose: <Name extends string>(weights: Record<Name, number>): Name => {
      const tickets = (Object.keys(weights) as Name[]).flatMap(name =>
        Array<Name>(weights[name]).fill(name),
      );
      return tickets[Math.floor(next() * tickets.length)];
    },
  };
};

export type Chance = ReturnType<typeof createChance>;
