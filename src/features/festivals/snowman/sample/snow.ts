import { RankType } from '#core/tables/RankType';
import { StaticData as Known } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { DAY_SECONDS } from '#core/time/dayStart';
import { type ActivityBook, activityBook, type Claim } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { bossFinds } from '#server/core/bossFinds';
import { contest } from '#server/core/contest';
import { Deed } from '#server/core/deed';
import { journey } from '#server/core/journey';
import type { WorldFeature } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { areaRace } from '../../../draws/treasure/areas.ts';
import * as rows from '../activities.ts';
import { BOXES, thresholdOf } from '../boxes.ts';
import { letters } from '../notices.ts';
import { SNOWBALL } from '../sample.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;
const { IMM_41, IMM_43, IMM_45, IMM_47 } = Known;

/** It snows every second week. On the last day he only stands there. */
const runs = { days: 4, every: 14, first: 8, shown: 1 };
const name = 'snowman';

/** What the whole server has to throw, and what the most eager of the made-up players throws in the end. */
const FULL = 4200;
const MOST = 620;
/** He is begun already when the first player comes. */
const BEGUN = 0.14;
/** So many places have a prize, and so many are listed. */
const PLACES = 20;
const LISTED = 50;
const LEAST_OF_SERVERS = 400;
const JADE = 6;

const snow = (count: number) => `${SNOWBALL},${count}`;

const BOX_GOODS = [
  `${TID_GOODS_2},10|${snow(5)}`,
  `${IMM_43},2`,
  `${TID_GOODS_1},10`,
  `${TID_GOLD_ID},30000`,
  `${ENCHANT_STONE},2|${snow(10)}`,
  `${IMM_47},3`,
  `${TID_STAR_1},1`,
  `${EUQIP_EVO},1`,
  `${TID_STAR_1},2|${ENCHANT_STONE},2`,
  `${TID_JADE_ID},200|500100004,1|${EUQIP_EVO},2`,
];

const man: ActivityBook = activityBook(rows.snowman, {
  name,
  runs,
  describe: 'snowman_name',
  detail: 'snowman_rules',
  backbanner: 'snowman',
  p1: FULL,
  p4: 'snowman_unit',
  // As many as were there when the player last looked.
  own: (_player, { act }) => ({ p2: String(act.p1 ?? 0) }),
  asked: (player) => look(player),
  bags: [
    ...BOX_GOODS.map((goods, place) => ({ goods, need: thresholdOf(FULL, place + 1), progress: grown })),
    { goods: `${TID_GOLD_ID},200`, cost: snow(1), times: Number.POSITIVE_INFINITY },
  ],
  taken: ({ player, place, count }) => {
    if (place === BOXES) thrown(player, count);
  },
  // The others go on building while somebody is away, and the boxes open for him, too.
  ripens: true,
});

/** How far he is: as the player has seen him, and once he has melted, as he stood in the end. */
function grown(player: Player): number {
  const { act, start, end } = man.state(player);
  const isThere = player.game.clock.second() <= end + runs.shown * DAY_SECONDS;
  return Math.max(act.p1 ?? 0, isThere ? 0 : builtIn(player, { start, end }));
}

/** What all have thrown. */
const builtIn = (player: Player, run?: { start: number; end: number }): number =>
  players.ranking(player, run).sum ?? 0;

const playerPrize = (place: number) =>
  `${TID_JADE_ID},${place > 10 ? 50 : 550 - 50 * place}|${TID_STAR_1},${place > 3 ? 1 : 5 - place}`;
const serverPrize = (place: number) =>
  `${TID_JADE_ID},${place > 3 ? 40 : 160 - 40 * place}|${TID_GOODS_2},20`;

const players = contest({
  name,
  book: man,
  places: LISTED,
  prize: (place) => (place > PLACES ? undefined : playerPrize(place)),
  letter: letters.players,
  rivals: ({ strength }, share) => MOST * (BEGUN + (1 - BEGUN) * share) * strength ** 2,
  settled: (player, run) => servers.settled(player, run),
});

const servers = areaRace({
  players: players.ranking,
  run: (player) => {
    const { start, end } = player.game.calendar.run(name, player.opened);
    return { start, end: end - runs.shown * DAY_SECONDS };
  },
  others: [2200, 7600],
  places: 10,
  least: LEAST_OF_SERVERS,
  prize: serverPrize,
  letter: letters.servers,
});

/** What the places bring stands in records of its own. */
const places = (row: typeof rows.snowmanPlayers, count: number, prize: (place: number) => string) =>
  activityBook(row, {
    name,
    runs,
    describe: 'snowman_rank',
    bags: Array.from({ length: count }, (_, place) => ({ goods: prize(place + 1), need: Infinity })),
    claim: ({ player }) => player.notice('406'),
  });

// One of three, for the player's own snow

const CHOICES: readonly (readonly [need: number, ...goods: string[]])[] = [
  [10, `${TID_GOODS_2},15`, `${TID_GOODS_1},8`, `${IMM_41},2`],
  [40, `${IMM_43},4`, `${IMM_47},4`, `${IMM_45},4`],
  [100, `${ENCHANT_STONE},4`, `${TID_STAR_1},1`, `${EUQIP_EVO},1`],
  [240, '500100004,1', `${TID_STAR_1},3`, `${EUQIP_EVO},3`],
];

function choose({ player, bag, place, count, options }: Claim, book: ActivityBook): void {
  const { taken, act } = book.state(player);
  if (taken[place] || count !== 1) player.notice('public127');
  else if ((act.p1 ?? 0) < CHOICES[place][0]) player.notice('funny2');
  else book.take({ player, place, count, bag, options });
}

/** Who hasn't chosen gets the first one. */
function chosen({ place, options }: Claim): string {
  const [, ...goods] = CHOICES[place];
  return goods[whole((options as { choice?: unknown } | undefined)?.choice ?? 0, 0, goods.length - 1)];
}

const gifts = activityBook(rows.snowmanGift, {
  name,
  runs,
  describe: 'snowman_gift',
  detail: 'snowman_gift_rules',
  backbanner: 'gift',
  bags: CHOICES.map(([need, ...goods]) => ({ need, goods: goods.join('|'), p4: 'snowman_given' })),
  gives: chosen,
  claim: choose,
});

// The more snow, the more there is to buy

const together: ActivityBook = activityBook(rows.snowmanGroup, {
  name,
  runs,
  describe: 'snowman_group',
  detail: 'snowman_group_rules',
  backbanner: 'hand-truck',
  asked: (player) => look(player),
  own: (player) => ({ p1: players.score(player), p2: String(man.state(player).act.p1 ?? 0) }),
  bags: (
    [
      [0, 60, 5, `${snow(10)}|${TID_GOODS_2},5`],
      [1000, 90, 3, `${IMM_43},3|${IMM_47},3`],
      [2000, 200, 3, `${ENCHANT_STONE},3|${TID_GOODS_1},10`],
      [3200, 320, 2, `${TID_STAR_1},2|${EUQIP_EVO},1`],
    ] as const
  ).map(([need, price, times, goods]) => ({
    goods,
    times,
    cost: { tid: TID_JADE_ID, count: price },
    conditions: [{ value: need, p2: price, p5: JADE }],
    allowed: (player) => (man.state(player).act.p1 ?? 0) >= need,
  })),
});

// For money

const basket = (price: number, worth: number, times: number, goods: string, p4: TextKey) => ({
  price,
  times,
  goods,
  p4,
  conditions: [{ value: price, p3: worth }],
});

const baskets = activityBook(rows.snowmanDirect, {
  name,
  runs,
  describe: 'snowman_direct',
  detail: 'snowman_direct_rules',
  backbanner: 'basket',
  bags: [
    basket(0, 0, 1, snow(20), 'snowman_basket_free'),
    basket(6, 3, 3, `${snow(30)}|${TID_JADE_ID},60`, 'snowman_basket_small'),
    basket(30, 4, 2, `${snow(120)}|${TID_JADE_ID},300|${TID_STAR_1},1`, 'snowman_basket_large'),
    basket(98, 5, 1, `${snow(300)}|${TID_JADE_ID},980|${TID_STAR_1},5`, 'snowman_basket_sledge'),
  ],
});

const thanks = activityBook(rows.snowmanAddUp, {
  name: 'snowman_thanks',
  // Snow that nobody has fetched comes by mail while it can still be thrown.
  runs: { ...runs, days: runs.days - 1, shown: 0 },
  describe: 'snowman_add_up',
  detail: 'snowman_add_up_rules',
  backbanner: 'present',
  counts: [Deed.CHARGE],
  bags: [
    { need: 6, goods: snow(20), p4: 'snowman_charge' },
    { need: 60, goods: `${snow(80)}|${TID_STAR_1},1`, p4: 'snowman_charge' },
    { need: 300, goods: `${snow(200)}|${TID_STAR_1},6`, p4: 'snowman_charge' },
  ],
});

/** Others have gone on building: the player sees how far he has grown. */
function look(player: Player): void {
  if (!man.isShown(player)) return;
  const all = builtIn(player);
  man.change(player, ({ act }) => {
    // He never shrinks, also when somebody leaves the list.
    act.p1 = Math.max(act.p1 ?? 0, all);
  });
  together.change(player, () => {});
}

function thrown(player: Player, count: number): void {
  players.earn(player, count);
  gifts.earn(player, count);
  look(player);
}

const begin = (player: Player) => {
  players.settle(player);
  look(player);
};

export const snowWorld: WorldFeature = {
  activities: [
    ...[man, gifts, together, baskets, thanks],
    places(rows.snowmanPlayers, PLACES, playerPrize),
    places(rows.snowmanServers, 10, serverPrize),
  ],
  login: { counters: begin },
  newDay: begin,
  rankings: {
    [RankType.SNOW_MAN_PERSONAL_RANK]: (player) => ({ ...players.ranking(player), aid: man.id }),
    [RankType.SNOW_MAN_GROUP_RANK]: (player) => ({ ...servers.ranking(player), aid: man.id }),
  },
  deeds: bossFinds({ name: 'snowFinds', every: 1, goods: snow(2), isOn: (player) => man.isRunning(player) }),
  grown: (player) => {
    if (man.isRunning(player)) give(player, snow(10 + Math.round(50 * journey(player))));
  },
};
