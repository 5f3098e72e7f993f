import { suitGates } from '#core/companions/suit';
import { parseNotation } from '#core/data/notation';
import { Bag, wornBag } from '#core/goods/bags';
import type { Amount } from '#core/goods/enough';
import { StaticData } from '#core/tables/StaticData';
import type { ComposeTemp } from '#core/tables/templates';
import { become, give, goodsTemplate, pay, setInto, stacksOf } from '#server/core/bag';
import { raiserOf } from '#server/core/growthBook';
import { rebirth, role, tellAttributes } from '#server/core/records';
import { templates } from '#server/core/templates';
import type { Player } from '#server/Player';

const COMPOSE = 1;
const POINTS = 1;

const kindOf = (tid: number) => Math.floor(tid / 100_000);

/** Makes goods by a recipe, or takes them apart by one. With `used` the caller puts them to use at once. */
export function compose(player: Player, id: number, count: number, { used = false } = {}): boolean {
  const recipe = templates.composetemp?.[id];
  if (!recipe) return false;
  const materials = materialsOf(recipe);
  const product = [{ tid: recipe.nmat, count: recipe.nct || 1 }];
  const [taken, given] =
    recipe.mtype === COMPOSE ? [materials, product] : [[{ tid: recipe.nmat, count: 1 }], materials];
  const paid = pay(player, [...taken, ...feeOf(recipe)], count);
  if (paid) give(player, given, { times: count, used });
  return paid;
}

/** Makes a piece of the god suit, or of partners' gear. When its forerunner is worn, that one becomes the new piece. */
export function raiseWorn(player: Player, id: number): boolean {
  const recipe = templates.composetemp?.[id];
  if (!recipe || !fits(player, recipe.nmat)) return false;
  const materials = materialsOf(recipe);
  const worn = stacksOf(player, wornBag(kindOf(recipe.nmat))).find(({ tid }) =>
    materials.some((material) => material.tid === tid),
  );
  if (!worn) return composeFirst(player, recipe);
  const rest = materials.map(({ tid, count }) => ({ tid, count: tid === worn.tid ? count - 1 : count }));
  const paid = pay(player, [...rest, ...feeOf(recipe)]);
  if (paid) {
    become(player, worn, recipe.nmat);
    tellAttributes(player);
  }
  return paid;
}

/** Whether the player is far enough to wear a piece, or the partners are. */
function fits(player: Player, tid: number): boolean {
  const { p3, needgrade = 0, step = 0 } = goodsTemplate(tid) ?? {};
  const isOpen = suitGates(kindOf(tid), raiserOf(player)).every(({ test }) => test());
  return isOpen && Math.max(Number(p3) || 0, needgrade) <= role(player).grade && step <= rebirth(player)[1];
}

/** What is made for an empty place is worn at once. */
function composeFirst(player: Player, { tid, nmat }: ComposeTemp): boolean {
  const kind = kindOf(nmat);
  const bag = wornBag(kind);
  const used = bag !== Bag.EQUIPMENT && stacksOf(player, bag).every((stack) => kindOf(stack.tid) !== kind);
  if (!compose(player, tid, 1, { used })) return false;
  if (used && setInto(player, nmat, bag, {})) tellAttributes(player);
  return true;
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
