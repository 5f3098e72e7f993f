import { personOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit, withBits } from '#core/hasBit';
import type { RankVO } from '#core/ranks/records';
import { dressOf, type Ranking, rankPlayers, withoutAsker } from '#core/ranks/world';
import { seededRandom } from '#core/seededRandom';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { DAY_SECONDS } from '#core/time/dayStart';
import { NOT_ADMITTED } from '#scene/waitingFight';
import type { TimeWindow } from '#server/Calendar';
import { give, pay } from '#server/core/bag';
import { foeOf } from '#server/core/foes';
import { sendLeft, sendMail } from '#server/core/mailBook';
import type { Foe } from '#server/core/mapRoom';
import { role } from '#server/core/records';
import { leaveRoom, rankingOf, roomOf } from '#server/core/rooms';
import { defineWorld, slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { whole } from '#server/values';
import {
  familiesOf,
  familyOf,
  familyOfFolk,
  familySlice,
  folkAround,
  isMember,
  relativesOnline,
} from '../../family/state/sample/families.ts';
import { Kind, matchRules } from '../fairyland/rules.ts';
import { isOn, mondayOf, Phase, phaseTimes, type Week } from './phases.ts';
import {
  ARK_MAP,
  ARK_RANK,
  Camp,
  campOf,
  commons,
  HEROES_RANK,
  type IcePlayer,
  InvadeOp,
  inspiration,
  isBossWave,
  MOST_INSPIRATIONS,
  oddsOf,
  offsets,
  stake,
  WAVE_PREVIEW,
  WAVE_RANK,
  WAVE_STEPS,
  WORSHIP_PREVIEW,
  WORSHIPS,
} from './rules.ts';
import { demons, lost, won } from './sample.ts';

const { DemonsInvadeMsgProxy: Ask } = Outgoing;
const { DemonsInvadeMsgProxy: Tell } = Incoming;

/** So many go to war. */
const FIGHTERS = 20;
const REVIVAL = 8;
/** On a podium after the war. */
const HEROES = 3;
const COMPANY = 3;
/** Of the first wave, in lives of an ordinary boss; each is so much stronger than the one before. */
const WAVE = { demons: 3, lives: 0.1, boss: 0.6, stronger: 1.05 } as const;
/** How many people back a camp in a week, and how often those who watch hear of it. */
const BACKERS = 160;
const WATCH_MS = 5000;
/** Seconds from the search for a match to its first blow, at most. */
const GATHERING = 120;

const own = slice('ark', () => ({
  week: 0,
  score: 0,
  /** The rewards that the player has for waves, a bit each, and the week in which they were held. */
  claims: { week: 0, bits: 0 },
  supports: [0, 0] as [red: number, blue: number],
  /** As they stood with the last support. */
  odds: [0, 0] as [red: number, blue: number],
  worships: 0,
  fought: false,
  /** He has ended a match that counts for the camps. */
  counted: false,
  inspired: 0,
  /** The end of the siege for which the player is inspired. */
  siege: 0,
  /** Hours of the week that somebody has moved for himself. */
  hours: null as number[] | null,
}));
const houses = familySlice('ark', () => ({
  week: 0,
  wave: 0,
  from: 0,
  /** The last waves of earlier weeks, for members who come back later. */
  past: {} as Record<number, number>,
}));
const realms = slice('arkWar', () => ({
  week: 0,
  supports: [0, 0],
  hero: 0,
  heroWeek: 0,
  camp: 0,
  score: 0,
  /** What the camps have won in the war of each week. */
  wars: {} as Record<number, { matches: [red: number, blue: number]; points: [red: number, blue: number] }>,
  /** The camps that have won the wars. */
  winners: {} as Record<number, number>,
}));

const weekOf = (player: Player) => ({
  now: player.game.clock.second(),
  offsets: own(player).hours ?? offsets(),
  isNew: true,
});
const isPhase = (player: Player, phase: number) => isOn(phase, weekOf(player));
/** From then on it is settled who has won the war: matches that began in time are over, too. */
const settledAt = (week: Week) => phaseTimes(Phase.WAR, week)[1] + GATHERING + matchRules().lasts;
/** Whether it is for the whole realm, in the week of that second. */
const isSettled = (realm: Realm, now: number) =>
  realm.game.clock.second() >= settledAt({ now, offsets: offsets() });

/** What belongs to a week begins anew on Monday. */
function bookOf(player: Player) {
  const book = own(player);
  const week = mondayOf(player.game.clock.second());
  if (book.week !== week) {
    if (book.week) payOut(player);
    const fresh = {
      score: 0,
      supports: [0, 0],
      odds: [0, 0],
      worships: 0,
      fought: false,
      counted: false,
    };
    Object.assign(book, { week, ...fresh });
  }
  return book;
}

function houseOf(player: Player, family?: string) {
  const house = houses(player, family);
  const week = mondayOf(player.game.clock.second());
  if (house.week < week) {
    if (house.wave) house.past[house.week] = house.wave;
    Object.assign(house, { week, wave: 0, from: 0 });
  }
  return house;
}

/** The last wave that a family has held in a week. Of one that is over ask with the clock set back. */
function heldWave(player: Player, family?: string): number {
  const { week, wave, past } = houseOf(player, family);
  const asked = mondayOf(player.game.clock.second());
  return asked === week ? wave : (past[asked] ?? 0);
}

function claimedOf(player: Player): number {
  const { week, bits } = own(player).claims;
  return week === mondayOf(player.game.clock.second()) ? bits : 0;
}

// Who goes to war

function fighters(player: Player): Ranking & { list: IcePlayer[] } {
  const { list, place, score } = rankPlayers(
    player,
    RankType.ICE_FIRE_PERSON_RANK,
    (one) => Math.floor(bookOf(one).score),
    ({ strength }) => Math.floor(1500 * strength ** 1.5),
  );
  const seated = list.slice(0, FIGHTERS).map((one) => seat(player, one));
  return { list: seated, place: place <= FIGHTERS ? place : 0, score };
}

/** Somebody of a ranking, with his power and his family. */
function seat(player: Player, one: RankVO): IcePlayer {
  const person = personOf(player, Number(one.uid));
  const family = person?.role ? familyOf(person.role) : familyOfFolk(player.realm, Number(one.uid));
  return {
    ...one,
    ...(person?.card as object),
    score: one.score,
    cap: person?.power,
    familyname: family?.name,
  };
}

function familyRanking(player: Player): Ranking {
  const ownFamily = familyOf(player);
  const list = Object.values(familiesOf(player.realm))
    .map((family) => ({ uid: family.id, name: family.name, score: wavesOf(player, family.id) }))
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score)
    .map((one, index) => ({ ...one, rank: index + 1 }));
  const me = list.find(({ uid }) => uid === ownFamily?.id);
  return { list, place: me?.rank ?? 0, score: me?.score ?? 0 };
}

/** Families without players hold the ark, too, as well as their grade lets them. */
function wavesOf(player: Player, family: string): number {
  const { wave } = houseOf(player, family);
  const [start, end] = phaseTimes(Phase.SIEGE, weekOf(player));
  const share = Math.min(1, Math.max(0, (player.game.clock.second() - start) / (end - start)));
  const { grade = 1 } = familiesOf(player.realm)[family] ?? {};
  return wave || family === familyOf(player)?.id ? wave : Math.floor(9 * grade * share);
}

// Supports

/** What all have staked on the camps, made-up players among them. */
function supportsOf(player: Player): [red: number, blue: number] {
  const { realm } = player;
  const book = realms(realm);
  const week = mondayOf(player.game.clock.second());
  if (book.week !== week) Object.assign(book, { week, supports: [0, 0] });
  const [start, end] = phaseTimes(Phase.SUPPORT, weekOf(player));
  const share = Math.min(1, Math.max(0, (player.game.clock.second() - start) / (end - start)));
  const [red, blue] = [Camp.RED, Camp.BLUE].map((camp) => oddsOf(camp, fighters(player).list));
  // Most trust the stronger one.
  const ofRed = red && blue ? blue / (red + blue) : 0.5;
  const others = [ofRed, 1 - ofRed].map((part) => Math.floor(BACKERS * share * part));
  return [others[0] + book.supports[0], others[1] + book.supports[1]];
}

function support(player: Player, camp: number): void {
  const book = bookOf(player);
  const cost = stake();
  const { list } = fighters(player);
  const odds = [Camp.RED, Camp.BLUE].map((one) => oddsOf(one, list)) as [number, number];
  const left = commons().supports - book.supports[0] - book.supports[1];
  if (!isMember(player)) player.notice('dragoncraft52');
  else if (isPhase(player, Phase.WAR)) player.notice('demonsinvade29');
  else if (!isPhase(player, Phase.SUPPORT)) player.notice('demonsinvade25');
  else if (!odds.every(Boolean)) player.notice('demonsinvade26');
  else if (left <= 0) player.notice('demonsinvade18');
  else if (!cost || !pay(player, cost)) player.notice('public015');
  else {
    book.supports[camp - 1]++;
    book.odds = odds;
    supportsOf(player);
    realms(player.realm).supports[camp - 1]++;
    tell(player);
  }
}

/**
 * Who has won the war of a week that is over: the camp with more matches, and of equals the one with more points. Where
 * nobody fought it is mostly the stronger one.
 */
function winnerOf(realm: Realm, week: number, odds: readonly number[]): number {
  const { wars, winners } = realms(realm);
  const { matches, points } = wars[week] ?? noWar();
  const lead = matches[0] - matches[1] || points[0] - points[1];
  const winner = winners[week] ?? (lead ? (lead > 0 ? Camp.RED : Camp.BLUE) : byLot(realm, week, odds));
  // Somebody whose hours were moved asks while the others still fight.
  if (isSettled(realm, week)) winners[week] = winner;
  return winner;
}

function byLot({ id }: Realm, week: number, [red = 1, blue = 1]: readonly number[]): number {
  // The stronger one has the lower odds.
  return seededRandom(week + id).roll() < blue / (red + blue || 1) ? Camp.RED : Camp.BLUE;
}

const noWar = () => ({ matches: [0, 0] as [number, number], points: [0, 0] as [number, number] });

/** Whoever leaves a match may look for another one, but nobody goes on until his camp has won. */
function noteMatch(players: readonly Player[], [red, blue]: readonly [red: number, blue: number]): void {
  const books = players.map(bookOf);
  // One that somebody left before anything had happened is none.
  if (!(red || blue) || books.every(({ counted }) => counted)) return;
  for (const book of books) book.counted = true;
  const { realm } = players[0];
  const { wars } = realms(realm);
  const week = mondayOf(realm.game.clock.second());
  wars[week] ??= noWar();
  const { matches, points } = wars[week];
  points[0] += red;
  points[1] += blue;
  if (red !== blue) matches[red > blue ? 0 : 1]++;
}

function payOut(player: Player): void {
  const { supports, odds, week } = own(player);
  const cost = stake();
  if (!cost || !(supports[0] + supports[1])) return;
  const winner = winnerOf(player.realm, week, odds);
  const count = Math.trunc(cost.count * odds[winner - 1] * supports[winner - 1]);
  const { title, text } = count ? won : lost;
  const goods = count ? [{ tid: cost.tid, count }] : [];
  sendMail(player, { title: String(title), text: String(text), goods });
  Object.assign(own(player), { supports: [0, 0] });
}

/** The best fighter of the camp that has won the last war. */
function heroOf(player: Player) {
  const { realm, game } = player;
  const book = realms(realm);
  const now = game.clock.second();
  const week = isSettled(realm, now) ? mondayOf(now) : mondayOf(now) - 7 * DAY_SECONDS;
  const { list } = fighters(player);
  if (book.heroWeek !== week) {
    const odds = [Camp.RED, Camp.BLUE].map((camp) => oddsOf(camp, list));
    const camp = winnerOf(realm, week, odds);
    const hero = list.find((_, index) => campOf(index + 1) === camp);
    Object.assign(book, { heroWeek: week, hero: hero?.uid ?? 0, camp, score: hero?.score ?? 0 });
  }
  // On Monday his score is gone, and with it his place.
  const { role: played, madeUp } = personOf(player, book.hero) ?? {};
  const who = played ?? madeUp;
  const { camp, score } = book;
  return who && { ...seat(player, { ...dressOf(who), rank: 1, score }), camp };
}

/** He, and the next best of his camp. */
function heroesOf(player: Player): Ranking {
  const hero = heroOf(player);
  const { list } = fighters(player);
  const camp = list.filter(({ uid }, index) => uid !== hero?.uid && campOf(index + 1) === hero?.camp);
  const heroes = hero ? [hero, ...camp].slice(0, HEROES) : [];
  return withoutAsker(heroes.map((one, index) => ({ ...one, rank: index + 1 })));
}

function worship(player: Player): void {
  const book = bookOf(player);
  if (!isPhase(player, Phase.WORSHIP) || book.worships >= WORSHIPS || !heroOf(player)) return;
  book.worships++;
  give(player, TemplateManager.getPreviewByKey(WORSHIP_PREVIEW), { show: true });
  tell(player);
}

// What a player hears

function tell(player: Player): void {
  const book = bookOf(player);
  if (player.game.clock.second() >= settledAt(weekOf(player))) payOut(player);
  if (!isMember(player)) return;
  const [red, blue] = supportsOf(player);
  const hero = heroOf(player);
  const { place: order } = fighters(player);
  if (book.hours)
    player.send(Incoming.CommonMsgProxy.configTemp, { [ConfigConst.ICE_FIRE_SONG_TIME]: book.hours.join() });
  player.send(Tell.demonsIWorship, hero ?? {});
  player.send(Tell.demonsIPlayer, {
    red,
    blue,
    order,
    over: Number(book.fought),
    myRed: book.supports[0],
    myBlue: book.supports[1],
    canCount: commons().supports - book.supports[0] - book.supports[1],
    wCount: WORSHIPS - book.worships,
    status: Number(!!hero),
    wave: heldWave(player),
    claimed: claimedOf(player),
  });
}

/** Those who look at the camps see them grow. */
const watchers = new WeakMap<Player, () => void>();

function watch(player: Player, isWatching: boolean): void {
  watchers.get(player)?.();
  watchers.delete(player);
  if (!isWatching) return;
  const tellSupports = () => {
    const [red, blue] = supportsOf(player);
    if (player.session) player.send(Tell.demonsISupper, { red, blue });
    else watch(player, false);
  };
  watchers.set(player, player.game.clock.every(WATCH_MS, tellSupports));
  tellSupports();
}

/** The steps whose rewards wait. */
const stepsLeft = (player: Player, family?: string): number[] =>
  WAVE_STEPS.flatMap((wave, index) =>
    heldWave(player, family) >= wave && !hasBit(claimedOf(player), index) ? index + 1 : [],
  );

const goodsOf = (step: number) => TemplateManager.getPreviewByTypeId(WAVE_PREVIEW, step);

function noteClaims(player: Player, steps: readonly number[]): void {
  const week = mondayOf(player.game.clock.second());
  const bits = withBits(
    claimedOf(player),
    steps.map((step) => step - 1),
  );
  own(player).claims = { week, bits };
}

/** Whoever leaves a family takes along what he has held the ark for, and holds it no longer. */
function part(player: Player, family: string): void {
  const { map } = roomOf(player) ?? {};
  if (map?.type === ARK_MAP) {
    leaveRoom(player);
    player.send(NOT_ADMITTED, map.mapId);
  }
  const steps = stepsLeft(player, family);
  noteClaims(player, steps);
  sendLeft(player, steps.map(goodsOf).join('|'), 'ark_title');
}

function claim(player: Player, step: number): void {
  if (!stepsLeft(player).includes(step)) return;
  noteClaims(player, [step]);
  give(player, goodsOf(step), { show: true });
  tell(player);
}

// The siege

/** How many demons of the wave are left to whom. */
const alive = new WeakMap<Player, { level: number; left: number; all: number }>();

function waveOf(player: Player, level: number): Foe[] {
  const strength = WAVE.stronger ** level;
  const isBoss = isBossWave(level);
  const { name, res } = demons[(isBoss ? 2 : 0) + (Math.ceil(level / (isBoss ? 10 : 1)) % 2)];
  const foe = foeOf({ name, res }, role(player).chapter, (isBoss ? WAVE.boss : WAVE.lives) * strength);
  return Array.from({ length: isBoss ? 1 : WAVE.demons }, () => foe);
}

/** They last for a whole siege, also for whoever leaves the ark and comes back. */
function inspirationsOf(player: Player): number {
  const book = own(player);
  const [, end] = phaseTimes(Phase.SIEGE, weekOf(player));
  if (book.siege !== end) Object.assign(book, { siege: end, inspired: 0 });
  return book.inspired;
}

/** Whoever comes in the middle of a wave sees how it stands, and all of the family what he adds to their strength. */
function join(player: Player): void {
  const room = roomOf(player);
  if (room?.map.type !== ARK_MAP) return;
  const others = relativesOnline(player).filter((one) => one !== player && roomOf(one) === room);
  const wave = others.map((one) => alive.get(one)).find(Boolean);
  if (wave) alive.set(player, { ...wave });
  for (const one of [player, ...others]) tellSiege(one);
}

function tellSiege(player: Player): void {
  const { level, left, all } = alive.get(player) ?? { level: 1, left: 0, all: 0 };
  const room = roomOf(player);
  const relatives = relativesOnline(player).filter((one) => roomOf(one) === room).length;
  player.send(Tell.demonsIPve, {
    familyNum: relatives + Math.min(COMPANY, folkAround(player).length),
    addStatus: inspirationsOf(player),
    curLevel: level,
    aliveNum: left,
    maxNum: all,
  });
}

const siegeLeft = (player: Player): number =>
  phaseTimes(Phase.SIEGE, weekOf(player))[1] - player.game.clock.second();

/** Moves the week so that one of its parts has just begun. */
function moveWeek(player: Player, part: number): void {
  const now = player.game.clock.second();
  const hours = offsets();
  const moved = now - 1 - mondayOf(now) - hours[part];
  Object.assign(bookOf(player), { hours: hours.map((hour) => hour + moved), score: 900 });
}

function over(player: Player): void {
  const { level = 1 } = alive.get(player) ?? {};
  const { list } = rankingOf(player);
  const rankList = list.map(({ rank, name, score: damage }) => ({ rank, name, damage }));
  player.send(Tell.demonsIPveRank, { rankList, level });
  tell(player);
}

/** An hour of the week at which all hear that something begins or ends. */
function hour(game: GameServer, from: number, to: number): TimeWindow {
  const day = Math.floor(from / DAY_SECONDS);
  const call = () => game.players.online().forEach(tell);
  const [openTime, endTime] = [from - day * DAY_SECONDS, to - day * DAY_SECONDS];
  // Hours that were moved may lie in the week before.
  const weekday = (((day % 7) + 7) % 7) + 1;
  return { openTime, endTime, week: [weekday], opens: call, closes: call };
}

export default defineWorld({
  windows: (game) => {
    const [siege = 0, siegeEnd = 0, war = 0, end = 0] = offsets();
    return {
      ark_siege: hour(game, siege, siegeEnd),
      ark_war: hour(game, war, end),
      ark_settled: hour(game, end, end + GATHERING + matchRules().lasts),
    };
  },
  /** `ark:0` lets the siege begin now, `ark:1` the supports, `ark:2` the camp war. */
  starts: { ark: (player, part) => moveWeek(player, whole(Number(part), 0, 2)) },
  login: { counters: tell },
  lapses: {
    ark: {
      name: 'ark_title',
      until: (player) => mondayOf(player.game.clock.second()) + 7 * DAY_SECONDS - 1,
      left: (player) => stepsLeft(player).map(goodsOf).join('|'),
    },
  },
  newDay: tell,
  familied(player, former) {
    if (former) part(player, former);
    if (isMember(player)) tell(player);
    // Nothing there calls whoever has no family.
    else player.send(Tell.demonsIPlayer, { order: 0, wCount: 0, status: 0, wave: 0 });
  },
  rankings: {
    [RankType.ICE_FIRE_PERSON_RANK]: fighters,
    [WAVE_RANK]: familyRanking,
    [HEROES_RANK]: heroesOf,
    [ARK_RANK]: rankingOf,
  },
  matchKinds: {
    [Kind.INVASION]: {
      refusal: (player) => {
        if (!isPhase(player, Phase.WAR) || bookOf(player).fought) return 'public035';
        return fighters(player).place ? undefined : 'demonsinvade21';
      },
      sideOf: (player) => campOf(fighters(player).place),
      ended: noteMatch,
      over: (player) => {
        bookOf(player).fought = true;
        tell(player);
      },
    },
  },

  requests: {
    [Ask.sendDemonsILike]: (player, operation, value) => {
      const asked = whole(operation, InvadeOp.SUPPORT, InvadeOp.CLAIM);
      if (asked === InvadeOp.SUPPORT) support(player, whole(value, Camp.RED, Camp.BLUE));
      else if (asked === InvadeOp.WORSHIP) worship(player);
      else claim(player, whole(value, 1, WAVE_STEPS.length));
    },
    [Ask.sendAttentionSuper]: (player, _kind, operation) => watch(player, operation === 1),
    [Ask.sendDemonsIInspire]: (player) => {
      if (roomOf(player)?.map.type !== ARK_MAP || inspirationsOf(player) >= MOST_INSPIRATIONS) return;
      if (pay(player, inspiration)) own(player).inspired++;
      else player.notice('moneyType6');
      tellSiege(player);
    },
  },

  rooms: {
    [ARK_MAP]: {
      passes: true,
      lasts: siegeLeft,
      revival: REVIVAL,
      shared: (player) => familyOf(player)?.id ?? 0,
      company: (player) => folkAround(player).slice(0, COMPANY),
      equal: true,
      refusal(player) {
        if (!isMember(player)) return 'dragoncraft52';
        return isPhase(player, Phase.SIEGE) ? undefined : 'ark_quiet';
      },
      foes(player, _map, pass) {
        const house = houseOf(player);
        if (pass === 1) house.from = house.wave;
        const level = house.from + pass;
        return level > commons().lastWave ? [] : waveOf(player, level);
      },
      passed(player, _map, { pass }) {
        const house = houseOf(player);
        const level = house.from + pass;
        if (house.wave < level - 1) {
          house.wave = level - 1;
          // Its rewards can be had at once, wherever a member is.
          for (const one of relativesOnline(player)) one.send(Tell.demonsIPlayer, { wave: house.wave });
        }
        const all = isBossWave(level) ? 1 : WAVE.demons;
        alive.set(player, { level, left: all, all });
        tellSiege(player);
      },
      fell(player) {
        const wave = alive.get(player);
        if (wave) wave.left = Math.max(0, wave.left - 1);
        tellSiege(player);
      },
      came: (player) => {
        bookOf(player);
        player.game.clock.after(0, () => join(player));
      },
      struck(_player, { player }, { attr }, taken) {
        if (player) bookOf(player).score += (20 * taken) / attr.maxhp;
      },
      reward: () => [],
      won: over,
      lost: tell,
    },
  },
});
