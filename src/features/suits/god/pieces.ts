import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { Bag } from '#core/goods/bags';
import type { Growth } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import { StaticData } from '#core/tables/StaticData';
import type { ItemTemp } from '#core/tables/templates';
import type { ForgeStanding } from '../../forge/core/ForgeRecord.ts';
import { pieceRecipe } from '../../forge/core/pieceRecipe.ts';
import { COLOUR_SLOTS } from '../../forge/core/slots.ts';

export const wornPiece = (slot: number): GoodsInfo | undefined =>
  App.goods.getGoodsListByBagAndType(Bag.COLOR_EQUIPMENT, slot)[0];

/** The worn piece or the one that would come next, by its step. */
function pieceAt(slot: number, step: number): ItemTemp | undefined {
  const worn = wornPiece(slot)?.templateInfo;
  return worn?.step === step ? worn : pieceRecipe(slot).product;
}

/** The pieces of the god suit: each becomes the one of the next step. Recipes say how, so there are no templates of its own. */
export const godPieces: Growth<ForgeStanding> = {
  master: 0,
  parts: COLOUR_SLOTS,
  state: () => App.store,
  grade: ({ suitSteps }, slot) => suitSteps[COLOUR_SLOTS.indexOf(slot)],
  top: () => MaxLevel.EQUIP_TURN_LEVEL,
  gates: (who, slot) => [
    gate(() => who.chapter() >= StaticData.GODSUIT_CH, 'public044', StaticData.GODSUIT_CH),
    ...pieceRecipe(slot).gates,
  ],
  cost: (slot) => pieceRecipe(slot).material,
  attributes: (slot, step) => {
    const piece = pieceAt(slot, step);
    return { ...TemplateManager.getAttriTempsById(Number(piece?.p1)), p1: Number(piece?.p2) || 0 };
  },
  send: [Outgoing.GoodsMsgProxy.sendMulticolorCompose, (slot: number) => pieceRecipe(slot).recipe?.tid],
  event: GEvent.COLOR_EQUIP_BAG_UPDATE,
  sound: SoundIds.STORE,
  texts: { top: 'god_top_step' },
};
