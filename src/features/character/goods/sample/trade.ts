import { parseNotation } from '#core/data/notation';
import { Bag } from '#core/goods/bags';
import type { Amount } from '#core/goods/enough';
import { StaticData } from '#core/tables/StaticData';
import type { ComposeTemp } from '#core/tables/templates';
import { become, give, pay, stacksOf } from '#server/core/bag';
import { tellAttributes } from '#server/core/records';
import { templates } from '#server/core/templates';
import type { Player } from '#server/Player';
import { moneyGoods } from '#widgets/base/moneyIcons';

const COMPOSE = 1;
const POINTS = 1;

/** Makes goods by a recipe, or takes them apart by one. */
export function compose(player: Player, id: number, count: number): boolean {
  const recipe = templates.composetemp?.[id];
  if (!recipe) return false;
  const materials = materialsOf(recipe);
  const product = [{ tid: recipe.nmat, count: recipe.nct || 1 }];
  const [taken, given] =
    recipe.mtype === COMPOSE ? [materials, product] : [[{ tid: recipe.nmat, count: 1 }], materials];
  const paid = pay(player, [...taken, ...feeOf(recipe)], count);
  if (paid) give(player, given, { times: count });
  return paid;
}

/** Makes a piece of the god suit. When its forerunner is worn, that one becomes the new piece. */
export function raiseWorn(player: Player, id: number): boolean {
  const recipe = templates.composetemp?.[id];
  if (!recipe) return false;
  const materials = materialsOf(recipe);
  const worn = stacksOf(player, Bag.COLOR_EQUIPMENT).find(({ tid }) =>
    materials.some((material) => material.tid === tid),
  );
  if (!worn) return compose(player, id, 1);
  const rest = materials.map(({ tid, count }) => ({ tid, count: tid === worn.tid ? count - 1 : count }));
  const paid = pay(player, [...rest, ...feeOf(recipe)]);
  if (paid) {
    become(player, worn, recipe.nmat);
    tellAttributes(player);
  }
  return paid;
}

/** Sells material outside the shops. The price must be the one that players are shown. */
export function exchange(player: Player, price: number, tid: number, money: unknown): boolean {
  const prices = parseNotation(templates.configtemp?.EXCHANGE_MATERIAL?.value, 'rows');
  const [, points = 0, jade = 0] = prices.find(([id]) => id === tid) ?? [];
  const [unit, currency] =
    money === POINTS ? [points, StaticData.TID_POINT_ID] : [jade, StaticData.TID_JADE_ID];
  const isFair = unit > 0 && price % unit === 0;
  const bought = isFair && pay(player, { tid: currency, count: price });
  if (bought) give(player, { tid, count: price / unit }, { show: true });
  return bought;
}

/** Sells goods of a shop. */
export function buy(player: Player, shopId: number, count: number): boolean {
  const offer = templates.shoptemp?.[shopId];
  const currency = offer && moneyGoods(offer.moneytype);
  const bought = !!currency && pay(player, { tid: currency, count: offer.price }, count);
  if (bought) give(player, { tid: offer.itemid, count: offer.count || 1 }, { show: true, times: count });
  return bought;
}

function materialsOf(recipe: ComposeTemp): Amount[] {
  return [
    { tid: recipe.mat1 ?? 0, count: recipe.ct1 ?? 0 },
    { tid: recipe.mat2 ?? 0, count: recipe.ct2 ?? 0 },
    { tid: recipe.mat3 ?? 0, count: recipe.ct3 ?? 0 },
    { tid: recipe.mat4 ?? 0, count: recipe.ct4 ?? 0 },
  ];
}

function feeOf({ gold = 0, p = 0 }: ComposeTemp): Amount[] {
  return [
    { tid: StaticData.TID_GOLD_ID, count: gold },
    { tid: StaticData.TID_POINT_ID, count: p },
  ];
}
