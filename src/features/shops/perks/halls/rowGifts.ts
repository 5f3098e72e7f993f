import { ConfigConst } from '#core/tables/ConfigConst';
import { PrivilegeManager } from '../../privilege/PrivilegeManager.ts';

/** A row of gifts as its list has it: its place, and once more with what it brings: `2|101201601_50,301901601_5`. */
export interface GiftRecord {
  index: number;
  award: string;
}

export interface RowGifts {
  /** The key of all its rows in `previewtemp`. */
  preview: string;
  /** The levels of the player that open them. */
  levels?: string;
  /** Blue diamonds alone get them. */
  members?: boolean;
}

const { PRE_REWARD_96, PRE_REWARD_97, PRE_REWARD_98 } = PrivilegeManager;

/** Each is taken row by row. */
export const rowGifts = {
  grow: { preview: PRE_REWARD_98, levels: ConfigConst.QQHALL_GROW_LEVEL_COUNT },
  grade: { preview: PRE_REWARD_97, levels: ConfigConst.BLUE_DIAMOND_GROW_LEVEL_COUNT, members: true },
  day: { preview: PRE_REWARD_96, members: true },
} satisfies Record<string, RowGifts>;

export type RowGiftKind = keyof typeof rowGifts;

/** The first rows of the day are for one grade each. Those after them are for the better kinds of diamonds. */
const GRADES = 7;

/** The numbers of the rows that a diamond of this grade finds on each day, in the order of its list. */
export function dailyRows(rows: readonly string[], grade: number): number[] {
  const own = Math.max(grade, 1) - 1;
  return [...rows.keys()].filter((row) => row >= GRADES || row === own);
}

/** The grade that a daily row is for, or the kind of diamond. */
export function dailyNeed(row: number): { grade: number } | { type: number } {
  return row < GRADES ? { grade: row + 1 } : { type: row - GRADES + 2 };
}

export const rowsOf = (text: string | undefined): string[] => (text ? text.split('|') : []);

export const toRecords = (rows: readonly string[]): GiftRecord[] =>
  rows.map((row, index) => ({ index, award: `${index}|${row}` }));

/** What a row brings, in the usual form. Goods that are written otherwise are passed over. */
export function goodsTextOf({ award }: GiftRecord): string {
  const pieces = award.split('|');
  const goods = pieces.length === 2 ? pieces[1].split(',').map((good) => good.split('_')) : [];
  return goods
    .filter(({ length }) => length === 2)
    .map((good) => good.join())
    .join('|');
}
