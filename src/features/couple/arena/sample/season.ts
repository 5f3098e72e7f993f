import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS, dayStart, weekday } from '#core/time/dayStart';
import { WEEK_SECONDS } from '#core/time/windowState';
import { sendMail } from '#server/core/mailBook';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { madeUpCouples, personOf } from '../../core/sample/couples.ts';
import { arenaWindow, COUPLE_BOX, DAN_BOX, danOf, PERSONAL_BOX, readParams, rewardOf } from '../rules.ts';
import { coupleLetter, danLetter, ownLetter } from './templates.ts';

// The weeks of the arena at the sample server: who has entered, and how all stand.

/** What a player has done in a week. */
interface Part {
  /** The second with which it began. */
  week: number;
  /** Whom the player has entered with; 0 before that, and after a divorce. */
  partner: number;
  /** His own points, and those that he has won for the two. */
  solo: number;
  couple: number;
}

const fresh = (week: number): Part => ({ week, partner: 0, solo: 0, couple: 0 });

export const arena = slice('cpArena', () => ({
  /** Where a player has weeks of his own: a second with which one of them began. */
  own: 0,
  now: fresh(0),
  last: fresh(0),
  /** Challenges, those bought today, and since when the next one is waited for. */
  tries: readParams().maxCount,
  bought: 0,
  since: 0,
  /** The second of the last free look for other rivals, and who they are. */
  refreshed: 0,
  rivals: [] as number[],
  /** Dans whose rewards were taken. */
  dans: 0,
  /**
   * The couple that is being fought with its score, in which week and since when, and whether a blow has fallen. Either
   * couple may part meanwhile.
   */
  fight: { rivals: 0, week: 0, from: 0, begun: false, score: 0 },
  /** What the two of each side had together when it began. */
  powers: { own: 0, rival: 0 },
}));

/** Who has entered, by week: nobody looks through all roles for them. */
const entrants = slice('cpArenaEntrants', () => ({ weeks: {} as Record<number, number[]> }));

/** Weeks of which it is known who has entered. */
const KEPT = 26;

/** Every couple begins a week with so many points. The strongest made-up one ends it with so many more. */
const START = 500;
const REACH = 4500;

export interface Couple {
  id: number;
  two: readonly [number, number];
  score: number;
}

const byScore = (one: { score: number }, other: { score: number }) => other.score - one.score;

function weekOf(player: Player): number {
  const now = player.game.clock.second();
  const monday = dayStart(now) - (weekday(now) - 1) * DAY_SECONDS;
  const { own } = arena(player);
  return own ? own + Math.floor((now - own) / WEEK_SECONDS) * WEEK_SECONDS : monday;
}

/** The player's part in this week. With a new one the prizes of the last come by mail. */
export function season(player: Player): Part {
  const book = arena(player);
  const week = weekOf(player);
  if (book.now.week !== week) {
    const past = book.now;
    if (past.partner || past.solo) settle(player, past);
    Object.assign(book, { last: past, now: fresh(week), dans: 0, rivals: [] });
    // Only one past week is kept: a partner who stays away for longer is paid while both halves of it are known.
    const partner = player.game.players.get(past.partner);
    if (partner) season(partner);
  }
  return book.now;
}

export function enter(player: Player, partner: number): void {
  const part = season(player);
  part.partner = partner;
  const { weeks } = entrants(player.realm);
  weeks[part.week] = [...new Set([...(weeks[part.week] ?? []), player.id])];
  // Whoever comes back after months is paid by them.
  for (const week of Object.keys(weeks).map(Number))
    if (week < part.week - KEPT * WEEK_SECONDS) delete weeks[week];
}

const partsOf = (realm: Realm, week: number): (Part & { id: number })[] =>
  (entrants(realm).weeks[week] ?? []).flatMap((id) => partOf(realm, id, week) ?? []);

function partOf({ game }: Realm, id: number, week: number): (Part & { id: number }) | undefined {
  const role = game.players.get(id);
  const book = role && arena(role);
  const part = book && [book.now, book.last].find((one) => one.week === week);
  return part && { ...part, id };
}

/** What those have won for a couple who live on another server than their partner. */
function partsAbroad(realm: Realm, here: readonly (Part & { id: number })[], week: number): typeof here {
  const ids = new Set(here.map(({ id }) => id));
  return here.flatMap(({ id, partner }) => {
    const other = ids.has(partner) ? undefined : partOf(realm, partner, week);
    return other?.partner === id ? other : [];
  });
}

/** How much of the arena's time in a week has passed, from 0 to 1. */
function passed(week: number, now: number): number {
  const { window } = arenaWindow(week, now);
  return window ? Math.min(1, Math.max(0, (now - week - window.st) / window.ct)) : 0;
}

const reach = (strength: number, share: number) => Math.round(REACH * strength ** 1.5 * share);

/** All couples of a week, the first one first. */
export function couplesOf({ realm }: Player, week: number): Couple[] {
  const share = passed(week, realm.game.clock.second());
  const played = new Map<number, Couple>();
  const here = partsOf(realm, week);
  for (const { id, partner, couple } of [...here, ...partsAbroad(realm, here, week)]) {
    if (!partner) continue;
    const [first, second] = [id, partner].sort((a, b) => a - b);
    const known = played.get(first) ?? { id: first, two: [first, second] as const, score: START };
    known.score += couple;
    played.set(first, known);
  }
  const madeUp = madeUpCouples(realm).map(
    ([one, other]): Couple => ({
      id: one.id,
      two: [one.id, other.id],
      score: START + reach((one.strength + other.strength) / 2, share),
    }),
  );
  return [...played.values(), ...madeUp].sort(byScore);
}

export const isOwn =
  ({ id }: Player) =>
  ({ two }: Couple) =>
    two.includes(id);

/** All players of a week who have won something. */
export function playersOf({ realm }: Player, week: number): { uid: number; name: string; score: number }[] {
  const share = passed(week, realm.game.clock.second());
  const played = partsOf(realm, week).map(({ id: uid, solo: score }) => ({
    uid,
    score,
    name: realm.game.players.get(uid)?.name ?? '',
  }));
  const madeUp = madeUpCouples(realm)
    .flat()
    .map(({ id: uid, name, strength }) => ({
      uid,
      name,
      score: Math.round(reach(strength, share) / 2),
    }));
  return [...played, ...madeUp].filter(({ score }) => score > 0).sort(byScore);
}

/** Who has won the last week; nobody where the arena had not opened yet. */
export function championsOf(player: Player): Couple | undefined {
  const last = season(player).week - WEEK_SECONDS;
  const opened = dayStart(player.opened) + (StaticData.CP_ARENA_OPEN - 1) * DAY_SECONDS;
  return last + WEEK_SECONDS > opened ? couplesOf(player, last)[0] : undefined;
}

const prizeOf = (box: number, kind: number) => amountsOf(TemplateManager.getPreviewByTypeId(box, kind));

function settle(player: Player, { week, solo }: Part): void {
  const couple = couplesOf(player, week).findIndex(isOwn(player)) + 1;
  const own = playersOf(player, week).findIndex(({ uid }) => uid === player.id) + 1;
  const awards = [
    [RankType.COUPLES_SPORT_RANK, couple, COUPLE_BOX, coupleLetter],
    [RankType.COUPLES_SPORT_PERSINAL_RANK, own, PERSONAL_BOX, ownLetter],
  ] as const;
  for (const [rankType, place, box, letter] of awards) {
    const kind = place ? rewardOf(rankType, place) : 0;
    if (kind) sendMail(player, { ...letter, params: [place], goods: prizeOf(box, kind) });
  }
  for (let dan = arena(player).dans + 1; dan <= danOf(solo); dan++)
    sendMail(player, { ...danLetter, goods: prizeOf(DAN_BOX, dan) });
}

/** The name of somebody in a ranking. */
export const nameOf = (player: Player, uid: number): string => personOf(player, uid)?.name ?? '';
