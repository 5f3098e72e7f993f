import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { dateOf } from '#core/time/dayStart';
import { ActivityBook } from '#server/core/activityBook';
import { isBossDeed } from '#server/core/deed';
import type { Prize } from '#server/core/drawBook';
import { joinWorlds } from '#server/core/joinWorlds';
import { firstOf, turntable } from '#server/core/turntable';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, text, whole } from '#server/values';
import { postWheel } from './activities.ts';
import { LAMP, PANDA, TEA_SET } from './goods.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, TID_GOLD_ID, TID_JADE_ID } = Known;

const REAL = [PANDA, TEA_SET, LAMP];
const prizes: Prize[] = [
  { goods: `${PANDA},1`, weight: 2, great: true },
  { goods: `${TID_GOODS_2},20`, weight: 14 },
  { goods: `${Known.IMM_45},2`, weight: 12 },
  { goods: `${TID_GOLD_ID},20000`, weight: 14 },
  { goods: `${TEA_SET},1`, weight: 1, great: true },
  { goods: `${TID_STAR_1},1`, weight: 6 },
  { goods: `${TID_GOODS_1},10`, weight: 14 },
  { goods: `${ENCHANT_STONE},3`, weight: 8 },
  { goods: `${LAMP},1`, weight: 2, great: true },
  { goods: `${TID_JADE_ID},80`, weight: 8 },
  { goods: `${Known.TID_MOUNT},5`, weight: 12 },
];

/**
 * What was won, and when. Where it went is none of the game's business. A prize that nobody has said an address for waits,
 * by its sector, also while there is no wheel.
 */
const parcels = slice('parcels', () => ({ list: [] as { tid: number; time: number }[], waits: 0 }));
const BOSSES = 30;

const wheel = turntable(postWheel, {
  name: 'postwheel',
  prizes,
  welcome: 1,
  daily: 0,
  // Whoever wins in the last hour can still say where he lives.
  runs: { days: 7, every: 14, first: 6, shown: 1 },
  describe: 'postwheel_title',
  detail: 'postwheel_rules',
  backbanner: 'envelope',
  own: (_player, { act }) => ({ p2: (act.p1 ?? 0) % BOSSES }),
  message: Incoming.FunnyMsgProxy.entityInfo,
  handed: REAL,
  records: (player) =>
    parcels(player).list.map(({ tid, time }) => ({ tempId: tid, name: '', time: dateOf(time) })),
  won: (player, place) => {
    const tid = firstOf(prizes[place]);
    if (!REAL.includes(tid)) return;
    parcels(player).list.unshift({ tid, time: player.game.clock.second() });
    setWaiting(player, place + 1);
  },
});

/** The sector of a prize that waits for an address. */
const waitingAt = (player: Player): number =>
  parcels.seen(player).waits || wheel.book.state(player).act.p2 || 0;

/** Whoever is to get something says where before the next spin; 0 once he has. */
function setWaiting(player: Player, sector: number): void {
  if (parcels.seen(player).waits !== sector) parcels(player).waits = sector;
  if (wheel.book.isShown(player) && (wheel.book.state(player).act.p2 ?? 0) !== sector)
    wheel.book.change(player, ({ act }) => {
      act.p2 = sector;
    });
}

/** Who hasn't answered when the wheel went is asked once it is back. */
const askAgain = (player: Player) => setWaiting(player, waitingAt(player));

const NUMBER = /^\d{5,12}$/;
const PHONE = 30;
const { sendSuperTurn2, sendSuperTurnRecord2, sendEntityPost } = Outgoing.FunnyMsgProxy;

export default joinWorlds(
  wheel.world,
  defineWorld({
    login: { counters: askAgain },
    newDay: askAgain,
    /** Real things lie in no bag. */
    purses: Object.fromEntries(REAL.map((tid) => [tid, { held: () => 0, add: () => {} }])),
    requests: {
      [sendSuperTurnRecord2]: (player, activity) => {
        if (whole(activity) === wheel.book.id) wheel.tell(player);
      },
      [sendSuperTurn2]: (player, bag) => {
        if (!ActivityBook.of([wheel.book], whole(bag))) player.notice('superturn08');
        else if (waitingAt(player)) player.notice('entityDraw03');
        else wheel.spin(player);
      },
      // The office that sends things would take it from here.
      [sendEntityPost]: (player, address) => {
        const { qqcode, phone, levelId } = record(address);
        if (!NUMBER.test(text(qqcode, PHONE))) player.notice('supervip04');
        else if (!text(phone, PHONE)) player.notice('entityDraw08');
        else if (ActivityBook.of([wheel.book], whole(levelId))?.place === waitingAt(player) - 1)
          setWaiting(player, 0);
      },
    },
    deeds: (player, kind, count) => {
      if (!isBossDeed(kind) || !wheel.book.isRunning(player)) return;
      const before = wheel.book.state(player).act.p1 ?? 0;
      wheel.book.earn(player, count);
      const spins = Math.floor((before + count) / BOSSES) - Math.floor(before / BOSSES);
      if (spins) wheel.grant(player, spins);
    },
  }),
);
