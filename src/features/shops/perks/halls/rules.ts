import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit } from '#core/hasBit';
import { GEvent } from '#core/tables/GEvent';
import {
  dailyNeed,
  dailyRows,
  type GiftRecord,
  type RowGiftKind,
  type RowGifts,
  rowGifts,
  rowsOf,
  toRecords,
} from './rowGifts.ts';

const hall = () => App.tavrelSDK.qqhallSDK;

/** The player wears a blue diamond. */
export const isMember = (): boolean => hall().blueInfo.bluegrade > 0;

/** How each kind keeps what was taken, and takes a row. */
const ways: Record<RowGiftKind, { taken: () => number; claim: (index: number) => void }> = {
  grow: { taken: () => hall().growBit, claim: (index) => hall().getQQhallGrowAward(index) },
  grade: { taken: () => hall().gvBit, claim: (index) => hall().getBlueDiamondAward(3, index) },
  day: { taken: () => hall().avBit, claim: (index) => hall().getBlueDiamondAward(2, index) },
};

/** After these a row may be open, or taken. The first answers a claim. */
export const ROW_EVENTS = [GEvent.BLUE_DIAMOND_AWARD, GEvent.BLUE_DIAMOND_INFO, GEvent.LEVEL_CHANGE];

const textOf = (kind: RowGiftKind) => rowsOf(TemplateManager.getPreviewByKey(rowGifts[kind].preview));

export function recordsOf(kind: RowGiftKind): GiftRecord[] {
  const rows = textOf(kind);
  if (kind !== 'day') return toRecords(rows);
  return toRecords(dailyRows(rows, hall().blueInfo.bluegrade).map((row) => rows[row]));
}

/** The player's level that a row waits for; 0 for none. */
export function levelFor(kind: RowGiftKind, index: number): number {
  const { levels }: RowGifts = rowGifts[kind];
  return levels ? (parseNotation(TemplateManager.getConfigValue(levels), 'numbers')[index] ?? 0) : 0;
}

/** What a daily row is for. */
export const needOf = (index: number) =>
  dailyNeed(dailyRows(textOf('day'), hall().blueInfo.bluegrade)[index]);

export function isReached(kind: RowGiftKind, index: number): boolean {
  if (kind !== 'day') return App.playerVo.grade >= levelFor(kind, index);
  const need = needOf(index);
  return 'grade' in need || hall().blueInfo.bluetype >= need.type;
}

export const isTaken = (kind: RowGiftKind, index: number): boolean => hasBit(ways[kind].taken(), index);

export const claimRow = (kind: RowGiftKind, index: number): void => ways[kind].claim(index);

/** Who wears no diamond is shown the gifts of its wearers, but called to none. */
export function canTakeRow(kind: RowGiftKind, index: number): boolean {
  const { members }: RowGifts = rowGifts[kind];
  return isReached(kind, index) && !isTaken(kind, index) && (!members || isMember());
}

export const isAnyWaiting = (kind: RowGiftKind): boolean =>
  recordsOf(kind).some(({ index }) => canTakeRow(kind, index));
