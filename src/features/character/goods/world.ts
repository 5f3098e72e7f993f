import { Bag, wornBag } from '#core/goods/bags';
import type { Cost } from '#core/goods/enough';
import { addAttributes } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import {
  discard,
  dropExpired,
  give,
  goodsTemplate,
  hasRoom,
  move,
  type Stack,
  stackIn,
  stacksOf,
  takeFrom,
  tellBags,
} from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { rebirth, role, tellAttributes } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { showcase, welcomeGoods } from './sample/gifts.ts';
import { buy, compose, exchange, raiseWorn } from './sample/trade.ts';
import { type Use, useGoods } from './sample/uses.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** What using goods does, by their kind (goods id / 100000). Answers false when they can't be used now. */
    uses?: Record<number, (player: Player, use: Use) => boolean>;
    /** What every new player finds in the bag. */
    welcome?: Cost;
  }
}

const { GoodsMsgProxy: Ask, CommonMsgProxy: AskCommon, ShopMsgProxy: AskShop } = Outgoing;
const { operateResult, composeResult } = Incoming.CommonMsgProxy;

const EQUIPMENT = 2;
const STORE = 1;
/** The warehouse takes items and boxes. */
const STORED = [3, 5];
const SMELTED = 5;
/** The request is shared with other ways to buy. */
const SHOP_GOODS = 1;
const MINUTE = 60_000;

const gifts = slice('gifts', () => ({ welcomed: false }));

const kindOf = (tid: number) => Math.floor(tid / 100_000);
const masterOf = (tid: number) => Math.floor(tid / 100_000_000);

export default defineWorld({
  requests: {
    [Ask.useGoods]: (player, id, count, choice) => {
      dropExpired(player);
      const stack = stackIn(player, Bag.MAIN, whole(id));
      if (stack) useGoods(player, stack, whole(count, 1), whole(choice));
    },
    [Ask.sellGoods]: (player, id, count) => {
      const stack = stackIn(player, Bag.MAIN, whole(id));
      if (!stack) return;
      const sold = Math.min(whole(count, 1), stack.count);
      takeFrom(player, stack, sold);
      give(
        player,
        { tid: StaticData.TID_GOLD_ID, count: goodsTemplate(stack.tid)?.revGold ?? 0 },
        { times: sold },
      );
    },
    [Ask.movieItem]: (player, from, to, id) => {
      const stack = stackIn(player, whole(from), whole(id));
      if (stack) wear(player, stack, whole(to));
    },
    [Ask.sendHouseData]: (player, op, id) => {
      const [from, to] = op === STORE ? [Bag.MAIN, Bag.WAREHOUSE] : [Bag.WAREHOUSE, Bag.MAIN];
      const stack = stackIn(player, from, whole(id));
      const isKept = stack && STORED.includes(masterOf(stack.tid));
      if (isKept && hasRoom(player, stack.tid, to)) move(player, [stack, to]);
    },
    [Ask.sendSmeltingEquip]: (player, pieces) => smelt(player, piecesOf(player, pieces)),
    [Ask.sendBaseCompose]: (player, recipe, count, recipes) => {
      const chosen = recipe ? [[recipe, count]] : Object.entries(record(recipes));
      const done = chosen.map(([id, times]) => compose(player, whole(Number(id)), whole(times, 1)));
      player.send(composeResult, { res: done.includes(true) ? 1 : 0 });
    },
    [Ask.sendMulticolorCompose]: (player, recipe) => raiseWorn(player, whole(recipe)),
    [AskCommon.conversionGoods]: (player, price, tid, money) =>
      exchange(player, whole(price, 1), whole(tid), money),
    [AskShop.sendShopBuyGoods]: (player, kind, shopId, count) => {
      if (kind === SHOP_GOODS) buy(player, whole(shopId), whole(count, 1));
    },
  },

  login: {
    bag: (player) => {
      dropExpired(player);
      if (!gifts(player).welcomed) {
        gifts(player).welcomed = true;
        for (const goods of [welcomeGoods, ...player.game.contributions('welcome')]) give(player, goods);
      }
      tellBags(player);
    },
  },

  setup: (game) => {
    game.clock.every(MINUTE, () => game.players.online().forEach(dropExpired));
  },

  attributes: (player) => {
    const sum: Record<string, number> = { cap: 0 };
    for (const { tid } of [Bag.EQUIPMENT, Bag.COLOR_EQUIPMENT].flatMap((bag) => stacksOf(player, bag))) {
      const { p1 = 0, p2 } = goodsTemplate(tid) ?? {};
      sum.cap += Number(p2) || 0;
      addAttributes(sum, templates.attrtemp?.[p1]);
    }
    return sum;
  },

  measures: {
    [Measure.GEAR_QUALITY]: (player) =>
      stacksOf(player, Bag.EQUIPMENT).reduce((sum, { tid }) => sum + (goodsTemplate(tid)?.qua ?? 0), 0),
  },

  starts: {
    /** `goods:301901601x5|200101010`, or `goods:all` for something of everything. */
    goods: (player, text) => {
      if (text === 'all') give(player, showcase(role(player).grade));
      else give(player, text.replaceAll('x', ','));
    },
  },
});

/** The equipment that a request lists, each piece in a record of its own: stack id to count. */
function piecesOf(player: Player, pieces: unknown): Stack[] {
  const ids = new Set((Array.isArray(pieces) ? pieces : []).flatMap((piece) => Object.keys(record(piece))));
  return stacksOf(player, Bag.MAIN).filter(
    ({ id, tid }) => ids.has(String(id)) && masterOf(tid) === EQUIPMENT,
  );
}

/** Puts a piece on, in exchange for the worn one of its kind, or takes it off. */
function wear(player: Player, stack: Stack, to: number): void {
  const kind = kindOf(stack.tid);
  if (to === Bag.MAIN) {
    if (!hasRoom(player, stack.tid)) return;
    move(player, [stack, Bag.MAIN]);
  } else {
    const { needgrade = 0, step = 0 } = goodsTemplate(stack.tid) ?? {};
    const fits = stack.btype === Bag.MAIN && masterOf(stack.tid) === EQUIPMENT && to === wornBag(kind);
    if (!fits || needgrade > role(player).grade || step > rebirth(player)[1]) return;
    const worn = stacksOf(player, to).filter(({ tid }) => kindOf(tid) === kind);
    move(player, [stack, to], ...worn.map((piece) => [piece, Bag.MAIN] as const));
    if (worn.every((piece) => powerOf(piece) < powerOf(stack))) deed(player, Deed.WEAR);
  }
  tellAttributes(player);
}

function powerOf({ tid }: Stack): number {
  return Number(goodsTemplate(tid)?.p2) || 0;
}

function smelt(player: Player, pieces: readonly Stack[]): void {
  const { TID_EXP_ID, TID_GOLD_ID, TID_GOODS_2, TID_JADE_ID } = StaticData;
  const gains = pieces.flatMap(({ tid, count }) => {
    const { revexp = 0, revGold = 0, revStone = 0, revjade = 0 } = goodsTemplate(tid) ?? {};
    return [
      { tid: TID_EXP_ID, count: revexp * count },
      { tid: TID_GOLD_ID, count: revGold * count },
      { tid: TID_GOODS_2, count: revStone * count },
      { tid: TID_JADE_ID, count: revjade * count },
    ];
  });
  discard(player, pieces);
  give(player, gains);
  if (pieces.length) deed(player, Deed.SMELT, pieces.length);
  player.send(operateResult, { c: SMELTED, r: pieces.length });
}
