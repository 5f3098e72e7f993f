import { MaxLevel } from '#core/tables/MaxLevel';

// The rules of the board, as client and server know them. A board is a list of gems by their positions: row by row from
// the top, each a kind from 1 on; 0 is an empty cell.

export const KINDS = 6;

export type Gems = readonly number[];

/** What one removal does. */
export interface Clearing {
  cells: number[];
  /** The gems that fall in afterwards, by their positions. */
  add: Record<number, number>;
  /** The longest row of equal gems, and the removals so far in this move. */
  longest: number;
  combo: number;
}

const { MAX_COLS: COLS, MAX_ROWS: ROWS } = MaxLevel;
const LEAST = 3;
const EACH = 10;

export const areNeighbours = (one: number, other: number): boolean => {
  const columns = Math.abs((one % COLS) - (other % COLS));
  const rows = Math.abs(Math.floor(one / COLS) - Math.floor(other / COLS));
  return columns + rows === 1;
};

/** All lines of the board, as positions. */
const LINES: readonly (readonly number[])[] = [
  ...Array.from({ length: ROWS }, (_, row) =>
    Array.from({ length: COLS }, (_, column) => row * COLS + column),
  ),
  ...Array.from({ length: COLS }, (_, column) =>
    Array.from({ length: ROWS }, (_, row) => row * COLS + column),
  ),
];

/** The cells of all rows of three or more equal gems, and how long the longest is. */
export function matchesOf(gems: Gems): { cells: number[]; longest: number } {
  const cells = new Set<number>();
  let longest = 0;
  for (const line of LINES) {
    let run: number[] = [];
    for (const cell of [...line, -1]) {
      if (run.length && gems[cell] && gems[cell] === gems[run[0]]) {
        run.push(cell);
        continue;
      }
      if (run.length >= LEAST) {
        longest = Math.max(longest, run.length);
        for (const one of run) cells.add(one);
      }
      run = gems[cell] ? [cell] : [];
    }
  }
  return { cells: [...cells].sort((a, b) => a - b), longest };
}

export function swapped(gems: Gems, one: number, other: number): number[] {
  const board = [...gems];
  [board[one], board[other]] = [gems[other], gems[one]];
  return board;
}

/** Whether any swap brings three in a row. */
export const hasMove = (gems: Gems): boolean =>
  gems.some((_, cell) =>
    [cell + 1, cell + COLS].some(
      (other) =>
        other < gems.length &&
        areNeighbours(cell, other) &&
        matchesOf(swapped(gems, cell, other)).cells.length > 0,
    ),
  );

/** Takes cells out, lets what is above them fall, and fills up from above. `next` answers the next gem. */
export function fall(
  gems: Gems,
  cells: readonly number[],
  next: () => number,
): { gems: number[]; add: Record<number, number> } {
  const board = [...gems];
  const add: Record<number, number> = {};
  for (let column = 0; column < COLS; column++) {
    const kept = Array.from({ length: ROWS }, (_, row) => row * COLS + column)
      .filter((cell) => !cells.includes(cell))
      .map((cell) => gems[cell]);
    const missing = ROWS - kept.length;
    for (let row = 0; row < ROWS; row++) {
      const cell = row * COLS + column;
      board[cell] = row < missing ? next() : kept[row - missing];
      if (row < missing) add[cell] = board[cell];
    }
  }
  return { gems: board, add };
}

/** All that follows from a swap, until nothing falls into place any more. */
export function play(
  gems: Gems,
  one: number,
  other: number,
  next: () => number,
): { gems: number[]; steps: Clearing[] } {
  const steps: Clearing[] = [];
  let board = swapped(gems, one, other);
  for (let found = matchesOf(board); found.cells.length; found = matchesOf(board)) {
    const { gems: filled, add } = fall(board, found.cells, next);
    steps.push({ ...found, add, combo: steps.length + 1 });
    board = filled;
  }
  return { gems: steps.length ? board : [...gems], steps };
}

/** The later a removal comes in a move, the more it is worth; long rows are worth more still. */
export const pointsOf = ({ cells, longest, combo }: Clearing): number =>
  EACH * combo * (cells.length + 2 * (longest - LEAST));

/** A board without a row, on which there is something to do. */
export function freshBoard(next: () => number): number[] {
  for (;;) {
    const board: number[] = [];
    for (let cell = 0; cell < ROWS * COLS; cell++) {
      do board[cell] = next();
      while (
        (cell % COLS >= 2 && board[cell] === board[cell - 1] && board[cell] === board[cell - 2]) ||
        (cell >= 2 * COLS && board[cell] === board[cell - COLS] && board[cell] === board[cell - 2 * COLS])
      );
    }
    if (hasMove(board)) return board;
  }
}
