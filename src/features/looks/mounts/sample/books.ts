import type { Cost } from '#core/goods/enough';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { hasBit, withBits } from '#core/hasBit';
import { rankPlayers } from '#core/ranks/world';
import { Incoming } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { give } from '#server/core/bag';
import { looks } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { leaveWord } from '#server/core/word';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { LookOwner, Numbers } from '../../core/greatState.ts';
import type { GreatLine } from '../../core/sample/greatLine.ts';
import { immortalLine, mountLine } from '../../core/sample/lines.ts';

const { ImmortalMsgProxy: Tell } = Incoming;

/** Lines whose owners are ranked and worshipped, by their rankings. */
const RANKED: Readonly<Record<string, GreatLine | undefined>> = {
  [RankType.nine_super_weap_rank]: immortalLine,
  [RankType.ten_war_ride_rank]: mountLine,
};
const lineOf = (master: number) =>
  Object.entries(RANKED).find(([, line]) => line?.look.master === master) ?? [];

const A_DAY = 5;
/** Of the made-up players so many own the first look of a line, the second and so on. */
const OWNERS = [24, 5, 1, 0, 0];
const RIVALS = 24;
const BEST_GRADE = 8;
const PLACES = 20;

/** Worships left today, and by look a bit for each place that the player has worshipped. */
const worships = slice('worships', () => ({
  left: {} as Record<number, number | undefined>,
  made: {} as Record<number, Numbers | undefined>,
}));

/** The owners of a look, the strongest first. Whoever has left is no owner any more. */
function ownersOf(player: Player, rank: string, line: GreatLine, part: number): LookOwner[] {
  const { raise } = line.look;
  const index = partsOf(raise).indexOf(part);
  const { list } = rankPlayers(
    player,
    `${rank}_${part}`,
    (one) => line.powerOf(one, part),
    ({ strength }) => {
      if (1 - strength >= (OWNERS[index] ?? 0) / RIVALS) return 0;
      return attributesAt(raise, part, Math.ceil(BEST_GRADE * strength))?.p1 ?? 0;
    },
  );
  return list.map((owner, place) => {
    const known = player.game.players.get(Number(owner.uid));
    return { ...owner, rank: place + 1, type: rank, ...(known && { spirit: looks(known).spirit }) };
  });
}

export function tellRank(player: Player, rank: string): void {
  const line = Object.hasOwn(RANKED, rank) && RANKED[rank];
  if (!line) return;
  const ranks = Object.fromEntries(
    partsOf(line.look.raise).map((part) => [part, ownersOf(player, rank, line, part)]),
  );
  player.send(Tell.nineRankInfo, line === mountLine ? { tenMountkRankDic: ranks } : { nineRankDic: ranks });
}

/** Tells the worships that are left, and those made. */
export function tellWorships(player: Player): void {
  const { left, made } = worships(player);
  for (const { look } of [immortalLine, mountLine]) {
    const count = left[look.master] ?? A_DAY;
    const masks = made[look.master] ?? {};
    if (look === immortalLine.look)
      player.send(Tell.nineRankInfo, { nineWc: count, nineHavedWorship: masks });
    else {
      const told = partsOf(look.raise).map((part) => [`use_${part}`, masks[part] ?? 0]);
      player.send(Tell.tenMountWorshipInfo, { wc: count, ...Object.fromEntries(told) });
    }
  }
}

/** Worships an owner, once a day. A real one becomes stronger by it. */
export function worship(player: Player, master: number, part: number, uid: number, place: number): void {
  const [rank = '', line] = lineOf(master);
  if (!line) return;
  const owner = ownersOf(player, rank, line, part)[place - 1];
  const { left, made } = worships(player);
  const masks = made[master] ?? {};
  const count = left[master] ?? A_DAY;
  const isDone = hasBit(masks[part] ?? 0, place - 1);
  if (Number(owner?.uid) !== uid) {
    player.notice('rank_has_changed');
    tellRank(player, rank);
    return;
  }
  if (uid === player.id || !count || isDone || place > PLACES) {
    player.notice(count ? 'nineimmortal15' : 'nineimmortal13');
    return;
  }
  left[master] = count - 1;
  made[master] = { ...masks, [part]: withBits(masks[part] ?? 0, [place - 1]) };
  const worshipped = player.game.players.get(uid);
  if (worshipped) {
    line.worshipped(worshipped, part);
    const look = String(templateOf(line.look.raise, part)?.name);
    leaveWord(worshipped, 'looks_worshipped', player.name, inTongueOf(worshipped, look));
  }
  tellWorships(player);
}

/** A new day brings new worships, and others have worshipped the player: the more, the higher he stands. */
export function beginDay(player: Player): void {
  Object.assign(worships(player), { left: {}, made: {} });
  for (const [rank, line] of Object.entries(RANKED)) {
    if (!line) continue;
    const grades = line.gradesOf(player);
    for (const part of partsOf(line.look.raise).filter((one) => grades[one])) {
      const place = ownersOf(player, rank, line, part).findIndex(({ uid }) => Number(uid) === player.id);
      if (place >= 0) line.worshipped(player, part, Math.ceil(Math.max(PLACES - place, 1) / 5));
    }
  }
  tellWorships(player);
  tellCamp(player);
}

/** The day on which the player last took the prize of the camp's master. */
const award = slice('mountCamp', () => ({ day: 0 }));

/** The strongest rider is the master of the camp. */
function masterOf(player: Player) {
  const [first] = rankPlayers(
    player,
    'ten_war_ride_camp',
    (one) => mountLine.attributes(one).cap,
    ({ strength }) => Math.round(3000 * strength),
  ).list;
  return first;
}

export function tellCamp(player: Player): void {
  const master = masterOf(player);
  if (!master) return;
  const { uid, name, sex = 1, b = '', score } = master;
  const isOwn = player.id === Number(uid);
  const tenMountCampinfo = {
    count: 0,
    masterCount: 0,
    damage: 0,
    stage: [],
    masterId: uid,
    masterCap: score,
    masterAward: isOwn && award(player).day === player.day ? 1 : 0,
    masterMsg: { name, b, sex, m: isOwn ? looks(player).m : 'mount_wuxian' },
  };
  player.send(Tell.nineRankInfo, { tenMountCampinfo });
}

/** Gives the master the prize of the day. Whoever isn't the master any more hears who is. */
export function rewardMaster(player: Player, prize: Cost): void {
  if (Number(masterOf(player)?.uid) === player.id && award(player).day !== player.day) {
    award(player).day = player.day;
    give(player, prize, { show: true });
  }
  tellCamp(player);
}
