import { personOf } from '#core/chat/sample/people';
import { seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { inTongueOf } from '#server/core/tongue';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { familyOf, familyOfFolk } from '../../../family/state/sample/families.ts';
import { Duty } from '../../../sect/state/protocol.ts';
import { dutyOf, sectOf } from '../../../sect/state/sample/sects.ts';
import type { LingXiaoMemberVo, RedBagRecord } from '../protocol.ts';
import { Seat, tower } from '../rules.ts';
import { TITLES, TREASURE_KINDS } from '../sample.ts';
import { climbOf, lastWeek, race, weekOf } from './climb.ts';

const Tell = Incoming.WulinLeagueMsgProxy;

/** What all of the league share. */
export const court = slice('league_court', () => ({
  /** Whom a game master has made the master, and until when. */
  crowned: { uid: 0, end: 0 },
  /** What a master calls himself. */
  title: { uid: 0, text: '' },
  /** Today's red bags by the seats of their givers. */
  day: 0,
  bags: {} as Record<number, RedBagRecord[]>,
  /** Players who have claimed a treasure. */
  claims: [] as { uid: number; kind: number }[],
}));

export const member = slice('league_member', () => ({
  /** Red bags that were opened today, by the seats of their givers. */
  bags: [] as number[],
  /** The week in which the weapon was claimed, and each treasure, by its end. */
  weapon: 0,
  treasures: {} as Record<number, number>,
  /** The last week in which the player led his sect, by its end. */
  led: 0,
}));

// The seats

/** The best of last week, as they were found in this second: one look at the court asks for them again and again. */
const found = new WeakMap<Player, { second: number; changes: number; best: readonly number[] }>();

function bestOf(player: Player): readonly number[] {
  const [second, { changes }] = [player.game.clock.second(), player];
  const last = found.get(player);
  if (last?.second === second && last.changes === changes) return last.best;
  const best = race.ranking(player, lastWeek(player)).list.map((one) => Number(one.uid));
  found.set(player, { second, changes, best });
  return best;
}

/** Whoever climbed best last week holds a seat. */
export function seatsOf(player: Player): number[] {
  const { uid, end } = court.seen(player.realm).crowned;
  const best = bestOf(player);
  const crowned = end === weekOf(player).end ? [uid] : [];
  return [...crowned, ...best.filter((one) => !crowned.includes(one))].slice(0, TITLES.length);
}

export const masterOf = (player: Player): number => seatsOf(player)[0] ?? 0;
export const isMaster = (player: Player): boolean => masterOf(player) === player.id;

const leagueOf = (player: Player, uid: number): string => {
  const role = player.game.players.get(uid);
  return (role ? familyOf(role) : familyOfFolk(player.realm, uid))?.name ?? '';
};

/** Only these two give red bags. */
export const GIVERS: readonly number[] = [Seat.MASTER, Seat.MATE];

function seatOf(player: Player, uid: number, index: number): LingXiaoMemberVo {
  const type = index + 1;
  const holder = personOf(player, uid);
  const { title } = court(player.realm);
  const own = type === Seat.MASTER && title.uid === uid ? title.text : '';
  const called = { type, master_name: own || inTongueOf(player, TITLES[index]) };
  if (!holder) return called;
  const { id, name, sex, vip, card, body: b } = holder;
  const gives = GIVERS.includes(type);
  return {
    ...called,
    uid: id,
    name,
    sex,
    vip,
    b,
    cap: holder.power,
    head: Number(card.head) || 1,
    hfrm: Number(card.hfrm) || 1,
    league_name: leagueOf(player, uid),
    ...(gives && { bag: Number(!member(player).bags.includes(type)), got: bagsOf(player, type) }),
  };
}

export function tellSeats(player: Player): void {
  player.send(
    Tell.taichenZhenwuInfo,
    seatsOf(player).map((uid, index) => seatOf(player, uid, index)),
  );
  const canAct = Number(mayTakeWeapon(player));
  player.send(Tell.lingxiaoOpen, { canAct, redpoint: canAct });
}

/** Once a term, when the first days of the server are over. */
export const mayTakeWeapon = (player: Player): boolean =>
  player.day >= StaticData.LINGXIAO_DAY && isMaster(player) && member(player).weapon !== weekOf(player).end;

// Red bags

/** Gold. */
const BAG = { least: 6, more: 15 } as const;

/** What is in somebody's bag today. */
export const goldIn = (player: Player, seat: number, uid: number): number =>
  BAG.least + seededRandom(player.game.clock.today() + 31 * uid + seat).index(BAG.more);

/** Who has opened one today. */
export function bagsOf(player: Player, seat: number): RedBagRecord[] {
  const book = court(player.realm);
  const today = player.game.clock.today();
  if (book.day !== today) Object.assign(book, { day: today, bags: {} });
  book.bags[seat] ??= [];
  return book.bags[seat];
}

// Treasures

const OF = { SECT: 1, LEAGUE: 2, TOWER: 3 } as const;

/** Seats change hands within a week: whoever has held his has earned its treasure, and may still claim it. */
function hasLedSect(player: Player): boolean {
  const { end } = weekOf(player);
  const isHead = dutyOf(player.realm, sectOf(player), player.id) === Duty.HEAD;
  if (isHead && member.seen(player).led !== end) member(player).led = end;
  return member.seen(player).led === end;
}

const hasTaken = (player: Player, kind: number) => member(player).treasures[kind] === weekOf(player).end;

/** Whether the player has earned a treasure this week and not claimed it yet. */
export function mayTake(player: Player, kind: number): boolean {
  if (hasTaken(player, kind)) return false;
  if (kind === OF.SECT) return hasLedSect(player);
  if (kind === OF.LEAGUE) return isMaster(player);
  return climbOf(player).own.storey >= tower.storeys;
}

const HAS_TAKEN = [
  '{} has taken the Sect Treasure',
  '{} has taken the League Treasure',
  '{} has taken the Tower Treasure',
];
const NOTICES = 8;

export function tellPavilion(player: Player): void {
  const kinds = Array.from({ length: TREASURE_KINDS }, (_, index) => index + 1);
  player.send(Tell.pavilionInfo, {
    list: kinds.map((type) => ({
      type,
      count: Number(mayTake(player, type)),
      ...(hasTaken(player, type) && { taken: 1 }),
    })),
    notice: court(player.realm)
      .claims.slice(0, NOTICES)
      .flatMap(({ uid, kind }) => {
        const name = personOf(player, uid)?.name;
        return name ? inTongueOf(player, HAS_TAKEN[kind - 1]).replace('{}', name) : [];
      }),
  });
}

// Banners

const Banner = { ATTACK: 1, DEFENCE: 2, LIFE: 3, LUCK: 4 } as const;
/** Two fly each day. */
const FLYING = [
  [Banner.ATTACK, Banner.LUCK],
  [Banner.DEFENCE, Banner.LIFE],
  [Banner.ATTACK, Banner.LIFE],
  [Banner.DEFENCE, Banner.LUCK],
] as const;

const flies = (player: Player, banner: number): boolean =>
  (FLYING[player.day % FLYING.length] as readonly number[]).includes(banner);

export function tellBanners(player: Player): void {
  const banners = Object.values(Banner);
  player.send(
    Tell.buffInfoUpdate,
    Object.fromEntries(banners.map((banner) => [`g_${banner}`, Number(flies(player, banner))])),
  );
}

/** A twentieth more; drops in thousandths. */
const SHARE = 0.05;
const THOUSANDTHS = 50;

export const luck = (player: Player): number => (flies(player, Banner.LUCK) ? THOUSANDTHS : 0);

/** What the banners add to everything else that the player has. */
export function bannersGive(
  player: Player,
  { atk = 0, atkmax = 0, def = 0, hp = 0 }: Readonly<Record<string, number>>,
): Record<string, number> {
  const more = (value: number) => Math.round(SHARE * value);
  return {
    // `hurtadd` belongs to the maps, which write it as they like.
    ...(flies(player, Banner.ATTACK) && { atk: more(atk), atkmax: more(atkmax) }),
    ...(flies(player, Banner.DEFENCE) && { def: more(def) }),
    ...(flies(player, Banner.LIFE) && { hp: more(hp) }),
  };
}
