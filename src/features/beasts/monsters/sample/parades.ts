import { company, speaker, speakerOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { freeRolls } from '#core/seededRandom';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming } from '#core/tables/messages';
import { Deed } from '#core/tasks/deeds';
import { give } from '#server/core/bag';
import { role } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { vipPrivilege } from '#server/core/vip';
import { slice, type WorldFeature } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pace } from '#server/pace';
import { text, whole } from '#server/values';
import type { Parade } from '../MonsterManager.ts';
import { HONEY_CAKE, MASH, MONSTERS_FROM, monsters, paradeHours } from '../sample.ts';
import { COLLECTION, collection, placeOf } from './collection.ts';

const { message31043: PARADE, beanRewardUpate: WON } = Incoming.MonsterMsgProxy;
const { barrageUpdate: COMMENT } = Incoming.BarrageMsgProxy;

const LASTS = 60;
const HOUR = 3600;
const WINDOWS = paradeHours.map((_, index) => `parade_${index + 1}`);

const WHOLE: readonly Amount[] = [
  { tid: MASH, count: 20 },
  { tid: HONEY_CAKE, count: 2 },
];
/** For those who leave before the end. */
const PART: readonly Amount[] = [{ tid: MASH, count: 8 }];

const LONGEST = 60;
const COMMENT_TYPE = 4001;
/** What made-up players say, and after how many seconds. */
const CHEERS = [
  [6, 'Look at the big one!'],
  [14, 'Beans for everybody!'],
  [25, 'The last one always waves.'],
  [39, 'Who feeds all of them?'],
] as const;

const luck = freeRolls();
const mayComment = pace<Player>(5, 15_000);

const own = slice('parades', () => ({
  /** Parades that the player may still start today. */
  left: 1,
  /** Whose parades pass now, with the second at which each came. */
  passing: {} as Record<string, number>,
  lastBeans: 0,
  /** The window whose parade the player has met. */
  met: 0,
  /** One waits behind the next foes, whatever the time. */
  waits: false,
}));

const placesWithRight = () => Number(TemplateManager.getConfigValue(ConfigConst.MONSTER_DRIFT_RANK_N)) || 0;

function paradesLeft(player: Player): number {
  const place = placeOf(player);
  return place > 0 && place <= placesWithRight() ? own(player).left : 0;
}

/** Whether the place allows it the client knows by itself: whoever rises during the day may start one at once. */
export const tellRight = (player: Player): void =>
  player.send(COLLECTION, { parterCount: own(player).left, yRank: placeOf(player) });

/** A parade passes these players. They may say something, throw beans, and are paid for watching. */
function pass(players: readonly Player[], parade: Omit<Parade, 'endTime'>): void {
  for (const player of players) {
    const now = player.game.clock.second();
    const { passing } = own(player);
    for (const uid in passing) if (passing[uid] + HOUR < now) delete passing[uid];
    passing[parade.uid] = now;
    player.send(PARADE, { ...parade, endTime: now + LASTS });
  }
}

export function startParade(player: Player): void {
  const drift = Object.keys(collection(player).monsterStarInfo).map(Number);
  if (!paradesLeft(player) || !drift.length) {
    player.notice('monster21');
    return;
  }
  own(player).left--;
  tellRight(player);
  const { uid = player.id, name = player.name, sex, head, hfrm } = speaker(player);
  const { game, realm } = player;
  const watchers = game.players.online(realm.id).filter((one) => role(one).chapter >= MONSTERS_FROM);
  pass(watchers, { uid, name, sex, head, hfrm, drift });
}

/** Somebody comes along the road with his monsters, and others cheer. */
function meetParade(player: Player): void {
  const people = company(player.realm);
  const { uid = 0, name = '', ...looks } = speakerOf(people[luck.index(people.length / 2)]);
  const drift = monsters.filter(() => luck.chance(60)).map(({ monster }) => monster);
  pass([player], { uid, name, ...looks, drift });
  for (const [second, words] of CHEERS) {
    const speaks = people[luck.index(people.length)];
    player.game.clock.after(1000 * second, () => {
      if (own(player).passing[uid])
        player.send(COMMENT, {
          type: COMMENT_TYPE,
          uid: speaks.id,
          name: speaks.name,
          text: inTongueOf(player, words),
        });
    });
  }
}

function say(player: Player, parade: unknown, typed: unknown): void {
  const uid = whole(parade, 1);
  const words = text(typed, LONGEST).trim();
  if (!words || !own(player).passing[uid] || !mayComment(player, player.game.clock.now())) return;
  if (role(player).isforb) {
    player.notice('chat_silenced');
    return;
  }
  const { id, name } = player;
  for (const one of player.game.players.online(player.realm.id))
    if (own(one).passing[uid]) one.send(COMMENT, { type: COMMENT_TYPE, uid: id, name, text: words });
}

function scatter(player: Player, parade: unknown): void {
  const record = own(player);
  const now = player.game.clock.second();
  const wait = Number(TemplateManager.getConfigValue(ConfigConst.MONSTER_SCATTER_INTERVAL)) || 0;
  if (!record.passing[whole(parade, 1)] || now - record.lastBeans < wait) return;
  record.lastBeans = now;
  reward(player, [{ tid: MASH, count: 1 + luck.index(5) }]);
}

/** Each parade pays once: all of it to those who have seen it, or may leave as they like. */
function payWatcher(player: Player, parade: unknown, _name: unknown, skipped: unknown): void {
  const uid = whole(parade, 1);
  const { passing } = own(player);
  const since = passing[uid];
  if (!since) return;
  delete passing[uid];
  const hasSeen = (skipped ?? null) === null && player.game.clock.second() - since >= LASTS - 2;
  const mayLeave = whole(skipped ?? 0, 0, 1) > 0 && vipPrivilege(player, 57) > 0;
  reward(player, hasSeen || mayLeave ? WHOLE : PART);
}

function reward(player: Player, goods: readonly Amount[]): void {
  give(player, goods);
  player.send(WON, goods);
}

/** Since when somebody has been on the road, and when the last foes fell there. */
const walks = new WeakMap<Player, { since: number; last: number }>();
const REST = 120;
const WARM = 300;

/** Nobody who has just arrived wants to look at a parade. */
function hasWalked(player: Player, now: number): boolean {
  const { since, last } = walks.get(player) ?? { since: now, last: now };
  const walk = { since: now - last > REST ? now : since, last: now };
  walks.set(player, walk);
  return now - walk.since >= WARM;
}

export const parades = {
  say,
  scatter,
  payWatcher,

  newDay(player: Player): void {
    own(player).left = 1;
    tellRight(player);
  },

  windows: (): ReturnType<NonNullable<WorldFeature['windows']>> =>
    Object.fromEntries(
      paradeHours.map(([openTime, endTime], index) => [WINDOWS[index], { openTime, endTime }]),
    ),

  /** Whoever walks the road meets one parade each time. New players have enough to look at. */
  deeds(player: Player, kind: number): void {
    if (kind !== Deed.STAGE || role(player).chapter < MONSTERS_FROM) return;
    const record = own(player);
    const { clock, calendar } = player.game;
    const isWarm = hasWalked(player, clock.second());
    const open = WINDOWS.find((name) => calendar.isOpen(name));
    const isNew = player.record.created + HOUR > clock.second();
    const start = open && isWarm && !isNew ? calendar.run(open).start : record.met;
    if (!record.waits && start === record.met) return;
    Object.assign(record, { met: start, waits: false });
    meetParade(player);
  },

  /** A page that was loaded anew shows no parade any more. Who was watching one soon meets another. */
  comeBack(player: Player): void {
    const { passing } = own.seen(player);
    const now = player.game.clock.second();
    const cut = Object.keys(passing).filter((uid) => passing[uid] + 2 * LASTS > now);
    if (!cut.length || player.session?.heard) return;
    for (const uid of cut) delete own(player).passing[uid];
    own(player).waits = true;
  },

  /** Has the player meet one behind the next foes. */
  await(player: Player): void {
    own(player).waits = true;
  },
};
