/*
 * Adds up points per player for the day and the week, ranks players and families by them, and
 * mails prizes for periods that are over. Points enter through `count`, which also marks the
 * period as due for that player. Rankings are computed afresh when asked for: made-up players get
 * a score from their strength and the time gone by, and the recorded scores are laid over that.
 * `payRanks` settles what is due, and has to run before the first points of a new period overwrite
 * the mark.
 */
import { personOf, townsfolk } from '#core/chat/sample/people';
import { type Ranking, withoutAsker } from '#core/ranks/world';
import { RankType } from '#core/tables/RankType';
import { dayStart } from '#core/time/dayStart';
import { sendMail } from '#server/core/mailBook';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { familiesOf, familyOf, familyOfFolk, leaderOf } from '../../../family/state/sample/families.ts';
import type { Miner } from '../protocol.ts';
import { getGoodsInfoFromType, getValueFromType, LAST_WEEK_RANK, warHours } from '../rules.ts';
import { Letter } from './templates.ts';

// What the mines count for: a day, and a week of the server, for players and their families.

const WEEK_DAYS = 7;
/** What the strongest made-up player comes to in a day. */
const BEST_OF_A_DAY = 420;
/** Whoever was away for weeks is still paid for his places. */
const KEPT = { days: 60, weeks: 9 } as const;

type Span = keyof typeof KEPT;
type Scores = Record<number, number>;

/**
 * Kept per realm, first by the number of the day or week, then by player id.
 */
const book = slice('mineScores', () => ({
  days: {} as Record<number, Scores | undefined>,
  weeks: {} as Record<number, Scores | undefined>,
}));

/** For which day and week a player has still to be paid. */
const due = slice('mineRanks', () => ({ day: 0, week: 0 }));

/**
 * Days count from 1, so days 1 to 7 are week 1 and day 8 begins week 2.
 */
const periodOf = ({ day }: Realm, span: Span) => (span === 'days' ? day : Math.ceil(day / WEEK_DAYS));

/**
 * Zero points leave no entry and make nothing due, so whoever scored nothing in a week gets no
 * family prize for it either.
 */
export function count(player: Player, points: number): void {
  if (!points) return;
  const { realm, id } = player;
  for (const span of ['days', 'weeks'] as const) {
    const all = book(realm)[span];
    const period = periodOf(realm, span);
    const scores = all[period] ?? {};
    all[period] = scores;
    scores[id] = (scores[id] ?? 0) + points;
    // On day 100 this drops day 40 and older, so 60 days remain with today.
    for (const old of Object.keys(all).map(Number)) if (old <= period - KEPT[span]) delete all[old];
  }
  Object.assign(due(player), { day: periodOf(realm, 'days'), week: periodOf(realm, 'weeks') });
}

export const scoreOf = ({ realm, id }: Player, span: Span, period = periodOf(realm, span)): number =>
  book(realm)[span][period]?.[id] ?? 0;

/** How much of a period is over, in days on which one digs. */
function daysIn({ realm, game }: Player, span: Span, period: number): number {
  // A period that is over counts in full, whatever the time is now.
  if (period < periodOf(realm, span)) return span === 'days' ? 1 : WEEK_DAYS;
  const [start = 0, end = 1] = warHours();
  const now = game.clock.second();
  // Held between 0 and 1: before the war hours nothing is added, after them the whole day.
  const share = Math.min(Math.max((now - dayStart(now) - start) / (end - start), 0), 1);
  // Halfway through the war hours of day 10 a week has come to (10 - 1) % 7 + 0.5 = 2.5 days.
  return span === 'days' ? share : ((realm.day - 1) % WEEK_DAYS) + share;
}

/** Everybody's score in a period, made-up players among them. */
function scoresIn(player: Player, span: Span, period: number): Scores {
  // With a strength of 0.5 and 2.5 days, a made-up player has 420 * 0.5 * 2.5 = 525 points.
  const days = daysIn(player, span, period);
  const folk = townsfolk(player.realm).map(({ id, strength }) => [
    id,
    Math.round(BEST_OF_A_DAY * strength * days),
  ]);
  // Recorded scores come last and win over computed ones. The object is new, so callers may add to
  // it without touching the book.
  return { ...Object.fromEntries(folk), ...book(player.realm)[span][period] };
}

const familyNameOf = (player: Player, uid: number): string => {
  const role = player.game.players.get(uid);
  return (role ? familyOf(role) : familyOfFolk(player.realm, uid))?.name ?? '';
};

/** Whoever has enough points, the best first. */
function ranked(scores: Scores, least: number): [uid: number, score: number][] {
  // Zero is left out even if `least` is 0. The sort is stable, so equal scores keep the order of
  // the entries.
  return Object.entries(scores)
    .map(([uid, score]): [number, number] => [Number(uid), score])
    .filter(([, score]) => score >= least && score > 0)
    .sort(([, one], [, other]) => other - one);
}

/** `extra` is what the player's mine has brought and is not paid yet. */
function playersIn(
  player: Player,
  type: string,
  span: Span,
  extra: number,
  period = periodOf(player.realm, span),
): Ranking {
  const { count: places, cond } = getValueFromType(type);
  const scores = scoresIn(player, span, period);
  // Just the asker's unpaid points are added; those of others show once they are counted.
  scores[player.id] = (scores[player.id] ?? 0) + extra;
  const order = ranked(scores, cond);
  // Ranks are given before unknown people are dropped, so a missing person leaves a gap instead of
  // moving others up.
  const list = order.slice(0, places).flatMap(([uid, score], index): Miner | [] => {
    const person = personOf(player, uid);
    if (!person) return [];
    const { name, sex, vip, card, power: cap, body: b } = person;
    const seat = { uid, name, sex, vip, b, head: card.head ?? 1, hfrm: card.hfrm ?? 1 };
    return { ...seat, cap, fname: familyNameOf(player, uid), rank: index + 1, score };
  });
  // The place is sought in the whole order, so it can lie beyond the list; 0 means not ranked.
  return { list, place: order.findIndex(([uid]) => uid === player.id) + 1, score: scores[player.id] };
}

/**
 * A family's score is the sum over those in its offices now, also for a past week.
 */
function familiesIn(player: Player, extra: number, period = periodOf(player.realm, 'weeks')): Ranking {
  const { count: places, cond } = getValueFromType(RankType.CROSS_DRGRON_FAMILLY);
  const scores = scoresIn(player, 'weeks', period);
  scores[player.id] = (scores[player.id] ?? 0) + extra;
  const own = familyOf(player)?.id;
  const all = Object.values(familiesOf(player.realm)).map((family) => ({
    family,
    score: Object.keys(family.offices).reduce((sum, uid) => sum + (scores[Number(uid)] ?? 0), 0),
  }));
  const order = all.filter(({ score }) => score >= cond).sort((one, other) => other.score - one.score);
  const list = order.slice(0, places).map(({ family, score }, index) => {
    const leader = personOf(player, leaderOf(family));
    const head = { sex: leader?.sex, head: leader?.card.head, hfrm: leader?.card.hfrm, b: leader?.body };
    return { uid: leaderOf(family), name: family.name, ...head, rank: index + 1, score };
  });
  return {
    list,
    place: order.findIndex(({ family }) => family.id === own) + 1,
    score: all.find(({ family }) => family.id === own)?.score ?? 0,
  };
}

/**
 * `pending` is handed in because mines.ts already imports from here, and importing it back would
 * close a circle.
 */
export const mineRankings = (pending: (player: Player) => number) => ({
  [RankType.CROSS_DRGRON_PERSONAL]: (player: Player) =>
    playersIn(player, RankType.CROSS_DRGRON_PERSONAL, 'days', pending(player)),
  [RankType.CROSS_DRGRON_WEEK]: (player: Player) =>
    playersIn(player, RankType.CROSS_DRGRON_WEEK, 'weeks', pending(player)),
  [RankType.CROSS_DRGRON_FAMILLY]: (player: Player) => familiesIn(player, pending(player)),
  [LAST_WEEK_RANK]: (player: Player): Ranking => {
    // In the first week this is 0, and there is no earlier ranking to show.
    const week = periodOf(player.realm, 'weeks') - 1;
    return week ? playersIn(player, RankType.CROSS_DRGRON_WEEK, 'weeks', 0, week) : withoutAsker();
  },
});

/** Pays for the day and the week that are over, once each. */
export function payRanks(player: Player): void {
  const own = due(player);
  const pay = (type: string, { place }: Ranking) => {
    const prize = getGoodsInfoFromType(type);
    const { count: places } = getValueFromType(type);
    // Place 0 and places past the last paid one bring no mail.
    if (!place || place > places || !prize) return;
    const { tid, count: amount } = prize;
    sendMail(player, { ...Letter[type], params: [place], goods: { tid, count: amount } });
  };
  if (own.day && own.day < player.realm.day) {
    const { CROSS_DRGRON_PERSONAL: type } = RankType;
    // No extra here: unpaid income counts for the period in which it is paid out.
    pay(type, playersIn(player, type, 'days', 0, own.day));
    own.day = 0;
  }
  // A week of 0 means nothing is due; the running week waits until it is over.
  if (!own.week || own.week >= periodOf(player.realm, 'weeks')) return;
  const { CROSS_DRGRON_WEEK: type, CROSS_DRGRON_FAMILLY: families } = RankType;
  pay(type, playersIn(player, type, 'weeks', 0, own.week));
  pay(families, familiesIn(player, 0, own.week));
  own.week = 0;
}
