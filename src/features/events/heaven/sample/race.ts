import { type Amount, amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { madeUpPlayers } from '#server/core/madeUpPlayers';
import { sendLeft } from '#server/core/mailBook';
import { templates } from '#server/core/templates';
import { slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { boxIdOf, isClaimable, rewardKey, TARGETS } from '../TreasureHeavenVO.ts';
import { WAVES } from './prizes.ts';

// The race for treasure: rounds through the day, in which made-up players run along.

const HOUR = 3600;
const ROUND_HOURS = 3.5;
const STARTS = [0, 4, 8, 12, 16, 20];
const RIVALS = 24;
/** What the best of them gathers in a round. */
const FURTHEST = 2600;

const nameOf = (rounds: number) => `treasure_heaven_${rounds}`;

const races = slice('treasureHeaven', () => ({
  /** The second at which the player's round began; 0 once it is paid out. */
  start: 0,
  end: 0,
  wave: 1,
  rounds: 1,
  score: 0,
  rewardState: {} as Record<string, number>,
}));

export const windows = (game: GameServer) =>
  Object.fromEntries(
    STARTS.map((hour, index) => [
      nameOf(index + 1),
      {
        openTime: hour * HOUR,
        endTime: (hour + ROUND_HOURS) * HOUR,
        opens: () => game.players.online().forEach(beginRound),
        closes: () => game.players.online().forEach(endRound),
      },
    ]),
  );

/** The round that runs now. */
function runningRound({ calendar }: GameServer) {
  const rounds = STARTS.findIndex((_, index) => calendar.isOpen(nameOf(index + 1))) + 1;
  return rounds ? { rounds, ...calendar.run(nameOf(rounds)) } : undefined;
}

/** The round that everybody sees: the one that runs now, and then how it has ended, until the next one begins. */
function shownRound(game: GameServer): { start: number; end: number } {
  const running = runningRound(game);
  if (running) return running;
  const today = game.clock.today();
  const begun = STARTS.map((hour) => today + hour * HOUR).filter((second) => second <= game.clock.second());
  const start = begun.at(-1) ?? today;
  return { start, end: start + ROUND_HOURS * HOUR };
}

/** The player's state, in a new round from the beginning. Who wasn't there at the end of the last one finds a letter. */
function raceOf(player: Player) {
  const race = races(player);
  const round = runningRound(player.game);
  if (race.end < player.game.clock.second()) settle(player);
  if (round && round.start !== race.start) {
    Object.assign(race, { ...round, wave: ((player.day - 1) % WAVES) + 1, score: 0, rewardState: {} });
  }
  return race;
}

export function tellRace(player: Player): void {
  const { rounds, wave, end, rewardState } = raceOf(player);
  const isOn = !!runningRound(player.game);
  // The client may still know the boxes of yesterday's round.
  const closed = Object.fromEntries(TARGETS.map((target) => [rewardKey(rounds, target), 0]));
  player.send(Incoming.ActivityMsgProxy.treasureHeavenInfo, {
    share: { wave, state: isOn ? 1 : 0, str: isOn ? end : 0, rounds },
    user: { ...closed, ...rewardState },
  });
}

function beginRound(player: Player): void {
  tellRace(player);
  tellScore(player);
}

/** The client knows its score from the ranking. */
const tellScore = (player: Player) =>
  player.game.answer(player, Outgoing.RankMsgProxy.sendTreasureHeavenRank, []);

/** The button of whoever comes back is lit when a box waits. */
export function greet(player: Player): void {
  tellRace(player);
  const race = races.seen(player);
  if (runningRound(player.game) && TARGETS.some((target) => isClaimable(race, target, race.score)))
    tellScore(player);
}

/** Others ask for it, too, which changes nothing. */
export function scoreOf(player: Player): number {
  const { end, score } = races.seen(player);
  return end === shownRound(player.game).end ? score : 0;
}

/** Made-up players gather as time goes by. */
export function rivalScore(strength: number, { game }: Player): number {
  const { start, end } = shownRound(game);
  return (finalScore(strength) * Math.min(1, (game.clock.second() - start) / (end - start))) | 0;
}

const finalScore = (strength: number) => Math.floor(FURTHEST * strength ** 2);

export function gather(player: Player, treasure: number): void {
  if (!runningRound(player.game)) return;
  const race = raceOf(player);
  const before = race.score;
  race.score += treasure;
  // A new box is worth telling. Its dot comes with the next step.
  if (TARGETS.some((target) => before <= target && race.score >= target)) tellScore(player);
}

export function claimBox(player: Player, target: number): void {
  const race = raceOf(player);
  const isKnown = TARGETS.some((one) => one === target);
  if (!runningRound(player.game) || !isKnown || !isClaimable(race, target, race.score)) {
    player.notice(runningRound(player.game) ? 'public127' : 'public035');
    return;
  }
  give(player, openBox(player, target), { show: true });
  tellRace(player);
}

function openBox(player: Player, target: number): Amount[] {
  const race = races(player);
  race.rewardState[rewardKey(race.rounds, target)] = 1;
  return amountsOf(templates.previewtemp?.[`407_${boxIdOf(race, target)}`]);
}

function endRound(player: Player): void {
  const { start, score } = races(player);
  if (start && score) player.notice('heaven_round_over', placeOf(player));
  give(player, prizesOf(player), { show: true });
  tellRace(player);
  tellScore(player);
}

/** Whoever was away at the end finds a letter. */
const settle = (player: Player) => sendLeft(player, prizesOf(player), 'heaven_title');

/** The boxes that were left, and the prize of the player's place. There is nothing twice. */
function prizesOf(player: Player): Amount[] {
  const race = races(player);
  if (!race.start) return [];
  const left = TARGETS.filter((target) => isClaimable(race, target, race.score));
  const goods = left.flatMap((target) => openBox(player, target));
  if (race.score) {
    goods.push(...amountsOf(templates.previewtemp?.[`408_${race.wave}_${placeOf(player)}`]));
  }
  race.start = 0;
  return goods;
}

function placeOf(player: Player): number {
  const own = races(player);
  return 1 + scoresOf(player.realm, own.end).filter((score) => score > own.score).length;
}

const finals = new WeakMap<Realm, { end: number; second: number; scores: readonly number[] }>();

/** All scores of a round. Everybody who is there is paid at once, and nobody's has changed meanwhile. */
function scoresOf(realm: Realm, end: number): readonly number[] {
  const second = realm.game.clock.second();
  const known = finals.get(realm);
  if (known?.end === end && known.second === second) return known.scores;
  const played = realm.game.players.of(realm.id).map((player) => races.seen(player));
  const scores = [
    ...madeUpPlayers(realm, RIVALS).map(({ strength }) => finalScore(strength)),
    ...played.filter((race) => race.end === end).map(({ score }) => score),
  ];
  finals.set(realm, { end, second, scores });
  return scores;
}
