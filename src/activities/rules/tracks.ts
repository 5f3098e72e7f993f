import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit } from '#core/hasBit';
import type { FunnyBagData } from '../FunnyBagData.ts';
import type { FunnyVo } from '../FunnyVo.ts';
import { type BagCondition, BagStatus } from '../records.ts';

/** A second row of rewards that is paid for, beside the free one. */
const FREE = 1;
const PAID = 2;
const WORD = 32;
const COMPOSE_TARGETS = 20184;

/** Claimed levels: a list of 32-bit words for each track. */
type ClaimedBits = Record<number, readonly number[] | undefined>;

/** Whether a level of a track has been claimed. */
export function isClaimed(words: readonly number[] | undefined, level: number): boolean {
  return hasBit(words?.[Math.floor(level / WORD)] ?? 0, level % WORD);
}

/**
 * Works out the bags of an activity that raises a growth system: two tracks of levels. The server sends their bags, or
 * one as a pattern for all.
 */
export function advanceStatus(record: FunnyVo): object {
  const { actData } = record;
  const claimed = (actData.p5 as ClaimedBits | undefined) ?? {};
  const progress = actData.p1 ?? 0;
  if (record.bagList.length === 1) record.bagList.push(...levelBags(record));
  actData.red = false;
  for (const bag of record.bagList) {
    const { value = 0, p1: level = 0, p2: track = 0 } = bag.conditionList[0] ?? {};
    if (!track) continue;
    bag.haveFinish = progress;
    if (isClaimed(claimed[track], level)) bag.status = BagStatus.DONE;
    else bag.status = progress >= value ? BagStatus.CLAIMABLE : BagStatus.UNMET;
    if (bag.status === BagStatus.CLAIMABLE && (track === FREE || bag.p2)) actData.red = true;
  }
  return {};
}

/** A bag of each track for every level, the free one first. */
function levelBags({ p1, p2, p4, bagList: [pattern] }: FunnyVo): FunnyBagData[] {
  const system = Number(p4);
  return Array.from({ length: Number(p1) || 0 }, (_, index) => index + 1).flatMap((level) =>
    [FREE, PAID].map((track) => {
      const bag = pattern.copy({ sort: level });
      Object.assign(condition(bag), { p1: level, p2: track, p4: track === FREE ? Number(p2) : system });
      sevenDayBox(bag, system, track);
      return bag;
    }),
  );
}

/**
 * Fills what a bag needs and brings from a preview template: the need and an extra value, then the goods. Its key is made
 * of the growth system, the track and the bag's place.
 */
export function sevenDayBox(bag: FunnyBagData, system: number | string, track: number): void {
  const preview = TemplateManager.getPreviewByKey(`${system}_${track}_${bag.sort}`);
  if (!preview) return;
  const [[value = 0, p3 = 0] = [], ...goods] = parseNotation(preview.replace(/\|{2,}/g, '|'), 'rows');
  Object.assign(condition(bag), { value, p2: track, p3 });
  bag.rewardList = goods.map(([tempId, count]) => ({ tempId, count }));
}

function condition(bag: FunnyBagData): BagCondition {
  bag.conditionList[0] ??= { value: 0 };
  return bag.conditionList[0];
}

/** Opens the bags of the days that have come, and groups all by their day. */
export function composeFunnySettle(record: FunnyVo | null | undefined): Record<number, FunnyBagData[]> {
  if (!record) return {};
  const { actData, bagList } = record;
  const today = actData.p1 ?? 1;
  const isPaid = Number(actData.p2) === 1;
  const days: Record<number, FunnyBagData[]> = {};
  for (const bag of bagList) {
    const { p1: need = 0, p2: day = 0 } = bag.conditionList[0] ?? {};
    days[day] ??= [];
    days[day].push(bag);
    const isOpen = (bag.funnyType !== COMPOSE_TARGETS || isPaid) && day <= today;
    if (isOpen && bag.status === BagStatus.UNMET && Number(bag.p1 ?? 0) >= need)
      bag.status = BagStatus.CLAIMABLE;
  }
  actData.bagDict = days;
  return days;
}
