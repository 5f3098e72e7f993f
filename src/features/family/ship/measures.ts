/** The picture of the deck, and the tiles that it consists of. */
export const DECK = { width: 1024, height: 768, tile: 256, columns: 4, tiles: 12 } as const;
