import { personOf } from '#core/chat/sample/people';
import type { RankVO } from '#core/ranks/records';
import type { Ranking } from '#core/ranks/world';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { openHours } from '#server/core/openHours';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { type Sailor, SHIELD_SEATS, type Trophy } from '../../state/FamilyWarShipInfo.ts';
import { shipTemplate } from '../../state/rules.ts';
import {
  type Family,
  familiesOf,
  familyOf,
  familySlice,
  leaderOf,
  membersOf,
  type Relative,
  relativesOnline,
  WEEK_DAYS,
  weekResults,
} from '../../state/sample/families.ts';
import type { FightRecord } from '../protocol.ts';
import { seatCount, seatsOf, shipOf } from '../rules.ts';
import { resolve } from './resolve.ts';

const { FamilyMsgProxy: Tell, BattleshipMsgProxy: TellFights } = Incoming;

/** Fights that the officers can begin on each day. */
const DAILY = 3;
const REPORTS = 8;
const TROPHIES = 10;
/** What a made-up member gives the ship on a day. */
const DAILY_GIFT = 4;
/** What a fight is worth at least, won or lost, and what an equal opponent adds. */
const SCORE = { won: 60, lost: 15, equal: 60 } as const;

/** A family's ship. */
export const shipSlice = familySlice('ship', () => ({
  grade: 0,
  gp: 0,
  week: 0,
  /** The crew by the keys of their seats. */
  seats: {} as Record<string, number>,
  score: 0,
  fights: 0,
  /** Whom it has met last. */
  met: '',
  /** Ships beaten so far: each has left every member a chest. */
  won: 0,
  trophies: [] as Trophy[],
  reports: [] as FightRecord[],
}));
type Ship = ReturnType<typeof shipSlice>;

/** What ships mean to a player. */
export const sailor = slice('sailor', () => ({
  /** Weekly rewards of this week of the server, a bit each. */
  claimed: 0,
  week: 0,
  /** Chests that are opened, of those that the family has won since the player came. */
  opened: 0,
}));

const fleet = slice('fleet', () => ({ day: 0 }));
/** The places of ships, and what they had learnt. */
export const shipWeeks = weekResults('ship');

export const hours = openHours('battleship', ConfigConst.BATTLESHIP_OPEN_TIME, 'length');

/** Whether a made-up player leads a family: its officers then decide by themselves. */
export const leadsItself = (player: Player, family: Family) => !player.game.players.get(leaderOf(family));

// The crew

const seated = ({ seats }: Ship, members: readonly Relative[]) =>
  Object.entries(seats).flatMap(([key, uid]) => {
    const one = members.find(({ id }) => id === uid);
    return one ? [{ key: Number(key), one }] : [];
  });

const sailorOf = ({ id: uid, name, sex, card, power: cap }: Relative): Sailor => ({
  uid,
  name,
  sex,
  cap,
  head: card.head ?? 1,
  hfrm: card.hfrm ?? 1,
});

/** Made-up members take the free seats, the strongest first. Whoever has left the family leaves his. */
export function enlist(player: Player, family: Family): void {
  const ship = shipSlice(player, family.id);
  for (const [key, uid] of Object.entries(ship.seats)) if (!(uid in family.offices)) delete ship.seats[key];
  const keys = seatsOf(ship.grade).slice(0, seatCount(ship.grade));
  const free = keys.filter(({ key }) => !ship.seats[key]);
  if (!free.length) return;
  const taken = new Set(Object.values(ship.seats));
  const volunteers = membersOf(player, family)
    .filter(({ id, madeUp }) => madeUp && !taken.has(id))
    .sort((a, b) => b.power - a.power);
  for (const { key } of free) {
    const next = volunteers.shift();
    if (next) ship.seats[key] = next.id;
  }
}

/** What a ship and its crew are worth. */
export function strengthOf(player: Player, family: Family) {
  const ship = shipSlice(player, family.id);
  const crew = ship.grade ? seated(ship, membersOf(player, family)) : [];
  const { hull, shield, cannon } = shipOf(ship.grade);
  const powerOf = (isShield: boolean) =>
    crew.reduce((sum, { key, one }) => sum + (key >= SHIELD_SEATS === isShield ? one.power : 0), 0);
  const [val, guard] = [powerOf(false), powerOf(true)];
  return {
    ship,
    val,
    grade: ship.grade,
    players: Object.fromEntries(crew.map(({ key, one }) => [key, sailorOf(one)])),
    cap: Math.round(hull + val + guard),
    hp: Math.round(hull + val * 0.5),
    hd: Math.round(shield + guard * 0.3),
    attack: Math.round(cannon + val * 0.07),
  };
}
type Strength = ReturnType<typeof strengthOf>;

// Experience and grades

export function gather(ship: Ship, amount: number): void {
  ship.gp += amount;
  ship.week += amount;
}

/** Raises a ship if it has learnt enough. */
export function raiseShip(ship: Ship): boolean {
  const { needgp = 0, maxgrade = 0 } = shipTemplate(ship.grade) ?? {};
  if (!ship.grade || ship.grade >= maxgrade || ship.gp < needgp) return false;
  ship.gp -= needgp;
  ship.grade++;
  return true;
}

// Fights

const sideOf = ({ name, badge }: Family, { grade, hp, hd, players }: Strength) => ({
  attr: { grade, hp, hd },
  family: { familyname: name, useBadge: badge },
  players,
});

/** A ship of about the same strength, another one than last time. */
function opponentOf(player: Player, family: Family, own: Strength): Family | undefined {
  const others = Object.values(familiesOf(player.realm))
    .filter((one) => one !== family && Object.keys(shipSlice(player, one.id).seats).length > 0)
    .map((one) => ({ one, gap: Math.abs(Math.log(strengthOf(player, one).cap / own.cap)) }))
    .sort((a, b) => a.gap - b.gap);
  return (others.find(({ one }) => one.id !== own.ship.met) ?? others[0])?.one;
}

/** Lets a family attack, and keeps the report. Nothing while no other ship is on its way. */
export function attack(player: Player, family: Family, rolls: Rolls): FightRecord | undefined {
  const own = strengthOf(player, family);
  const rival = opponentOf(player, family, own);
  if (!rival) return undefined;
  const foe = strengthOf(player, rival);
  const { steps, isWon } = resolve(own, foe, rolls);
  const worth = Math.round(SCORE.equal * Math.min(2, foe.cap / own.cap));
  const score = isWon ? SCORE.won + worth : SCORE.lost;
  const { ship } = own;
  ship.score += score;
  ship.met = rival.id;
  if (isWon) {
    ship.won++;
    ship.trophies = [{ name: rival.name, score }, ...ship.trophies].slice(0, TROPHIES);
  }
  const [atk, def] = [sideOf(family, own), sideOf(rival, foe)];
  const record: FightRecord = {
    warProcess: steps.join('|'),
    score,
    win: isWon ? 1 : 0,
    atkAttr: atk.attr,
    atkFamily: atk.family,
    atkPlayerList: atk.players,
    defAttr: def.attr,
    defFamily: def.family,
    defPlayerList: def.players,
  };
  ship.reports = [...ship.reports, record].slice(-REPORTS);
  return record;
}

/** Whoever comes to a family that leads itself finds a fight to watch. */
export function openingFight(player: Player): void {
  const family = familyOf(player);
  if (!family || !leadsItself(player, family)) return;
  const { grade, reports } = shipSlice(player);
  if (grade && !reports.length) attack(player, family, seededRandom(player.day));
}

export const fightsLeft = (player: Player): number =>
  familyOf(player) && shipSlice(player).grade ? Math.max(0, DAILY - shipSlice(player).fights) : 0;

// Life at sea

/** Lets all ships live up to the player's day. Those that a made-up player leads are built, rise and fight by themselves. */
export function sail(player: Player): void {
  const book = fleet(player.realm);
  const families = Object.values(familiesOf(player.realm));
  for (; book.day < player.day; book.day++) {
    if (book.day && book.day % WEEK_DAYS === 0) endWeek(player, families, book.day / WEEK_DAYS);
    for (const family of families) spendDay(player, family, book.day + 1);
  }
}

function spendDay(player: Player, family: Family, day: number): void {
  const ship = shipSlice(player, family.id);
  // What nobody was there to see in the hours of the fights is fought out now.
  const fightsLeft = DAILY - ship.fights;
  ship.fights = 0;
  const isAlone = leadsItself(player, family);
  if (isAlone && day >= StaticData.BATTLESHIP_DAY) ship.grade ||= 1;
  if (!ship.grade) return;
  const folk = Object.keys(family.offices).filter((id) => !player.game.players.get(Number(id)));
  gather(ship, folk.length * DAILY_GIFT);
  if (isAlone) while (raiseShip(ship));
  enlist(player, family);
  if (!isAlone) return;
  const rolls = seededRandom(day * 1000 + Number(family.id.split('-')[1]));
  // Only families that somebody plays have anybody who may want to read of it.
  const isPlayed = folk.length < Object.keys(family.offices).length;
  for (let fight = 0; fight < fightsLeft; fight++)
    if (isPlayed) attack(player, family, rolls);
    else ship.score += Math.round(rolls.between(SCORE.lost, SCORE.won + SCORE.equal));
}

const ranked = (player: Player, families: readonly Family[]) =>
  families
    .map((family) => ({ family, score: shipSlice(player, family.id).score }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);

function endWeek(player: Player, families: readonly Family[], week: number): void {
  const order = ranked(player, families).map(({ family }) => family);
  const results = families.map((family) => {
    const { week: score } = shipSlice(player, family.id);
    return [family.id, { place: order.indexOf(family) + 1, score }];
  });
  shipWeeks.note(player.realm, week, Object.fromEntries(results));
  for (const { id } of families) Object.assign(shipSlice(player, id), { score: 0, week: 0 });
}

/** The families by their fights of this week. Their leaders stand for them. */
export function ranking(player: Player): Ranking {
  const own = familyOf(player);
  const rows = ranked(player, Object.values(familiesOf(player.realm)));
  const list = rows.map(({ family, score }, index): RankVO & { boss: string } => {
    const leader = personOf(player, leaderOf(family));
    return {
      uid: leader?.id ?? 0,
      name: family.name,
      boss: leader?.name ?? '',
      sex: leader?.sex,
      head: leader?.card.head ?? 1,
      hfrm: leader?.card.hfrm ?? 1,
      score,
      rank: index + 1,
    };
  });
  return {
    list,
    place: rows.findIndex(({ family }) => family === own) + 1,
    score: own ? shipSlice(player).score : 0,
  };
}

// What the client knows

export function tellShip(player: Player): void {
  const family = familyOf(player);
  const own = sailor(player);
  if (!family) {
    player.send(Tell.familyWar, { grade: 0, gp: 0, cap: 0, val: 0, hd: 0, week_gp: 0, status: 0 });
    player.send(Tell.shipPosition, { playList: {}, useList: [] });
    player.send(Tell.battleShip, { awardCount: 0, slist: [] });
    return;
  }
  const { ship, cap, val, hd, players: playList } = strengthOf(player, family);
  const { grade, gp, week: week_gp, won, trophies: slist } = ship;
  player.send(Tell.shipPosition, { playList, useList: Object.values(ship.seats) });
  player.send(Tell.familyWar, {
    grade,
    gp,
    week_gp,
    status: own.claimed,
    ...(grade ? { cap, val, hd } : {}),
  });
  player.send(Tell.battleShip, { awardCount: won - own.opened, slist });
}

export function tellFights(player: Player): void {
  const { end: close_time } = player.game.calendar.run('battleship_1');
  player.send(TellFights.battleshipUpdate, { close_time, challengeCount: fightsLeft(player) });
}

export const tellReports = (player: Player): void =>
  player.send(
    TellFights.message954,
    Object.fromEntries(shipSlice(player).reports.map((content, index) => [index, { content }])),
  );

/** All of the family hear what has changed. */
export function tellCrew(player: Player): void {
  for (const one of relativesOnline(player)) {
    tellShip(one);
    tellFights(one);
  }
}
