/*
 * Answers when gem red points show, by putting the bag's spare gems through betterGem and
 * canMerge. The checks for slots and for merging in general stay false until the chapter reaches
 * GEM_CH. The three that are handed a gem or lists of gems judge just what they are given and
 * don't look at the chapter.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { Bag } from '#core/goods/bags';
import { heldCount } from '#core/goods/held';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { SLOTS } from '../core/slots.ts';
import { betterGem, canMerge, type Gem, HOLES } from './gems.ts';

const GEM = [4];
const held = () => App.goods.getGoodsListByTypes(GEM, Bag.MAIN);
const isOpen = () => standing.chapter() >= StaticData.GEM_CH;

function hasBetter(slot: number, holes: readonly number[] = HOLES): boolean {
  // Both lists are fetched once and serve all the holes asked about.
  const [spare, inlaid] = [held(), App.goods.getGoodsListByBagType(Bag.GEMS)];
  return holes.some((hole) => !!betterGem(spare, inlaid, slot, hole));
}

/** A gem waits that would improve the gear. */
export const isAnyBetter = () => isOpen() && SLOTS.some((slot) => hasBetter(slot));

const canMergeAny = () => held().some((gem) => canMerge(gem, heldCount));

export const gemRules: Partial<RedPointRules> = {
  checkGemRedPoint: () => isAnyBetter() || (isOpen() && canMergeAny()),
  // A hole of 0, or none, asks about all four holes.
  checkOneGemRedPoint: (slot, hole) => isOpen() && hasBetter(slot, hole ? [hole] : HOLES),
  checkGemOneKeyMerge: () => isOpen() && canMergeAny(),
  hasCanUpgradeGem: (gem) => canMerge(gem, heldCount),
  hasHighGradeGem: (spare, inlaid, slot, hole) =>
    !!betterGem(spare as readonly Gem[], inlaid as readonly Gem[], slot, hole),
  diamondRed: ({ tid, sonType, goodsGrade, templateInfo, num }) => {
    // A gem with a next grade needs only to be there. One without needs a peak player, the grade
    // PEAK_DIAMOND and a held gem of its type with a higher tid.
    if (templateInfo?.p3) return num > 0;
    const isLast = App.player.isPeak && goodsGrade === MaxLevel.PEAK_DIAMOND;
    const better = App.goods
      .getGoodsListByBagAndType(Bag.MAIN, sonType)
      .some((gem) => gem.tid > tid && gem.count > 0);
    return isLast && better;
  },
};
