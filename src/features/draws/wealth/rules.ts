import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { heldCount } from '#core/goods/held';
import { moneyGoods } from '#core/goods/money';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { POOLS, type Pool } from './WealthDishManager.ts';

/** Which of its buttons pays for a draw. */
export const DishWay = { TICKET: 1, JADE: 2 } as const;

/** What draws in a pool cost: tickets, gold where they lack, or jade. */
export interface DishCost {
  itemId: number;
  costItem1: number;
  costGold1: number;
  costjade1?: number;
  costjade10?: number;
}

const GOLD = StaticData.TID_POINT_ID;
const JADE = StaticData.TID_JADE_ID;
const MOST = 10;

export const costsOf = (pool: number): DishCost | undefined =>
  (
    parseNotation(TemplateManager.getConfigValue(ConfigConst.UNIVERSE_EXPEND), 'json') as Record<
      number,
      DishCost
    >
  )?.[pool];

const timesFor = (money: number, price: number) => Math.min(MOST, Math.floor(money / price)) || 1;

/** What the first button does: as many draws as there are tickets, at most ten, or as the gold is enough for. */
export function ticketOffer({ itemId, costItem1: need, costGold1 }: DishCost, held = heldCount) {
  const owned = held(itemId);
  const [tid, price] = owned >= need ? [itemId, need] : [GOLD, costGold1];
  const times = timesFor(held(tid), price);
  return { tid, times, count: times * price, isTicket: tid === itemId && itemId !== GOLD && itemId !== JADE };
}

/** The chapter, the switch and the rebirth grade that each pool asks for. */
const GATES: Record<Pool, { chapter: number; open: number; rebirth: number }> = {
  1: { chapter: StaticData.WEALTH_DISH_CH, open: 1026, rebirth: 0 },
  2: { chapter: StaticData.TALISMAN_Gift, open: 1027, rebirth: StaticData.TALISMAN_TURN },
  3: { chapter: StaticData.SEARCHGOD, open: 1028, rebirth: StaticData.SEARCH_TURN },
};

export const chapterOf = (pool: Pool): number =>
  StaticData.FRAME_CHAPTER_GROUP[UIConst.WEALTH_DISH]?.[pool] ?? GATES[pool].chapter;

/** VIPs see the first one earlier. */
export const isPoolOpen = (pool: Pool, chapter: number, vip: number): boolean =>
  chapter >= chapterOf(pool) || (pool === 1 && vip >= StaticData.WEALTH_DISH_VIP);

export const isPoolShown = (pool: Pool): boolean => isPoolOpen(pool, standing.chapter(), standing.vip());

/** Points from which on somebody is ranked in a pool. */
export const conditionScore = 10;

export const stagesOf = (pool: number): number[] =>
  parseNotation(TemplateManager.getConfigValue(`${ConfigConst.WEALTH_DISH_STAGE}_${pool}`), 'numbers');

/** The next reward for points waits. */
export function checkTalismanPoint(pool: number): boolean {
  const { award = 0, score = 0 } = App.wealthDish.getWealthdishVO(pool) ?? {};
  const next = stagesOf(pool)[award];
  return next !== undefined && score >= next;
}

/** A ticket, or a reward for points, waits in a pool that is open to the player. */
export function isPoolRed(pool: Pool): boolean {
  const costs = costsOf(pool);
  const { open, rebirth } = GATES[pool];
  if (!costs || !isPoolShown(pool) || !isopen(open) || standing.rebirth() < rebirth) return false;
  return heldCount(costs.itemId) >= costs.costItem1 || (pool > 1 && checkTalismanPoint(pool));
}

/** For the way in. Only the first pool that takes tickets of its own counts. */
export function isDishRed(): boolean {
  const money = [moneyGoods(6), moneyGoods(2)];
  const pool = POOLS.find((one) => !money.includes(costsOf(one)?.itemId ?? 0));
  return !!pool && isPoolRed(pool);
}

/** The last places share their prizes. */
const TIERS = 4;
const USUAL = '602300501,5|603200601,1';

/** What a place in a pool brings. */
export function placePrize(pool: number, place: number): string {
  const tier = Math.min(place, TIERS);
  const goods = [16, 17].flatMap((key) => TemplateManager.getPreviewByKey(`${key}_${pool}_${tier}`) || []);
  return goods.join('|') || USUAL;
}
