/*
 * Plays the server's side of the wealth dish. Each pool has a contest and a draw book, built once
 * in skies, while what a player owns lies in the dish slice. A request checks the pool, notes the
 * way of paying and hands over to the draw book, whose callbacks then read prizes and price from
 * that slice and write score and level back. Code that needs the points goes through poolOf,
 * because that is where an ended week is closed.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { lessonTask } from '#core/tasks/sample/lessons';
import { give, held } from '#server/core/bag';
import { bossFinds } from '#server/core/bossFinds';
import { contest } from '#server/core/contest';
import { drawBook, withLuck } from '#server/core/drawBook';
import { sendLeft } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { letter } from './notices.ts';
import { conditionScore, costsOf, DishWay, isPoolOpen, placePrize, stagesOf, ticketOffer } from './rules.ts';
import { LEVELS, prizesOfLevel } from './sample.ts';
import { POOLS, type Pool } from './WealthDishManager.ts';

const { wealthDishUpdate, wealthDishNoticeUpdate, wealthTenPreview } = Incoming.WealthDishMsgProxy;
const Ask = Outgoing.WealthDishMsgProxy;

/** Points count for a week. */
const NAME = 'wealthDish';
const runs = { days: 7, every: 7 };
const TEN = 10;
const CLOSED = 'public027';
const UNREACHED = 'funny2';

const fresh = () => ({ score: 0, award: 0, layer: 1, ar_items: [] as number[], jpCount: 0 });
const dish = slice(NAME, () => ({
  start: 0,
  pools: Object.fromEntries(POOLS.map((pool) => [pool, fresh()])) as Record<Pool, ReturnType<typeof fresh>>,
  /** The level and the way of the draw that is being made. */
  drawn: { level: 1, way: 1 as number },
}));

const stagePrize = (pool: Pool, need: number) => TemplateManager.getPreviewByKey(`158_${pool}_${need}`) ?? '';

/** What the points of a pool have reached and nobody has fetched. */
function unclaimed(player: Player, pool: Pool) {
  // Here award is the index of the next stage to fetch, not a sum of points. With award 1 and a
  // score that reaches the first three stages, the second and the third are still due.
  const { score, award } = dish(player).pools[pool];
  const due = stagesOf(pool).filter((need, stage) => stage >= award && need <= score);
  return due.flatMap((need) => amountsOf(stagePrize(pool, need)));
}

/** A new week begins without points. Levels and prizes stay. */
function poolOf(player: Player, pool: Pool) {
  // The start is shared by the pools, so the first call in a new week closes the old one for all
  // of them, whichever pool was asked for. What is unclaimed has to be mailed before score and
  // award go back to 0, or it could no longer be worked out. That is why unclaimed reads the slice
  // itself and does not come back here.
  const own = dish(player);
  const { start } = player.game.calendar.run(NAME, player.opened);
  if (own.start !== start) {
    own.start = start;
    sendLeft(
      player,
      POOLS.flatMap((one) => unclaimed(player, one)),
      'dish_title',
    );
    for (const one of POOLS) Object.assign(own.pools[one], { score: 0, award: 0 });
  }
  return own.pools[pool];
}

/**
 * Spreads the own state through poolOf, so telling a player is enough to bring the week up to
 * date.
 */
const told = (player: Player, pool: Pool) => ({
  ...poolOf(player, pool),
  end: player.game.calendar.run(NAME, player.opened).end,
});

/**
 * skyOf can be called this early because function declarations are hoisted. The constants it reads
 * at once, such as NAME and runs, must stay above this line, and goodsIn below may only be reached
 * from callbacks that run later.
 */
const skies = Object.fromEntries(POOLS.map((pool) => [pool, skyOf(pool)])) as Record<
  Pool,
  ReturnType<typeof skyOf>
>;

const goodsIn = ({ goods }: { goods: string }): number => amountsOf(goods)[0].tid;

function skyOf(pool: Pool) {
  const race = contest({
    name: `${NAME}${pool}`,
    book: { name: NAME, isRunning: () => true, options: { runs } },
    places: 10,
    letter,
    need: () => conditionScore,
    prize: (place) => placePrize(pool, place),
  });

  const draws = drawBook({
    name: `${NAME}${pool}`,
    prizes: (player) => {
      const { layer, ar_items: won, score } = poolOf(player, pool);
      // A great prize can be won once per level: its left is 0 when its goods are in ar_items
      // already, otherwise 1. The other prizes pass through unchanged.
      return withLuck(prizesOfLevel(pool, layer), score).map((prize) =>
        prize.great ? { ...prize, left: won.includes(goodsIn(prize)) ? 0 : 1 } : prize,
      );
    },
    price: (player, count) => {
      const costs = costsOf(pool);
      if (!costs) return undefined;
      if (dish(player).drawn.way === DishWay.JADE) {
        const jade = count === TEN ? costs.costjade10 : costs.costjade1;
        // A missing jade price becomes infinite, so that no amount of jade can cover it.
        return { tid: StaticData.TID_JADE_ID, count: jade ?? Number.POSITIVE_INFINITY };
      }
      // The offer is a price for several draws at once, so it is broken down to one draw first.
      // With 25 tickets at 3 each it says 24 for 8 draws, which makes 3 for one and 30 for ten.
      const { tid, count: price, times } = ticketOffer(costs, (goods) => held(player, goods));
      return { tid, count: (price / times) * count };
    },
    taken: (player, places) => {
      const own = poolOf(player, pool);
      const prizes = prizesOfLevel(pool, own.layer);
      // The level is noted before the lines below may raise it. The callback won looks up the same
      // places afterwards and would otherwise read them from the next level's prizes.
      dish(player).drawn.level = own.layer;
      own.score += places.length;
      const great = places.filter((place) => prizes[place].great);
      own.ar_items = [...own.ar_items, ...great.map((place) => goodsIn(prizes[place]))];
      own.jpCount += great.length;
      // When the last great prize of a level is won, the next level starts with an empty list.
      // After level LEVELS the remainder is 0, and so the count begins at 1 again.
      if (own.ar_items.length === prizes.filter((prize) => prize.great).length)
        Object.assign(own, { layer: (own.layer % LEVELS) + 1, ar_items: [] });
      race.earn(player, places.length);
    },
    won: (player, places) => {
      const prizes = prizesOfLevel(pool, dish(player).drawn.level);
      const records = places.map((place) => amountsOf(prizes[place].goods)[0]);
      player.send(wealthDishUpdate, { [pool]: { ...told(player, pool), records } });
      // Ten prizes are sent a second time as a plain object with the keys 0 to 9, the order in
      // which they were drawn.
      if (places.length === TEN) player.send(wealthTenPreview, { ...records });
    },
  });
  return { race, draws };
}

function tell(player: Player): void {
  player.send(wealthDishUpdate, Object.fromEntries(POOLS.map((pool) => [pool, told(player, pool)])));
}

/**
 * Runs at login and on a new day, so a week that ended is closed even if the player never draws.
 */
function begin(player: Player): void {
  for (const { race } of Object.values(skies)) race.settle(player);
  tell(player);
}

const asPool = (value: unknown) => whole(value, 1, POOLS.length) as Pool;

export default defineWorld({
  windows: () => ({ [NAME]: runs }),
  newDay: begin,
  claimed: {
    // Whoever is to draw next has a ticket.
    turnup: (player, { tid }) => {
      // Finishing the task just before the dish lesson brings the tickets for one draw from pool
      // 1.
      const costs = tid === lessonTask.dish - 1 && costsOf(1);
      if (costs) give(player, { tid: costs.itemId, count: costs.costItem1 });
    },
  },
  login: { counters: begin },
  requests: {
    [Ask.message31045]: (player, pool, way, count) => {
      const { chapter, vipGrade } = role(player);
      const sky = asPool(pool);
      // Checked before the slice is touched, so a closed pool leaves the way of the last draw as
      // it was.
      if (!isPoolOpen(sky, chapter, vipGrade)) {
        player.notice(CLOSED);
        return;
      }
      const isJade = way === DishWay.JADE;
      // Has to be stored before the draw, since the price callback gets no way and reads it from
      // here.
      dish(player).drawn.way = isJade ? DishWay.JADE : DishWay.TICKET;
      // Jade has a price for one draw and one for ten, so with jade any count but ten becomes a
      // single draw. Tickets may ask for numbers in between.
      skies[sky].draws.draw(player, isJade && whole(count) !== TEN ? 1 : whole(count, 1, TEN));
    },
    [Ask.getStageAward]: (player, value) => {
      const pool = asPool(value);
      const own = poolOf(player, pool);
      // Stages are fetched one at a time and in order. Past the last one the index finds nothing,
      // which is answered like a stage not reached yet.
      const need = stagesOf(pool)[own.award];
      if (need === undefined || own.score < need) player.notice(UNREACHED);
      else {
        own.award++;
        give(player, stagePrize(pool, need), { show: true });
        tell(player);
      }
    },
  },
  screenData: {
    CorRecord: (player) =>
      player.send(
        wealthDishNoticeUpdate,
        Object.fromEntries(
          POOLS.map((pool) => [
            pool,
            // A list alone would join what the player has heard already.
            {
              notices: skies[pool].draws
                .wins(player)
                .slice(0, TEN)
                .map(({ name, tid }) => ({ name, gid: tid })),
            },
          ]),
        ),
      ),
  },
  rankings: Object.fromEntries(
    POOLS.map((pool) => [`${RankType.wealth_dish}${pool}`, skies[pool].race.ranking]),
  ),
  marks: (player) => ({ wealth_top: skies[1].race.top(player) }),
  standing: { greatPrizes: (player) => dish(player).pools[1].jpCount },
  // The charts of the stars lie on the road.
  deeds: bossFinds({
    name: 'starCharts',
    every: 5,
    isOn: (player) => role(player).chapter >= StaticData.WEALTH_DISH_CH,
    goods: `${costsOf(1)?.itemId},1`,
  }),
});
