import { give, held, pay } from '#server/core/bag';
import { journey } from '#server/core/journey';
import { rebirth, role, turnup } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { parseNotation } from '../data/notation.ts';
import { seededRandom } from '../seededRandom.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { Incoming, Outgoing } from '../tables/messages.ts';
import type { ShopTemp } from '../tables/templates.ts';
import { DAY_SECONDS, dayStart, monthNumber, weekday } from '../time/dayStart.ts';
import { type Buyer, basketOf, obstacle, priceOf, REFRESH_PRICE, ShopType } from './rules.ts';
import { ShopGoodsInfo } from './ShopGoodsInfo.ts';
import { goodsOfGrade } from './ShopManager.ts';
import { Buy, Refresh } from './ShopMsgProxy.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Whether a shop sells something to a player now, by the type of its goods. Those that nobody names always do. */
    shopHours?: Record<number, (player: Player, goods: ShopTemp) => boolean>;
  }
}

const { ShopMsgProxy: Ask } = Outgoing;
const { ShopMsgProxy: Tell } = Incoming;

/** Wares of the black market at a time. */
const WARES = 8;
const OFFER = 1;
const CHANGE = 2;
const SOLD_OUT = '34';
/** The shop has closed, or has other goods since the player chose these. */
const GONE = 'shop_gone';
const LACKING = 'public015';
const CLOSED = 'teamcopy11';

const trade = slice('shop', () => ({
  /** How many were bought, and in which day, week or month, by shop id. */
  bought: {} as Record<string, [count: number, period: number]>,
  /** What the black market has, with the number bought. */
  black: {} as Record<string, number>,
  refreshes: 0,
  renewed: 0,
  levels: { [ShopType.JADE]: 1, [ShopType.ZHENBAO]: 1 } as Record<number, number>,
}));

/** The shops whose full levels bring a gift: the field of their level, and the key of the gifts. */
const levelled = {
  [ShopType.JADE]: { field: 'fsBigAward_g', gift: 119 },
  [ShopType.ZHENBAO]: { field: 'ctsBigAward_g', gift: 121 },
};
type Levelled = keyof typeof levelled;

const leftOf = ShopGoodsInfo.canBuyCount;
const limitOf = ShopGoodsInfo.limitCount;

export default defineWorld({
  requests: {
    [Ask.sendShopBuyGoods]: (player, op, id, count, value) => {
      if (op === Buy.GOODS || op === Buy.BLACK) buy(player, whole(id), whole(count, 1));
      else if (op === Buy.REFRESH) refresh(player, id === Refresh.NEW);
      else if (op === Buy.ALL) buyAll(player, onSale(player, whole(value)));
      else if (op === Buy.VIP_GRADE) {
        const grade = whole(value);
        const goods = onSale(player, ShopType.VIP_GRADES);
        buyAll(
          player,
          goods.filter(({ nminvip = 0 }) => nminvip === grade),
        );
      }
    },
    [Ask.sendShopBuyOrRefresh]: (player) => player.notice(CLOSED),
    [Ask.sendJadeShop]: (player) => claimLevel(player, ShopType.JADE),
    [Ask.sendZhenBaoShop]: (player) => claimLevel(player, ShopType.ZHENBAO),
  },

  login: {
    counters: (player) => {
      if (!trade(player).renewed) renew(player, 0);
      tellBought(player, Object.keys(trade(player).bought));
      tellLevels(player);
      tellOffer(player);
    },
  },

  newDay: (player) => {
    renew(player, 0);
    tellBought(player, Object.keys(trade(player).bought));
    tellOffer(player);
  },

  /** The levels of the shops rise on the way, and of the next ones a purchase lacks. */
  grown: (player) => {
    for (const type of [ShopType.JADE, ShopType.ZHENBAO] as const) fillLevel(player, type);
  },
});

/** Sells goods: prices, limits and conditions are those of the template. */
function buy(player: Player, id: number, count: number): void {
  const goods = goodsOf(player, id);
  if (!goods) {
    player.notice(GONE);
    return;
  }
  const limit = obstacle(goods, buyerOf(player));
  // Shops offer some hundred at once; who lacks more of what has no limit is offered that.
  const isLeft = !limit && (!limitOf(goods) || count <= leftOf(goods));
  if (limit === 'vip') player.notice('shop32', goods.nminvip ?? 0);
  else if (!isLeft) player.notice(SOLD_OUT);
  else if (!pay(player, priceOf(goods), count)) player.notice(LACKING);
  else hand(player, [{ goods, count }]);
}

/** Sells all that is left and that the money lasts for, in one purchase. */
function buyAll(player: Player, list: readonly ShopTemp[]): void {
  const basket = basketOf(list, buyerOf(player), (tid) => held(player, tid));
  const costs = basket.map(({ goods, count }) => {
    const { tid, count: price } = priceOf(goods);
    return { tid, count: price * count };
  });
  if (basket.length && pay(player, costs)) hand(player, basket);
  else player.notice('vipshop_14');
}

function hand(player: Player, basket: readonly { goods: ShopTemp; count: number }[]): void {
  const { bought, black } = trade(player);
  const isBlack = (goods: ShopTemp) => goods.type === ShopType.BLACK;
  for (const { goods, count } of basket) {
    const sum = (goods.buyCount ?? 0) + count;
    if (isBlack(goods)) black[goods.tid] = sum;
    else bought[goods.tid] = [sum, periodOf(player, goods)];
  }
  const [changed, usual] = [true, false].map((wanted) =>
    basket.filter(({ goods }) => isBlack(goods) === wanted).map(({ goods }) => String(goods.tid)),
  );
  if (changed.length) tellOffer(player, changed);
  if (usual.length) tellBought(player, usual);
  give(
    player,
    basket.map(({ goods, count }) => ({ tid: goods.itemid, count: count * (goods.count || 1) })),
    { show: true },
  );
}

/** The goods as this player may have them; nothing when they are not on sale for him. */
function goodsOf(player: Player, id: number): ShopTemp | undefined {
  const goods = templates.shoptemp?.[id];
  if (!goods || !priceOf(goods).tid) return undefined;
  if (goods.type === ShopType.NONE) return isSold(player, goods) ? goods : undefined;
  return onSale(player, goods.type).find(({ tid }) => tid === id);
}

const isSold = (player: Player, goods: ShopTemp): boolean =>
  player.game.contributions('shopHours').every((shops) => shops[goods.type]?.(player, goods) ?? true);

/** What a shop has for a player, each with the number he has bought. */
function onSale(player: Player, type: number): ShopTemp[] {
  const { black, levels } = trade(player);
  const all = Object.values(templates.shoptemp ?? {}).filter(
    (goods) => goods.type === type && isSold(player, goods),
  );
  const offered = type === ShopType.BLACK ? all.filter(({ tid }) => tid in black) : all;
  const shown = type in levelled ? goodsOfGrade(offered, levels[type], highestLevel(type)) : offered;
  return shown
    .map((goods) => ({ ...goods, buyCount: boughtOf(player, goods) }))
    .sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0) || a.tid - b.tid);
}

function boughtOf(player: Player, goods: ShopTemp): number {
  const { black, bought } = trade(player);
  if (goods.type === ShopType.BLACK) return black[goods.tid] ?? 0;
  const [count, period] = bought[goods.tid] ?? [0, 0];
  return period === periodOf(player, goods) ? count : 0;
}

/** Limits count for good, or for a day, a week or a month. */
function periodOf({ game }: Player, { smbc, dmbc, wmbc, mmbc }: ShopTemp): number {
  const today = game.clock.today();
  if (smbc) return 0;
  if (dmbc) return today;
  if (wmbc) return dayStart(today - (weekday(today) - 1) * DAY_SECONDS);
  return mmbc ? monthNumber(today) : 0;
}

const buyerOf = (player: Player): Buyer => ({
  vip: role(player).vipGrade,
  rebirth: rebirth(player)[1],
  reached: (kind) =>
    ({ 1: role(player).grade, 2: turnup(player)[1], 13: role(player).chapter })[kind] ?? rebirth(player)[1],
});

/** Other wares for the black market: free as often as the VIP grade allows, then for jade. */
function refresh(player: Player, isWanted: boolean): void {
  const own = trade(player);
  if (isWanted) {
    const free = parseNotation(templates.configtemp?.[ConfigConst.MAGIC_SHOP_FRESH_COUNT]?.value, 'numbers');
    const isFree = own.refreshes < (free[role(player).vipGrade] ?? 0);
    if (!isFree && !pay(player, REFRESH_PRICE)) {
      player.notice(LACKING);
      return;
    }
    renew(player, own.refreshes + 1);
  }
  tellOffer(player);
}

function renew(player: Player, refreshes: number): void {
  const own = trade(player);
  const now = player.game.clock.second();
  const rolls = seededRandom(player.id * 31 + now + refreshes);
  const wares = Object.values(templates.shoptemp ?? {}).filter(({ type }) => type === ShopType.BLACK);
  own.black = {};
  while (wares.length && Object.keys(own.black).length < WARES) {
    const [ware] = wares.splice(rolls.index(wares.length), 1);
    own.black[ware.tid] = 0;
  }
  own.refreshes = refreshes;
  own.renewed = now;
}

function claimLevel(player: Player, type: Levelled): void {
  const { levels } = trade(player);
  const { gift } = levelled[type];
  const goods = onSale(player, type);
  const isFull = goods.length > 0 && goods.every((one) => leftOf(one) <= 0);
  if (levels[type] > highestLevel(type) || !isFull) {
    player.notice('406');
    return;
  }
  const reward = templates.previewtemp?.[`${gift}_${levels[type]}`];
  levels[type]++;
  tellLevels(player);
  give(player, reward, { show: true });
}

function highestLevel(type: number): number {
  const goods = Object.values(templates.shoptemp ?? {}).filter((one) => one.type === type);
  return Math.max(0, ...goods.map(({ grade = 0 }) => grade));
}

function fillLevel(player: Player, type: Levelled): void {
  const own = trade(player);
  own.levels[type] = Math.max(1, Math.round(highestLevel(type) * 0.7 * journey(player)));
  const goods = onSale(player, type);
  for (const one of goods) own.bought[one.tid] = [limitOf(one), 0];
  const [last] = goods.slice(-1);
  if (last) own.bought[last.tid] = [limitOf(last) - 1, 0];
}

function tellBought(player: Player, ids: readonly string[]): void {
  const list = ids.flatMap((id) => {
    const goods = templates.shoptemp?.[id];
    return goods ? [{ shopid: goods.tid, buyc: boughtOf(player, goods) }] : [];
  });
  if (list.length) player.send(Tell.shopVip, list);
}

function tellLevels(player: Player): void {
  const { levels } = trade(player);
  player.send(
    Tell.jadeShopUpdate,
    Object.fromEntries(Object.entries(levelled).map(([type, { field }]) => [field, levels[Number(type)]])),
  );
}

/** The whole offer, or some of it after a purchase. */
function tellOffer(player: Player, ids?: readonly string[]): void {
  const { black, refreshes, renewed } = trade(player);
  const data = (ids ?? Object.keys(black)).map((id) => ({ shopid: Number(id), buyc: black[id] }));
  const message = ids ? { op: CHANGE, data } : { op: OFFER, freshc: refreshes, lastft: renewed, data };
  player.send(Tell.blackShopUpdate, message);
}
