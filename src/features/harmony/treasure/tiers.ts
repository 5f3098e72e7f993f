import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** Both lines of the track. */
export const Line = { FREE: 0, PAID: 1 } as const;
/** What is claimed: one reward, or all that wait. */
export const TreasureOp = { ONE: 1, ALL: 2 } as const;

/** The points of the player, what he has taken, and when it ends. */
export type TreasureRecord = Readonly<Record<string, number | undefined>>;

/** A tier as one of its lines has it. */
export interface Tier {
  /** From 1. */
  tier: number;
  threshold: number;
  /** Looked forward to. */
  great: boolean;
  /** As previews write them. */
  goods: string;
}

const GREAT = 2;

const rules = () => parseNotation(TemplateManager.getConfigValue(ConfigConst.HARMONY_TREASURE), 'numbers');
/** Of the paid line, in currency units. */
export const treasurePrice = (): number => rules()[0] ?? 0;
const tierCount = (): number => rules()[1] ?? 0;
/** What an order names: a kind of offers, and the price. */
export const treasureOrder = (): string => `5,${treasurePrice()}`;

export const previewOf = (tier: number, line: number): string => `1240_${line + 1}_${tier}`;

export function tierAt(tier: number, line: number): Tier {
  const [head = '', ...goods] = (TemplateManager.getPreviewByKey(previewOf(tier, line)) ?? '').split('|');
  const [threshold = 0, kind = 0] = parseNotation(head, 'numbers');
  return { tier, threshold, great: kind === GREAT, goods: goods.join('|') };
}

export const tiersOf = (line: number): Tier[] =>
  Array.from({ length: tierCount() }, (_, index) => tierAt(index + 1, line));

const points = (record: TreasureRecord) => record.gp ?? 0;
export const isReached = ({ threshold }: Tier, record: TreasureRecord): boolean =>
  points(record) >= threshold;
export const isTaken = ({ threshold }: Tier, line: number, record: TreasureRecord): boolean =>
  record[`${threshold}_${line}`] === 1;
export const isOpen = (line: number, record: TreasureRecord): boolean =>
  line === Line.FREE || record.on === 1;

/** Tiers are told apart by their thresholds, which both lines take from the free one. */
export const canTake = (tier: Tier, line: number, record: TreasureRecord): boolean =>
  isOpen(line, record) && isReached(tier, record) && !isTaken(tier, line, record);

export const checkHmDrawTreasureRp = (): boolean =>
  tiersOf(Line.FREE).some((tier) =>
    [Line.FREE, Line.PAID].some((line) => canTake(tier, line, App.harmony.hmtreasureInfo)),
  );

/** The first great tier below the rows on show that still lies ahead. `rows` is how many are above it. */
export const nextGreat = (tiers: readonly Tier[], rows: number, record: TreasureRecord): Tier | undefined =>
  tiers.find(({ tier, great, threshold }) => tier > rows && great && threshold >= points(record));

/** What the paid line brings altogether, and its great tiers up to the next one. */
export function paidRewards(
  tiers: readonly Tier[],
  record: TreasureRecord,
): Record<'all' | 'great', GoodsInfo[]> {
  const great = tiers.filter((tier) => tier.great);
  const ahead = great.findIndex((tier) => !isReached(tier, record));
  return { all: summed(tiers), great: summed(ahead < 0 ? great : great.slice(0, ahead + 1)) };
}

function summed(tiers: readonly Tier[]): GoodsInfo[] {
  const counts = new Map<number, number>();
  for (const { tid, count } of tiers.flatMap(({ goods }) => goodsList(goods)))
    counts.set(tid, (counts.get(tid) ?? 0) + count);
  const sorted = [...counts].sort(([a], [b]) => a - b);
  return sorted.flatMap(([tid, count]) => goodsList(`${tid},${count}`));
}
