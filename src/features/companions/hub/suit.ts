import { App } from '#core/App';
import { suitGates } from '#core/companions/suit';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { Bag } from '#core/goods/bags';
import type { Growth } from '#core/growth/Growth';
import { canRaise, player } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import { pieceRecipe } from '../../forge/core/pieceRecipe.ts';

export const SUIT_PARTS: readonly number[] = GoodsSonList.IMMORTAL_EQUIP_TYPE_ARRAY;

export const wornPiece = (part: number): GoodsInfo | undefined =>
  App.goods.getGoodsListByBagAndType(Bag.IMMORTAL_EQUIPMENT, part)[0];

/** The last digits of a piece are its level. */
export const levelOf = (tid = 0): number => tid % 100;

/** The gear that all partners wear: each piece becomes the next one. Recipes say how, so there are no templates of its own. */
export const partnerSuit: Growth = {
  master: 0,
  parts: SUIT_PARTS,
  state: () => App.goods,
  grade: (_bags, part) => levelOf(wornPiece(part)?.tid),
  top: (part) => levelOf(pieceRecipe(part).product?.tid ?? wornPiece(part)?.tid),
  gates: (who, part) => suitGates(part, who),
  cost: (part) => pieceRecipe(part).material,
  attributes(part, level) {
    const known = [wornPiece(part)?.templateInfo, pieceRecipe(part).product];
    const piece = known.find((one) => levelOf(one?.tid) === level);
    return { ...TemplateManager.getAttriTempsById(Number(piece?.p1)), p1: Number(piece?.p2) || 0 };
  },
  send: [Outgoing.GoodsMsgProxy.sendMulticolorCompose, (part: number) => pieceRecipe(part).recipe?.tid],
  evenly: true,
  event: GEvent.IMM_EQUIP_BAG_UPDATE,
  sound: SoundIds.STORE,
};

/** Whether partners can wear a kind of piece yet. */
export const isPartOpen = (part: number): boolean => suitGates(part, player).every(({ test }) => test());

/** A better piece than the worn one that lies in the bag. */
export const betterPiece = (part: number): GoodsInfo | undefined =>
  isPartOpen(part) ? App.goods.searchMoreImmFreEquip(part) : undefined;

export const isPartDue = (part: number): boolean => !!betterPiece(part) || canRaise(partnerSuit, part);

/** The fighting power of all that is worn. */
export const suitPower = (): number =>
  SUIT_PARTS.reduce((sum, part) => {
    const piece = wornPiece(part);
    return sum + (piece ? App.goods.getEquipTotalFight(piece) : 0);
  }, 0);
