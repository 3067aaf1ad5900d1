export type Size = {width: number; height: number};
export type Place = Size & {left: number; top: number};

/** The items with a cell each, and the one whose cell also stands for all behind it. */
export const divideItems = <Item>(items: Item[], maxCount: number) =>
  items.length > maxCount
    ? {shown: items.slice(0, maxCount - 1), rest: items[maxCount - 1]}
    : {shown: items, rest: undefined};

/** How many cells stand along the longer side of the area, and how many along the shorter one. */
export const getGridDimensions = (cells: number): [number, number] => {
  const side = Math.sqrt(cells);
  return [Math.max(1, Math.ceil(side)), Math.max(1, Math.round(side))];
};

/** Fills the area row by row; what the last row lacks stays free. */
export const placeCells = (cells: number, area: Size): Place[] => {
  const [longer, shorter] = getGridDimensions(cells);
  const [columns, rows] = area.height > area.width ? [shorter, longer] : [longer, shorter];
  const width = area.width / columns;
  const height = area.height / rows;
  return Array.from({length: cells}, (_, index) => ({
    left: (index % columns) * width,
    top: Math.floor(index / columns) * height,
    width,
    height,
  }));
};
