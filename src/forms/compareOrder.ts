/**
 * Sorts ascending: order 1 against order 3 gives -2, so 1 comes first.
 */
export const compareOrder = (one: {order: number}, other: {order: number}) =>
  one.order - other.order;
