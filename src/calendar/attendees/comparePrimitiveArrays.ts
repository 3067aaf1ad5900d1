const toText = (list: readonly (number | string)[]) => [...list].map(String).sort().join();

/** Whether two lists hold the same, in whatever order. */
export const comparePrimitiveArrays = (
  one: readonly (number | string)[],
  other: readonly (number | string)[],
) => toText(one) === toText(other);
