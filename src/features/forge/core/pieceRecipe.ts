import { App } from '#core/App';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Gate, gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { wornBag } from '#core/goods/bags';
import type { Amount } from '#core/goods/enough';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import type { ComposeTemp, ItemTemp } from '#core/tables/templates';
import { COLOUR_SLOTS } from './slots.ts';

/** How the piece of a slot becomes the next one. */
export interface PieceRecipe {
  recipe?: ComposeTemp;
  product?: ItemTemp;
  /** What counts: the second material beside the worn piece, or the only one. */
  material: Amount;
  /** What must be fulfilled besides, in the order in which the player reads of it. */
  gates: readonly Gate[];
}

/** The recipe for a slot of the gear, of the god suit or of a partner: that of the worn piece, or the slot's first one. */
export function pieceRecipe(slot: number): PieceRecipe {
  const [worn] = App.goods.getGoodsListByBagAndType(wornBag(slot), slot);
  const [own, second] = worn ? App.compose.getComposeByMat(worn.tid) : [];
  // Of two recipes for a piece of the god suit, the second one leads on.
  const recipe = (COLOUR_SLOTS.includes(slot) && second) || own || firstFor(slot, !!worn);
  const product = recipe && TemplateManager.getGoodsTempsById(recipe.nmat);
  const level = Number(product?.p3) || 0;
  const { mat1 = 0, ct1 = 0, mat2, ct2 = 0 } = recipe ?? {};
  return {
    recipe,
    product,
    material: mat2 ? { tid: mat2, count: ct2 } : { tid: mat1, count: ct1 },
    gates: [
      gate(() => !!product, 'store103'),
      gate(() => !GoodsTemplate.checkCanWear(product), 'store104'),
      gate(() => standing.level() >= level, 'store107', level),
    ],
  };
}

/** A piece of the god suit or of a partner without a recipe has come as far as it can. */
function firstFor(slot: number, isWorn: boolean): ComposeTemp | undefined {
  const isColour = COLOUR_SLOTS.includes(slot);
  const isPartners = GoodsSonList.IMMORTAL_EQUIP_TYPE_ARRAY.includes(slot);
  if ((isColour || isPartners) && isWorn) return undefined;
  if (isPartners) return App.compose.getTemplatesByNmatId(App.compose.getTidByImmEquipSubType(slot));
  const tid = isColour ? App.compose.getTidByColorEquipSubType(slot) : App.compose.getTidByEquipSubType(slot);
  return TemplateManager.getComposeTempById(tid);
}
