/*
 * Joins the monsters to the game server: requests, attributes, login, daily reset, ranking,
 * starting goods and drops. Requests to raise levels, stars or types go to the growth records of
 * the collection, while draws and parades go to their own modules. The state lives in those
 * modules; here it is decided who gets which call, and what goods a start or a grown player
 * receives.
 */
import { partsOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { joinRequests } from '#server/core/joinRequests';
import { eagerShare } from '#server/core/journey';
import { role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import { whole } from '#server/values';
import { AT_ONCE, MonsterOp, monsterLevels, monsterStars, PARADE_RANK, RAISE_ALL } from './growth.ts';
import { givenByAll, levels, powerOfAll, stars, tellCollection, types } from './sample/collection.ts';
import { knock, putOut, summonsFor } from './sample/door.ts';
import { parades, startParade, tellRight } from './sample/parades.ts';
import { HONEY_CAKE, MASH, MONSTERS_FROM, MOON_CAKE, monsters } from './sample.ts';

const { monsterGradeUpdate } = Incoming.MonsterMsgProxy;
const { message31030, sendAwardMonsterParade, sendBarrage, sendScatterBeans } = Outgoing.MonsterMsgProxy;

/** The power that the collections of others grow by: with the days, but ever more slowly. */
const RIVALS = 600;

/**
 * Rivals grow with the cube of their strength and the root of the day: strength 0.5 on day 4 gives
 * 600 * 0.125 * 2 = 150.
 */
export default defineWorld({
  requests: {
    ...joinRequests(levels, stars, types, {
      requests: {
        // What comes with the op is passed on unchecked, since putOut and knock bring it into
        // range themselves; an unknown op does nothing here.
        [message31030](player, op, what) {
          if (op === MonsterOp.LURE) putOut(player, what);
          else if (op === MonsterOp.SUMMON) knock(player, what);
          else if (op === MonsterOp.PARADE) startParade(player);
        },
      },
    }),
    [RAISE_ALL](player, master) {
      if (master === monsterStars.master) stars.raiseAll(player, partsOf(monsterStars), AT_ONCE);
      if (master === monsterLevels.master) levels.raiseAll(player, partsOf(monsterLevels), AT_ONCE);
    },
    [sendBarrage]: parades.say,
    [sendScatterBeans]: parades.scatter,
    [sendAwardMonsterParade]: parades.payWatcher,
  },
  attributes(player) {
    // The power is kept under p1 in the sum but handed on as cap, so it is taken out of the rest
    // and not given twice.
    const { p1 = 0, ...given } = givenByAll(player);
    return { ...given, cap: p1 };
  },
  login: {
    counters(player) {
      tellCollection(player);
      tellRight(player);
      player.send(monsterGradeUpdate, { monsterSummonInfo: summonsFor(player) });
      // Sends nothing: it forgets parades cut short by a reload and sets a flag, on which the next
      // foes that fall bring a new one.
      parades.comeBack(player);
    },
  },
  newDay: parades.newDay,
  windows: parades.windows,
  deeds: parades.deeds,
  ranks: { [PARADE_RANK]: powerOfAll },
  rivals: { [PARADE_RANK]: (strength, day) => Math.round(RIVALS * strength ** 3 * Math.sqrt(day)) },
  starts: {
    /** `monsters:50` gives so many cards of every monster, cakes for all others, and what they eat. */
    monsters(player, text) {
      // With 50 this gives 50 cards of each monster, 100 of each cake and 2500 of the mash.
      const count = whole(Number(text), 1, 999);
      give(player, [
        ...monsters.map(({ goods: tid }) => ({ tid, count })),
        ...[HONEY_CAKE, MOON_CAKE].map((tid) => ({ tid, count: 2 * count })),
        { tid: MASH, count: 50 * count },
      ]);
    },
    /** `parade:1` lets somebody's monsters come along the road soon. */
    parade: parades.await,
  },
  grown(player) {
    const { chapter } = role(player);
    if (chapter <= MONSTERS_FROM) return;
    // They come in no order, but the great ones late.
    const met = monsters.filter(({ qua, place }) => MONSTERS_FROM + 12 * place + 10 * qua < chapter + 30);
    // Place 1 and quality 3 add 42, so such a monster is met from chapter MONSTERS_FROM + 13. A
    // step in quality puts that off by 10 chapters, a step in place by 12.
    const numbers = met.map(({ monster }) => monster);
    stars.grown(player, numbers, eagerShare(player));
    levels.grown(player, numbers, eagerShare(player));
    types.grown(player);
    give(player, [
      { tid: HONEY_CAKE, count: 12 },
      { tid: MOON_CAKE, count: 4 },
      { tid: MASH, count: chapter },
    ]);
  },
  drops: [
    // The first boss leaves enough to meet somebody.
    { goods: [HONEY_CAKE], from: MONSTERS_FROM, to: MONSTERS_FROM, boss: 100, count: 10 },
    { goods: [HONEY_CAKE], from: MONSTERS_FROM + 1, boss: 60, road: 3, count: 2 },
    { goods: [MOON_CAKE], from: MONSTERS_FROM, boss: 25 },
    { goods: [MASH], from: MONSTERS_FROM, boss: 100, road: 6, count: 8 },
  ],
});
