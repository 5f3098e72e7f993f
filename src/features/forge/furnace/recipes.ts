import { App } from '#core/App';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { Bag } from '#core/goods/bags';
import { enough } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import type { ComposeTemp } from '#core/tables/templates';
import { NumberUtil } from '#core/text/NumberUtil';
import { IconManager } from '#widgets/base/IconManager';
import { isBetterGear } from '#widgets/goods/isBetterGear';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { isAnyBetter } from '../gems/rules.ts';

const COMPOSE = 1;
const GEM = 4;
/** The tab of equipment, which is taken apart by kinds. */
export const EQUIPMENT = 1;

/** Goods with how many there are of them. */
export function goodsLook(tid: number, count = heldCount(tid)): CellLook {
  const { qua = 1 } = TemplateManager.getGoodsTempsById(tid) ?? {};
  return {
    icon: IconManager.getGoodsSmallIconSrc(tid),
    quality: qua,
    grade: count ? NumberUtil.goodsCount(count) : '',
  };
}

/** What can be made on a tab of the compound screen. */
export const compounds = (tab: number): ComposeTemp[] =>
  App.compose
    .getComposeByType(COMPOSE)
    .filter(({ p1 }) => p1 === tab)
    .sort((a, b) => (a.sort ?? Number.POSITIVE_INFINITY) - (b.sort ?? Number.POSITIVE_INFINITY));

export const canCompound = (recipe: ComposeTemp): boolean => App.compose.getCountByTemp(recipe) > 0;

/** Whether a recipe would take gems that improve the gear as they are. No merged gem comes apart again. */
export const takesUseful = ({ nmat }: ComposeTemp): boolean =>
  GoodsTemplate.masterType(nmat) === GEM && isAnyBetter();

/** Whether it is time for a recipe. */
export const isCompoundDue = (recipe: ComposeTemp): boolean => canCompound(recipe) && !takesUseful(recipe);

/** What the player has of the goods that can be taken apart. */
export const resolvables = (tab: number): ComposeTemp[] =>
  (App.compose.getResolveDicByResolveType[tab] ?? []).filter(({ nmat }) => enough({ tid: nmat, count: 1 }));

/** Whether no piece of the gear that a recipe takes apart would make the player stronger. */
export const isOutgrown = ({ nmat }: ComposeTemp): boolean =>
  !App.goods.getGoodsListByBagType(Bag.MAIN).some((piece) => piece.tid === nmat && isBetterGear(piece));

/** Whether a recipe takes apart what is better than the worn piece, now or after the next rebirth. */
export const beatsWorn = ({ nmat }: ComposeTemp): boolean =>
  App.goods
    .getGoodsListByBagType(Bag.MAIN)
    .some((piece) => piece.tid === nmat && App.goods.compareWearEquip(piece));

/**
 * Ticks all pieces of a kind, or takes the tick away. Pieces may have come or gone since, so just what the tick has added
 * is taken off again.
 */
export function toggleResolve({ tid, nmat, mat1 = 0, ct1 = 0 }: ComposeTemp): void {
  const { equipResolveIdList: ticked, equipResolveList: sums } = App.compose;
  const before = ticked[tid];
  const count = before ? -before : heldCount(nmat);
  sums[mat1] = (sums[mat1] ?? 0) + ct1 * count;
  if (sums[mat1] <= 0) delete sums[mat1];
  if (before) delete ticked[tid];
  else ticked[tid] = count;
}

export function untickAll(): void {
  App.compose.equipResolveIdList = {};
  App.compose.equipResolveList = {};
}
