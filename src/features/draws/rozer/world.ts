import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { ActivityBook, activityBook } from '#server/core/activityBook';
import { give, held, pay } from '#server/core/bag';
import { bossFinds } from '#server/core/bossFinds';
import { drawBook, type Prize } from '#server/core/drawBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { abyss } from './activities.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;
const TICKET = Known.GUI_XU_LUCK_COST;
const TICKETS = 20214;

const runs = { days: 5, every: 14, first: 9, shown: 1 };
/** What opens the next layer, or the first one again; what luck each draw brings, and how much brings a gift. */
const PRICES = [60, 120, 200];
const LUCK = 5;
const GOAL = 100;
const GIFT = `${TID_STAR_1},2|${ENCHANT_STONE},5`;
const CELLS = 10;

/** The deeper, the more. The last one is what the layer is about: whoever has it has emptied it. */
const layer = (depth: number): Prize[] => [
  { goods: `${TID_GOODS_2},${12 * depth}`, weight: 16 },
  { goods: `${TID_GOLD_ID},${9000 * depth}`, weight: 14 },
  { goods: `${Known.IMM_41},${depth}`, weight: 12 },
  { goods: `${TID_GOODS_1},${6 * depth}`, weight: 14 },
  { goods: `${Known.IMM_45},${depth}`, weight: 12 },
  { goods: `${ENCHANT_STONE},${depth}`, weight: 8 },
  { goods: `${Known.TID_FASHION_ID},${3 * depth}`, weight: 10 },
  { goods: `${Known.TID_MOUNT},${3 * depth}`, weight: 10 },
  { goods: `${TID_JADE_ID},${25 * depth}`, weight: 6 },
  { goods: depth > 2 ? `${EUQIP_EVO},12` : `${TID_STAR_1},${3 * depth}`, weight: 6, great: true },
];
const layers = PRICES.map((_, index) => layer(index + 1));

/** `act`: p1 layer, p2 gifts taken, p3 whether the layer is empty, p4 luck. */
const book: ActivityBook = activityBook(abyss, {
  name: 'abyss',
  runs,
  describe: 'abyss_title',
  detail: 'abyss_rules',
  backbanner: 'droplets',
  p2: 1,
  p3: 10,
  p4: PRICES.join(),
  p5: GOAL,
  bags: [
    ...layers.flatMap((prizes, depth) =>
      prizes.map(({ goods, great }, place) => ({
        goods,
        need: Number.MAX_SAFE_INTEGER,
        conditions: [{ value: depth + 1, p1: place + 1, p5: Number(!!great) }],
      })),
    ),
    { goods: GIFT, need: Number.MAX_SAFE_INTEGER, conditions: [{ value: 0, p3: 1 }] },
  ],
  owes: (player) => amountsOf(GIFT, giftsLeft(player)),
  // An open layer was paid for, and luck that brought no gift yet still does. Whoever has emptied his begins anew.
  keeps: ({ p1, p3, p4 }) => ({ p1: p3 ? 1 : p1, p3: 0, p4: (Number(p4) || 0) % GOAL }),
  // They are drawn, or come with luck.
  claim: ({ player }) => player.notice('s4'),
});

/** Gifts that luck has brought and nobody has taken. */
function giftsLeft(player: Player): number {
  const { p2 = 0, p4 } = book.state(player).act;
  return Math.max(0, Math.floor((Number(p4) || 0) / GOAL) - p2);
}

const depthOf = (player: Player) => book.state(player).act.p1 ?? 1;

const draws = drawBook({
  name: 'abyss',
  prizes: (player) => layers[depthOf(player) - 1],
  price: (_player, count) => `${TICKET},${count}`,
  taken: (player, places) =>
    book.change(player, ({ act }) => {
      act.p1 ??= 1;
      act.p4 = (Number(act.p4) || 0) + LUCK * places.length;
      if (places.includes(CELLS - 1)) act.p3 = 1;
    }),
  won: (player, places) => {
    const depth = depthOf(player) - 1;
    const { bagList } = book.record(player);
    const list = places.map((place) => ({
      tid: bagList[depth * CELLS + place].id,
      count: amountsOf(layers[depth][place].goods)[0].count,
    }));
    player.send(Incoming.FunnyMsgProxy.rozerLuckWon, { list });
  },
});

const purse = slice('abyssTickets', () => ({ count: 0 }));
const tellTickets = (player: Player) =>
  player.send(Incoming.FunnyMsgProxy.goldBeanCode, { type: TICKETS, value: purse(player).count });

/** Older records took an empty layer along into the next run: nobody has drawn there yet, so it is the first one again. */
function refill(player: Player): void {
  const { start, act } = book.state(player);
  const lastDraw = draws.own(player)[0]?.time ?? 0;
  if (act.p3 && lastDraw < start) book.change(player, (run) => Object.assign(run.act, { p1: 1, p3: 0 }));
}

const isOwn = (bag: unknown) => !!ActivityBook.of([book], whole(bag));

export default defineWorld({
  activities: [book],
  purses: {
    [TICKET]: {
      held: (player) => purse(player).count,
      add: (player, amount) => {
        purse(player).count += amount;
        tellTickets(player);
      },
    },
  },
  login: {
    counters: (player) => {
      refill(player);
      tellTickets(player);
    },
  },
  joins: {
    [Outgoing.PlayerMsgProxy.sendFunnyCopyLuck]: (player, times, bag) => {
      if (!isOwn(bag)) return;
      const count = whole(times) === 10 ? 10 : 1;
      if (!book.isRunning(player)) player.notice('auction14');
      else if (book.state(player).act.p3) player.notice('southrelic39');
      else if (held(player, TICKET) < count) player.notice('public015');
      else draws.draw(player, count);
    },
  },
  requests: {
    [Outgoing.PlayerMsgProxy.sendUnLock]: (player, bag) => {
      const depth = depthOf(player);
      if (!isOwn(bag) || !book.state(player).act.p3 || !book.isRunning(player)) player.notice('auction14');
      else if (!pay(player, { tid: TID_JADE_ID, count: PRICES[depth - 1] })) player.notice('moneyType6');
      else
        book.change(player, ({ act }) => {
          act.p1 = depth < PRICES.length ? depth + 1 : 1;
          act.p3 = 0;
        });
    },
    [Outgoing.PlayerMsgProxy.sendGetBigAward]: (player, bag) => {
      if (!isOwn(bag) || !book.isShown(player)) player.notice('public035');
      else if (!giftsLeft(player)) player.notice('gui_xu_6');
      else {
        book.change(player, ({ act }) => {
          act.p2 = (act.p2 ?? 0) + 1;
        });
        give(player, GIFT, { show: true });
      }
    },
  },
  deeds: bossFinds({
    name: 'abyssNets',
    every: 2,
    goods: `${TICKET},1`,
    isOn: (player) => book.isRunning(player),
  }),
});
