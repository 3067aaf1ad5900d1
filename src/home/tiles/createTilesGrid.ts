/** Rows of so many tiles; the last one holds what is left. */
export const createTilesGrid = <Tile>(tiles: Tile[], rowLength = 2): Tile[][] =>
  Array.from({length: Math.ceil(tiles.length / rowLength)}, (_, row) =>
    tiles.slice(row * rowLength, (row + 1) * rowLength),
  );
