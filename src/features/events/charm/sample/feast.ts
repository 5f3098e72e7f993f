/*
 * Plays the server's part in the feast. A request enters through the claim of `rankBook` and goes
 * to `sendRoses` or `callForRoses`; roses from players and from made-up givers alike are then
 * credited in `receive`. Points live in the books and contests, while slices keep who gave whom
 * how many, each player's records and the realm's callers. The rankings are put together from both
 * when asked for. Answers of made-up players come later by the clock, so they check again whether
 * the feast still runs.
 */
import { speaker, speakerOf } from '#core/chat/sample/people';
import type { RankVO } from '#core/ranks/records';
import type { Ranking } from '#core/ranks/world';
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { activityBook, type BagOffer } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { type Contest, contest } from '#server/core/contest';
import { type MadeUpPlayer, madeUpPlayers } from '#server/core/madeUpPlayers';
import { leaveWord } from '#server/core/word';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pace } from '#server/pace';
import type { Realm } from '#server/Realm';
import { record, whole } from '#server/values';
import { charmRank, charmScore, charmSending } from '../activities.ts';
import { type CharmEntry, CharmList, CharmOp, type RoseRecord, SENDING_RANK, VACANT } from '../records.ts';
import {
  CHARM,
  charmLetter,
  charmNeeds,
  GREAT_CHARM,
  GREAT_COUNT,
  prizeOf,
  ROSE,
  scoreFor,
  sendingLetter,
  sendingNeeds,
} from './prizes.ts';

// The feast of roses at the sample server: who gives whom how many. Made-up players give some, too, and return them.

const { CharmMsgProxy: Tell } = Incoming;

/** What the best of the made-up players are given, and give, in the end. */
const MOST_CHARMING = 520;
const MOST_GENEROUS = 380;
/** Most roses are given at the beginning. */
const SLOWER = 0.4;
/**
 * `need` must know a score for each of these places: the last rows of both threshold tables end at
 * 20, and beyond them `scoreFor` gives infinity.
 */
const PLACES = 20;
/**
 * `callersOf` picks places up to 17 and `fansOf` needs up to nine people, so a much smaller
 * company would break them.
 */
const COMPANY = 24;
const KEPT = 20;
const FANS = 2;
/** Share of a made-up player's roses that the best of their fans gave. */
const FAN_SHARE = 0.3;
const MINUTE = 60_000;

/** All of it opens together. Rewards can be claimed for another day. */
export const FEAST = { name: 'charm', runs: { every: 7, days: 5, first: 8, shown: 1 } };

/**
 * A threshold is last place, score, list. So [3, 120, 1] becomes a bag with need 3 and the
 * condition value 3, p1 120, p2 1.
 */
const bagsOf = (needs: typeof charmNeeds): BagOffer[] =>
  needs.map(([value, p1, p2]) => ({ need: value, conditions: [{ value, p1, p2 }] }));

export const rankBook = activityBook(charmRank, {
  ...FEAST,
  describe: 'charm_most',
  backname: 'charm_title',
  bags: bagsOf(charmNeeds),
  // Feast requests other than for rewards arrive here as well. An `op` that is neither SEND nor
  // CALL does nothing in this function.
  claim: ({ player, options }) => {
    const { op, uid, tid, num } = record(options);
    if (op === CharmOp.SEND) sendRoses(player, whole(Number(uid)), whole(tid), whole(num, 1));
    else if (op === CharmOp.CALL) callForRoses(player);
  },
});

export const sendingBook = activityBook(charmSending, {
  ...FEAST,
  sort: 1,
  describe: 'charm_givers',
  backname: 'charm_title',
  backbanner: 'bouquet',
  detail: 'charm_senders',
  bags: bagsOf(sendingNeeds),
});

/**
 * The goods grow with the step: the first, at 5 points, brings 40, 1 and 5 pieces, and the sixth,
 * at 400, brings 240, 6 and 30. Roses given and roses received both count towards it.
 */
export const scoreBook = activityBook(charmScore, {
  ...FEAST,
  bags: [5, 20, 50, 100, 200, 400].map((need, index) => ({
    need,
    goods: `101201601,${40 * (index + 1)}|500100002,${index + 1}|${CHARM},${5 * (index + 1)}`,
  })),
});

const charm: Contest = contest({
  name: 'charm',
  book: rankBook,
  places: PLACES,
  // The exponent 0.4 makes scores rise early: at half the share and strength 1 it is 520 × 0.76,
  // about 394. Roses from the ledger come on top, so a gift to somebody made up moves them in the
  // ranking.
  rivals: ({ id, strength }, share, { realm }) =>
    MOST_CHARMING * share ** SLOWER * strength ** 2 + sum(givenTo(realm, id)),
  need: (place) => scoreFor(charmNeeds, place, CharmList.MAIN),
  prize: prizeOf,
  letter: charmLetter,
});

const generosity: Contest = contest({
  name: 'roses',
  book: sendingBook,
  places: PLACES,
  // The random factor is seeded with the id alone, so a rival keeps the same one at each call and
  // the score doesn't jump about.
  rivals: ({ id, strength }, share) =>
    MOST_GENEROUS * share ** SLOWER * strength ** 2 * seededRandom(id).between(0.5, 1),
  need: (place) => scoreFor(sendingNeeds, place, CharmList.MAIN),
  prize: prizeOf,
  letter: sendingLetter,
});

/**
 * `world.ts` settles these at login and on a new day. A contest left out here would not be settled
 * there.
 */
export const contests = [charm, generosity];

/** What somebody made up was given by players, by the ids of both. */
const roses = slice('roses', () => ({
  /** The end of the feast that it belongs to. */
  end: 0,
  given: {} as Record<string, Record<string, number>>,
}));

/** Who received and gave how many, and who asks for some. */
const chronicle = slice('roseRecords', () => ({ got: [] as RoseRecord[], gave: [] as RoseRecord[] }));
const calls = slice('roseCalls', () => ({ callers: [] as RoseRecord[] }));

const sum = (counts: Record<string, number>) => Object.values(counts).reduce((all, count) => all + count, 0);

/**
 * Reading also clears the ledger once the calendar names another end, so roses of an earlier feast
 * don't count in the next. Somebody without an entry gets an empty record, which isn't stored.
 */
function givenTo(realm: Realm, receiver: number): Record<string, number> {
  const { end } = realm.game.calendar.run(rankBook.name, realm.opened);
  const book = roses(realm);
  if (book.end !== end) Object.assign(book, { end, given: {} });
  return book.given[receiver] ?? {};
}

/**
 * Made-up players are searched first, then the players of the same realm. An id from another realm
 * finds nobody, and `sendRoses` refuses it.
 */
const find = (player: Player, id: number): Player | MadeUpPlayer | undefined =>
  madeUpPlayers(player.realm, COMPANY).find((one) => one.id === id) ??
  player.game.players.of(player.realm.id).find((one) => one.id === id);

/**
 * The field `strength` is the whole distinction, so `Player` must never get one of that name.
 */
const isMadeUp = (one: Player | MadeUpPlayer): one is MadeUpPlayer => 'strength' in one;

/** Takes the roses, and tells the world of them. */
function sendRoses(player: Player, uid: number, tid: number, num: number): void {
  const receiver = find(player, uid);
  // The order matters: `pay` comes last, after feast, receiver and goods have been checked, so a
  // refused request costs no roses.
  if (!rankBook.isRunning(player)) player.notice('s4');
  else if (!receiver || uid === player.id || tid !== ROSE) player.notice('public035');
  else if (!pay(player, { tid: ROSE, count: num })) player.notice('public015');
  else {
    const isGreat = num >= GREAT_COUNT;
    generosity.earn(player, num);
    generosity.renew(player);
    scoreBook.earn(player, num);
    // One charm a rose, and one great charm for each full 99: 200 roses bring 200 and 2, while 98
    // bring 98 and no great one.
    give(player, `${CHARM},${num}${isGreat ? `|${GREAT_CHARM},${Math.floor(num / GREAT_COUNT)}` : ''}`, {
      show: true,
    });
    chronicle(player).gave = noted(chronicle(player).gave, player, receiver, num);
    player.send(Tell.charmInfoUpdate2, chronicle(player).gave);
    receive(player.realm, player, receiver, num);
    // The sender sees at once what has changed.
    for (const type of [RankType.ROSE_CHARM_ROUGE_RANK, SENDING_RANK])
      player.game.answer(player, Outgoing.RankMsgProxy.sendGeneralRank, [null, null, null, type]);
    // This must stay here and not move into `receive`, which `thank` itself calls; otherwise
    // returned roses could be answered again.
    if (isMadeUp(receiver)) thank(player, receiver, num);
  }
}

function receive(
  realm: Realm,
  giver: Player | MadeUpPlayer,
  receiver: Player | MadeUpPlayer,
  num: number,
): void {
  // `givenTo` has to run before the ledger is written, as it may replace `given` with a fresh one
  // when a new feast has begun.
  const given = givenTo(realm, receiver.id);
  roses(realm).given[receiver.id] = { ...given, [giver.id]: (given[giver.id] ?? 0) + num };
  // Only real players earn points here. Somebody made up has the roses counted through the ledger,
  // in the `rivals` of `charm`; earning as well would count them twice.
  if (!isMadeUp(receiver)) {
    charm.earn(receiver, num);
    charm.renew(receiver);
    scoreBook.earn(receiver, num);
    chronicle(receiver).got = noted(chronicle(receiver).got, receiver, giver, num);
    receiver.send(Tell.charmInfoUpdate3, chronicle(receiver).got);
    // Whoever is there sees them fall.
    if (!receiver.session) leaveWord(receiver, 'charm_got', giver.name, num);
  }
  const news = { uid: giver.id, accept: receiver.name, count: num, type: num >= GREAT_COUNT ? 2 : 1 };
  for (const one of realm.game.players.online(realm.id)) one.send(Tell.message1234, news);
}

function noted(
  records: readonly RoseRecord[],
  { game }: Player,
  { id: uid, name, sex }: Player | MadeUpPlayer,
  num: number,
): RoseRecord[] {
  // Newest first, and the oldest falls out after 20. The person noted is the other side: the
  // receiver in `gave`, the giver in `got`.
  return [{ uid, name, sex, num, time: game.clock.second() }, ...records].slice(0, KEPT);
}

/** Whoever is given roses returns some a little later. */
function thank(player: Player, giver: MadeUpPlayer, num: number): void {
  const rolls = seededRandom(player.game.clock.second() + giver.id);
  // Between 4 and 24 seconds later, 1 to a third of the roses come back, rounded up: 99 bring 1 to
  // 33, and a single rose brings 1.
  player.game.clock.after(4000 + rolls.index(20_000), () => {
    if (rankBook.isRunning(player)) receive(player.realm, giver, player, 1 + rolls.index(Math.ceil(num / 3)));
  });
}

/**
 * Kept for each player. `callForRoses` asks it after `isRunning`, so a call outside the feast
 * doesn't use up a turn.
 */
const mayCall = pace<Player>(1, 10 * MINUTE);

/** All can read who asks. Two take it to heart. */
function callForRoses(player: Player): void {
  const { game, realm } = player;
  if (!rankBook.isRunning(player) || !mayCall(player, game.clock.now())) {
    player.notice(rankBook.isRunning(player) ? 'charm_patience' : 's4');
    return;
  }
  const { id: uid, name, sex } = player;
  // An earlier call of the same player is dropped, so each name stands once, at the front. The
  // first real caller also stores the made-up ones from `callersOf` behind the own name.
  const others = callersOf(realm).filter((caller) => caller.uid !== uid);
  calls(realm).callers = [{ uid, name, sex, time: game.clock.second() }, ...others].slice(0, KEPT);
  for (const one of game.players.online(realm.id)) one.send(Tell.charmInfoUpdate, callersOf(realm));
  player.notice('charm_called');
  const rolls = seededRandom(game.clock.second() + uid);
  for (const patience of [15_000, 70_000])
    game.clock.after(patience, () => {
      // Both timers draw from the same rolls, so the two admirers and their 1 to 3 roses are
      // picked independently and may be the same person twice.
      const admirer = madeUpPlayers(realm, COMPANY)[rolls.index(COMPANY)];
      if (rankBook.isRunning(player)) receive(realm, admirer, player, 1 + rolls.index(3));
    });
}

/** Before anybody has asked, some of the made-up players do. */
function callersOf(realm: Realm): RoseRecord[] {
  const { callers } = calls(realm);
  if (callers.length) return callers;
  const time = realm.game.clock.today();
  return [5, 11, 17]
    .map((place) => madeUpPlayers(realm, COMPANY)[place])
    .map(({ id: uid, name, sex }) => ({ uid, name, sex, time }));
}

export function tellFeast(player: Player): void {
  if (!rankBook.isShown(player)) return;
  player.send(Tell.charmInfoUpdate, callersOf(player.realm));
  player.send(Tell.charmInfoUpdate2, chronicle(player).gave);
  player.send(Tell.charmInfoUpdate3, chronicle(player).got);
}

/** An entry for every place. Vacant ones stand under a rank of their own. */
export function charmRanking(player: Player): Ranking {
  // The contest's list may have gaps. The client gets exactly 20 entries, and the first alone
  // carries its fans.
  const { list, ...own } = charm.ranking(player);
  const places = Array.from({ length: PLACES }, (_, index): CharmEntry => {
    const holder = list.find(({ rank }) => rank === index + 1);
    if (!holder) return { rank: VACANT };
    return index ? holder : { ...holder, ...fansOf(player, holder) };
  });
  return { ...own, list: places as RankVO[] };
}

/** Who gave the first one the most roses. */
function fansOf(player: Player, { uid, score }: RankVO): Pick<CharmEntry, 'itemData' | 'assistNum'> {
  // A copy, because the loop below adds invented gifts that must not end up in the ledger.
  const given = { ...givenTo(player.realm, Number(uid)) };
  const company = madeUpPlayers(player.realm, COMPANY);
  // What players gave is counted already.
  const others = score - sum(given);
  // A made-up leader's remaining score is partly laid to four others, at 30, 15, 10 and 7.5
  // percent: of 400 roses, 120, 60, 40 and 30. A real leader has just the gifts in the ledger.
  if (company.some(({ id }) => id === uid))
    for (const [index, { id }] of company
      .filter((one) => one.id !== uid)
      .slice(4, 8)
      .entries())
      given[id] = (given[id] ?? 0) + Math.floor((others * FAN_SHARE) / (index + 1));
  const fans = Object.entries(given)
    .filter(([, count]) => count > 0)
    .sort(([, one], [, other]) => other - one);
  // The FANS row asks for 40 roses. Givers below that aren't shown by name, yet `assistNum` counts
  // them.
  const need = scoreFor(charmNeeds, 1, CharmList.FANS);
  const itemData = fans.slice(0, FANS).flatMap(([id, count]): CharmEntry[] => {
    const fan = count < need ? undefined : find(player, Number(id));
    if (!fan) return [];
    const { head, hfrm, vip } = isMadeUp(fan) ? speakerOf(fan) : speaker(fan);
    return [{ uid: fan.id, name: fan.name, sex: fan.sex, head, hfrm, vip, rank: 1, score: count }];
  });
  return { itemData, assistNum: fans.length };
}

export function sendingRanking(player: Player): Ranking {
  const { list, ...own } = generosity.ranking(player);
  const places = Array.from({ length: PLACES }, (_, index): CharmEntry => {
    const rank = index + 1;
    // `rank` and `award` follow the spread, so an empty place still shows its number and its
    // prize, unlike in `charmRanking`.
    return { ...list.find((one) => one.rank === rank), rank, award: prizeOf(rank) };
  });
  return { ...own, list: places as RankVO[] };
}
