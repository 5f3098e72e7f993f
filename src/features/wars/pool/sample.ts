/*
 * Plays the server's side of the peach pool: it reports the pool, waters it and hands out the
 * fruit. Watering and grades belong to the realm, picks to the player. Both carry their day and
 * start over when first read on another, so they are read through poolOf and pickerOf, not from
 * the slices.
 */
import { seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { PEACHES, RIPE } from '../league/rules.ts';
import { isMaster, masterOf } from '../league/sample/court.ts';
import { peachGoods } from '../league/sample.ts';

const Tell = Incoming.WulinLeagueMsgProxy;

/** A made-up master waters the pool at ten. */
export const FOLK_WATER = 10 * 3600;
/** Grades of peaches that nobody has watered, and how many there are. */
const SMALL = 1;
const GREATEST = 4;

const pool = slice('peach_pool', () => ({ day: 0, watered: 0, grades: [] as number[] }));
/** What a player has picked today, a bit for each peach. */
const picker = slice('peaches', () => ({ day: 0, picked: 0 }));

function poolOf(player: Player) {
  const own = pool(player.realm);
  const today = player.game.clock.today();
  if (own.day !== today)
    Object.assign(own, { day: today, watered: 0, grades: Array.from({ length: PEACHES }, () => SMALL) });
  // With a player as master the pool waits for water(). Otherwise the first read from ten o'clock
  // on waters it.
  const isPlayed = !!player.game.players.get(masterOf(player));
  if (!isPlayed && !own.watered && player.game.clock.second() >= today + FOLK_WATER) grow(player, own);
  return own;
}

function grow(player: Player, own: { day: number; watered: number; grades: number[] }): void {
  // The seed is the same whichever player of the realm sets this off.
  const rolls = seededRandom(own.day + player.realm.id);
  own.watered = 1;
  own.grades = own.grades.map(() => SMALL + rolls.index(GREATEST));
}

function pickerOf(player: Player) {
  const own = picker(player);
  const today = player.game.clock.today();
  if (own.day !== today) Object.assign(own, { day: today, picked: 0 });
  return own;
}

export function tellPool(player: Player): void {
  const { grades, watered } = poolOf(player);
  player.send(Tell.yaochiPeachInfo, { ps: grades, rev: pickerOf(player).picked, wc: watered });
}

const secondsOfToday = ({ game: { clock } }: Player) => clock.second() - clock.today();

export function water(player: Player): void {
  const own = poolOf(player);
  if (!isMaster(player) || own.watered || secondsOfToday(player) > RIPE) return;
  grow(player, own);
  // The grades have changed for the whole realm, while each player is told his own picks.
  player.game.players.online(player.realm.id).forEach(tellPool);
}

/** Peaches are counted from 1. */
export function pick(player: Player, peach: number): void {
  const own = pickerOf(player);
  // Peaches 1 and 3 have bits 1 and 4, so picked is 5 after both, and a second try at 3 stops at 5
  // & 4.
  const bit = 1 << (peach - 1);
  if (secondsOfToday(player) < RIPE || own.picked & bit) return;
  own.picked |= bit;
  give(player, peachGoods(poolOf(player).grades[peach - 1]), { show: true });
  tellPool(player);
}
