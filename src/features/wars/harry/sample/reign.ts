import { personOf, townsfolk } from '#core/chat/sample/people';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { role, tellAttributes } from '#server/core/records';
import { slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { gradeOf, sectOfFolk } from '../../../sect/state/sample/sects.ts';
import { DayReward } from '../rules.ts';
import { warHours } from './hours.ts';

const { HarryMsgProxy: Tell } = Incoming;

export interface Fighter {
  uid: number;
  name: string;
  fid: number;
  score: number;
}

export const windowNames = warHours.map(([from]) => `harry_${from / 3600}`);
export const windows = (game: GameServer) =>
  Object.fromEntries(
    warHours.map(([openTime, endTime], index) => {
      const tellAll = () => game.players.online().forEach(tellReign);
      return [windowNames[index], { openTime, endTime, opens: tellAll, closes: tellAll }];
    }),
  );

/** A realm's throne, and the last war for it. */
const thrones = slice('harryThrone', () => ({
  fid: 0,
  uid: 0,
  /** Whoever lost has bowed first. */
  admired: 1,
  fighters: [] as Fighter[],
}));

export const own = slice('harry', () => ({
  /** The war in which the score was made, and the boxes that were claimed for it. */
  war: 0,
  /** The second at which he came, if it was on by then. */
  since: 0,
  score: 0,
  boxes: 0,
  /** The last war that is over for him, by the first second of its hours. */
  fought: 0,
  day: DayReward.NONE as number,
  worshipped: 0 as 0 | 1,
}));

const FIRST_SCORE = 900;

/** In a new realm the strongest of a sect holds the throne. */
export function throneOf(realm: Realm) {
  const throne = thrones(realm);
  if (!throne.fid) {
    const fighters = townsfolk(realm)
      .map((one) => ({
        uid: one.id,
        name: one.name,
        fid: sectOfFolk(one),
        score: Math.round(FIRST_SCORE * one.strength ** 2),
      }))
      .filter(({ score }) => score > 0)
      .sort((a, b) => b.score - a.score);
    const [{ uid, fid }] = fighters;
    Object.assign(throne, { uid, fid, fighters });
  }
  return throne;
}

/**
 * The war that is on, if the player hasn't fought in it yet, or the next one. It is over within minutes: whoever comes later
 * in its hours fights another one.
 */
export function nextWar(player: Player): { start: number; end: number } {
  const { fought } = own(player);
  const { game } = player;
  const runs = windowNames
    .map((name) => game.calendar.run(name))
    .map(({ start, end }) =>
      start === fought ? { start: tomorrow(start), end: tomorrow(end) } : { start, end },
    );
  return runs.sort((a, b) => a.start - b.start)[0];
}

const tomorrow = (second: number) => second + DAY_SECONDS;

export function isOn(player: Player): boolean {
  const now = player.game.clock.second();
  const { start, end } = nextWar(player);
  return start <= now && now < end;
}

/** How high the winner's prestige is, and how often he was worshipped. */
export const gradeOfWinner = (player: Player): number => {
  const winner = personOf(player, throneOf(player.realm).uid);
  return winner ? gradeOf(winner, player) : 0;
};

/** The hub shows the time to worship for some seconds longer than it is told. */
const GRACE = 5;

/** Has come so far that the war is open to him. */
export const isGrown = (player: Player) => role(player).chapter >= StaticData.HARRY_CH;

export function tellReign(player: Player): void {
  if (!isGrown(player)) return;
  const throne = throneOf(player.realm);
  const winner = personOf(player, throne.uid);
  const { start } = nextWar(player);
  const { day, worshipped } = own(player);
  player.send(Tell.grid, {
    winner: { fid: throne.fid, name: winner?.name ?? '', b: winner?.body ?? '', w: '' },
    secs: start - GRACE,
    nsecs: start,
    admire_num: throne.admired,
    grade: gradeOfWinner(player),
    an: worshipped || isOn(player) ? 0 : 1,
    dbval: day,
  });
}

/** A mask of nought would say nothing, so a bit behind those of the boxes is always set. */
const SAYS = 2 ** 30;

export function tellBoxes(player: Player): void {
  const { boxes, day } = own(player);
  player.send(Tell.boxRes, { boxv: boxes + SAYS, dbval: day });
}

/** Somebody else has the throne now, or the same one again. */
export function crown(player: Player, fid: number, fighters: Fighter[]): Fighter | undefined {
  const throne = throneOf(player.realm);
  const winner = fighters.find((one) => one.fid === fid);
  Object.assign(throne, { fid, uid: winner?.uid ?? throne.uid, admired: 1, fighters });
  for (const one of player.game.players.online(player.realm.id)) {
    tellReign(one);
    tellAttributes(one);
  }
  return winner;
}
