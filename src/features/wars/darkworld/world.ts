/*
 * Runs the floors of the dark world on the server: who may go in, which boss stands there, who
 * gets the spoils and who opens the boxes left behind. The realm's slice holds return times, falls
 * and boxes, the player's slice holds what he has already had, and a weak map points to the boss
 * of a room that has players. A fall goes through `share`, which writes the realm's state first
 * and only then pays the owner, tells the players online and sets a ring for the return. Questions
 * from a client are answered from the same state by `bossOf`.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { rebirth, role } from '#server/core/records';
import { ringAt } from '#server/core/ringAt';
import { warOf } from '#server/core/rooms';
import type { Standing, WarRoom } from '#server/core/warRoom';
import type { Warrior } from '#server/core/warriors';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { whole } from '#server/values';
import { callRelatives } from '../../family/state/sample/families.ts';
import { rankOf } from '../hijacking/world.ts';
import { darkBags } from './activity.ts';
import type { FloorBoss } from './DarkWorldManager.ts';
import { DARK_MAP, DarkOp, floorOfMap, floors, INVITE, namesOf, needOf } from './rules.ts';
import { shafts } from './sample.ts';

const { DarkWorldMsgProxy: Ask } = Outgoing;
const { DarkWorldMsgProxy: Tell } = Incoming;

/** A floor's boss has the life of so many, and comes back after so many seconds. */
const LIVES = 8;
const RETURNS = 120;
const BOXES = 3;
/** Bosses whose spoils somebody can have in a day. */
const MOST_HAULS = 12;
const MILLION = 1_000_000;

/** By floors: when a fallen boss comes back, how often one has fallen, and the boxes that the last one left. */
const depths = slice('darkWorld', () => ({
  backAt: {} as Record<number, number>,
  falls: {} as Record<number, number>,
  boxes: {} as Record<number, number[]>,
}));
/** By floors, the fall of which the player has opened a box, and of how many bosses he has had the spoils today. */
const finds = slice('darkBoxes', () => ({ opened: {} as Record<number, number>, hauls: 0 }));

/** The bosses that are being fought now. */
const fought = new WeakMap<Realm, Record<number, Standing>>();

/**
 * A setting that is no number gives NaN, which becomes 0 here. The revival time then falls back to
 * 60 by its own `||`, so a setting of 0 means 60 as well.
 */
const secondsOf = (name: string) => Number(TemplateManager.getConfigValue(name)) || 0;

/**
 * The life comes from the boss in the running room if there is one, otherwise from a fresh foe at
 * full strength. With a return at second 1000, the answer at 999 is h 0 and r 1000; from 1000 on,
 * h is at least 1 and r is 0.
 */
function bossOf(player: Player, floor: number): FloorBoss {
  const back = depths(player.realm).backAt[floor] ?? 0;
  const { lefthp, maxhp } = fought.get(player.realm)?.[floor]?.attr ?? strengthOf(player, floor);
  const isUp = back <= player.game.clock.second();
  // A boss that is due may still carry the 0 life of his fall, so at least 1 is shown; h 0 is kept
  // for one who is down.
  return { h: isUp ? Math.max(lefthp, 1) : 0, i: maxhp, r: isUp ? 0 : back };
}

function strengthOf(player: Player, floor: number): { lefthp: number; maxhp: number } {
  const { hp } = foeOfFloor(player, floor).attr;
  return { lefthp: hp, maxhp: hp };
}

function foeOfFloor(player: Player, floor: number) {
  // Floors count from 1 and the table from 0: floor 1 reads entry 0.
  const template = floors()[floor - 1];
  return foeOf({ name: namesOf(template)[1], res: template.res }, role(player).chapter, LIVES);
}

/**
 * A floor without a known need gets an infinite one, so no ordinary rank is enough for it.
 */
const mayEnter = (player: Player, floor: number): boolean =>
  floor > 0 && rankOf(player) >= (needOf(floor) ?? Number.POSITIVE_INFINITY);

/** Everybody on the floor hears how many are there, and how many of his own. */
function tellCounts(war: WarRoom): void {
  // Warriors without a player count as there; players count only while they are present.
  const there = [...war.warriors.values()].filter(({ player, present }) => !player || present);
  for (const player of war.players) {
    const { family } = war.warriors.get(player.id)!;
    // The test for a family comes first, or else all players without one would count as each
    // other's kin. Such a player finds only himself.
    const kin = there.filter((one) => one.id === player.id || (family && one.family === family));
    player.send(Tell.darkPlayerCount, { n: there.length, f: kin.length });
  }
}

const tellOwners = (war: WarRoom): void =>
  war.tell(Tell.darkBoss, Object.fromEntries(war.posts.map(({ id, owner }) => [id, owner])));

/** The owner has the spoils, and boxes wait for whoever is quick. When the boss is back, all who may go there hear of it. */
function share(war: WarRoom, post: Standing, owner: Warrior | undefined): void {
  // Any player of the room will do, as he only leads to the realm. In an empty room nothing is
  // recorded.
  const [someone] = war.players;
  if (!someone) return;
  const { realm } = someone;
  const floor = floorOfMap(war.map.mapId);
  const state = depths(realm);
  state.backAt[floor] = post.backAt;
  const fall = (state.falls[floor] ?? 0) + 1;
  state.falls[floor] = fall;
  // The id packs floor, fall and place: the third fall on floor 2 leaves 2000030, 2000031 and
  // 2000032. `openBox` gets the floor back by division, which holds while the part after the floor
  // stays below a million. Boxes left over from the fall before are replaced.
  state.boxes[floor] = Array.from({ length: BOXES }, (_, place) => floor * MILLION + fall * 10 + place);
  if (owner?.player) reward(war, owner.player, floor);
  // Comes after the writes above, because it reads the return time and the boxes from the realm's
  // state.
  tellFloor(realm, floor);
  awaitBosses(realm);
}

function tellFloor(realm: Realm, floor: number): void {
  for (const player of realm.game.players.online(realm.id)) {
    if (!mayEnter(player, floor)) continue;
    player.send(Tell.darkBossHp, { [floor]: bossOf(player, floor) });
    player.send(Tell.boxData, { [floor]: depths(realm).boxes[floor] ?? [] });
  }
}

/**
 * Runs after a fall and also from the login counters, and goes by the stored return times. The
 * ring is set one second past the return, when `bossOf` already counts the boss as up.
 */
function awaitBosses(realm: Realm): void {
  for (const [floor, back] of Object.entries(depths.seen(realm).backAt))
    ringAt(realm, `depth ${floor}`, back + 1, () => tellFloor(realm, Number(floor)));
}

function reward(war: WarRoom, player: Player, floor: number): void {
  const own = finds(player);
  // The twelfth haul is still paid, since 11 is below the limit; the thirteenth brings only the
  // notice. The fall and its boxes stand either way, as `share` has recorded them before.
  if (own.hauls >= MOST_HAULS) {
    player.notice('dark_laden');
    return;
  }
  own.hauls++;
  deed(player, Deed.BOSS);
  const isReborn = rebirth(player)[1] >= StaticData.DARK_WORLD_TU;
  const won = amountsOf(shafts[floor - 1].goods[isReborn ? 1 : 0]);
  war.reward(player, won, { show: true });
  player.send(Tell.darkReward, { goods: Object.fromEntries(won.map(({ tid, count }) => [tid, count])) });
}

/** One of each fall for everybody, as long as there are some. */
function openBox(player: Player, box: number): void {
  const floor = Math.floor(box / MILLION);
  const { boxes, falls } = depths(player.realm);
  if (!mayEnter(player, floor)) return;
  // Before the first fall both numbers are undefined and would compare as equal, so the fall
  // itself is tested first.
  if (falls[floor] && finds(player).opened[floor] === falls[floor]) player.notice('dark_box_once');
  else if (!boxes[floor]?.includes(box)) player.notice('dark_box_gone');
  else {
    // The number of the fall is kept, not a flag, so the next fall lets him open a box again
    // without any reset.
    finds(player).opened[floor] = falls[floor];
    boxes[floor] = boxes[floor].filter((id) => id !== box);
    give(player, shafts[floor - 1].box, { show: true });
    for (const one of player.game.players.online(player.realm.id)) one.send(Tell.boxData, { s: box });
  }
}

export default defineWorld({
  activities: [
    activityBook(darkBags, {
      bags: [
        { price: 6, goods: `${StaticData.TID_JADE_ID},180|${StaticData.ENCHANT_STONE},10` },
        { price: 30, goods: `${StaticData.TID_JADE_ID},900|${StaticData.EUQIP_EVO},10` },
      ],
    }),
  ],
  login: { counters: ({ realm }) => awaitBosses(realm) },
  // Only the count of hauls starts anew; opened boxes are tied to the number of a fall, not to the
  // day.
  newDay: (player) => {
    finds(player).hauls = 0;
  },
  requests: {
    [Ask.requestBossHp]: (player, op, floor, _text, box) => {
      if (op === DarkOp.BOX) openBox(player, whole(box, MILLION));
      else if (op === DarkOp.FLOOR) {
        const asked = whole(floor, 1, floors().length);
        player.send(Tell.darkBossHp, { [asked]: bossOf(player, asked), type: DarkOp.FLOOR });
        player.send(Tell.boxData, { [asked]: depths(player.realm).boxes[asked] ?? [] });
      }
    },
    [Ask.inviteDarkWorldMap]: (player, op, map) => {
      const war = warOf(player);
      // The call goes out only from inside a dark room, and only for the very map on which the
      // player stands.
      if (op !== INVITE || war?.map.type !== DARK_MAP || war.map.mapId !== map) return;
      const [place] = namesOf(floors()[floorOfMap(war.map.mapId) - 1]);
      war.join(callRelatives(player, { words: 'I need you in the dark world: {}!', place }), player);
      tellCounts(war);
    },
  },
  // The hijacking hears the same request.
  joins: {
    [Ask.requestReborn]: (player) => {
      const war = warOf(player);
      if (war?.map.type === DARK_MAP) war.buyRevival(player);
    },
  },
  wars: {
    [DARK_MAP]: {
      shared: true,
      sides: 0,
      crowd: 9,
      revival: secondsOf('SHADOW_CONSUME') || 60,
      shelter: 3,
      refusal: (player, { mapId }) => (mayEnter(player, floorOfMap(mapId)) ? undefined : 'hijack_closed'),
      equal: true,
      posts: (player, { mapId }) => {
        const floor = floorOfMap(mapId);
        // The return time is handed on from the realm's state, so a room that opens while the boss
        // is down learns when he is due.
        const backAt = depths(player.realm).backAt[floor];
        return [{ ...foeOfFloor(player, floor), returns: RETURNS, backAt }];
      },
      paidRevival: (player) => {
        const isPaid = pay(player, amountsOf(TemplateManager.getConfigValue('SHADOW_REVIVE_COST')));
        if (!isPaid) player.notice('moneyType6');
        return isPaid;
      },
      came(war, { realm }) {
        // The other floors' entries are copied along, and this floor's now points to the live
        // boss, from whom `bossOf` reads the life that is left.
        fought.set(realm, { ...fought.get(realm), [floorOfMap(war.map.mapId)]: war.posts[0] });
        tellOwners(war);
        tellCounts(war);
      },
      gone: tellCounts,
      left(war, { realm }) {
        // Only the last one to leave drops the entry. From then on `bossOf` goes by a fresh foe at
        // full strength.
        if (!war.players.length) delete fought.get(realm)?.[floorOfMap(war.map.mapId)];
      },
      taken: tellOwners,
      beaten: share,
    },
  },
});
