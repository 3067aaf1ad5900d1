/** A list that draws its rows in no order, each at its own height. */
export type RecycledList = {getScrollableNode: () => unknown} | null;
