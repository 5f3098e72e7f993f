/*
 * Runs the provocations: it offers a player three opponents from other sects, starts or sweeps a
 * fight, books the result and pays boxes and daily places. The path is findOpponents, then provoke
 * or sweep, then endProvocation, which draws new opponents after a victory. Points are kept twice:
 * in the player's own score, which opens the boxes, and in the registry of the realm, from which
 * both rankings are made. The registry holds one day only, so payPlaces has to settle an old day
 * before a point of the new one is added.
 */
import { type Person, personOf, townsfolk, whoCould } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import type { RankVO } from '#core/ranks/records';
import { type Ranking, rankPlayers } from '#core/ranks/world';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { mirrorOf } from '#features/campaign/mirror/sample/image';
import { RobotVO } from '#scene/fighters/RobotVO';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { sendMail } from '#server/core/mailBook';
import { attributesOf, hasSilverCard, role } from '#server/core/records';
import type { Player } from '#server/Player';
import { Duty, type Opponent, type ProvokeLog } from '../protocol.ts';
import {
  PLAYER_BOX,
  PLAYER_RANK,
  PROVOKE_PRICE,
  PURCHASES,
  SCORE_BOX,
  SECT_BOX,
  SWEEP_VIP,
  scoreThresholds,
  victoryRewards,
} from '../rules.ts';
import {
  disciple,
  dutyOf,
  gradeOf,
  memberOf,
  refillTries,
  registry,
  sectOf,
  sectOfFolk,
  sectOfPerson,
  tellInfo,
} from './sects.ts';
import { Letter, PLACES } from './templates.ts';

const Tell = Incoming.MartialArtMsgProxy;

/** What each of the three opponents is worth, and about how strong he is beside the player. */
const LEVELS = [
  { lv: 1, power: 0.6 },
  { lv: 1.5, power: 0.85 },
  { lv: 2.5, power: 1.1 },
] as const;
/** Out of so many who come closest to that. */
const NEAR = 4;
/** By which share of the player's power a real opponent may miss it. */
const MATCH = 0.4;
/**
 * The log keeps this many entries, the newest first.
 */
const LOGGED = 10;
/**
 * Upper end of the random number from 1 that a log entry carries as ran.
 */
const VARIANTS = 3;
/** The score of the strongest made-up player, by the end of the day. */
const BEST = 420;

/** Chooses whom the player can provoke: people of other sects, one of them weaker and one stronger. */
export function findOpponents(player: Player): void {
  // The same measure as the power of a person, so the two can be compared directly. With 1000, the
  // three targets are 600, 850 and 1100.
  const own = attributesOf(player).cap;
  const others = whoCould(player, {
    count: Number.POSITIVE_INFINITY,
    // A real player without a sect has 0 here and is left out. Made-up ones have a sect by their
    // id.
    fits: (one) => !!sectOfPerson(one) && sectOfPerson(one) !== sectOf(player),
    madeUp: townsfolk(player.realm),
  });
  // Each round draws from those the earlier rounds have left, so nobody is offered twice.
  const found = LEVELS.map(({ power }) => {
    const far = (one: Person) => Math.abs(one.power - own * power);
    // Real players come first, as long as they are a match.
    const real = others.filter((one) => one.role && far(one) <= own * MATCH);
    // Sorting works in place, so others is copied first; the filtered list is already a new array.
    // The draw is among the nearest four, which varies the offer from one list to the next.
    const near = (real.length ? real : [...others]).sort((a, b) => far(a) - far(b)).slice(0, NEAR);
    const [one] = others.splice(others.indexOf(near[Math.floor(Math.random() * near.length)]), 1);
    return one;
  });
  // Nobody may be as strong as that. The strongest is worth most in any case.
  disciple(player).rivals = found
    .sort((a, b) => a.power - b.power)
    .map(({ id: uid }, place) => ({ uid, lv: LEVELS[place].lv }));
  tellOpponents(player);
}

/**
 * Only uid and level are stored, so power, grade and name are looked up afresh at each sending.
 * Anybody who can't be found is left out of the message but stays in rivals.
 */
function tellOpponents(player: Player): void {
  const list = disciple(player).rivals.flatMap(({ uid, lv }): Opponent | [] => {
    const person = personOf(player, uid);
    return person ? { ...memberOf(person, player), lv } : [];
  });
  player.send(Tell.martialtProvoke, { list });
}

/**
 * A list once drawn stays until a victory empties it or the player asks for another. findOpponents
 * sends its own list, hence the either-or.
 */
export function tellProvoke(player: Player): void {
  if (!sectOf(player)) return;
  if (disciple(player).rivals.length) tellOpponents(player);
  else findOpponents(player);
  player.send(Tell.martialtProvokeLog, { list: disciple(player).log });
}

/** One of those whom the player was offered, if there is a try for it. */
function chosen(player: Player, uid: number): { person: Person; lv: number } | undefined {
  // Tries that have come back meanwhile must be counted before own.tries is tested.
  refillTries(player);
  const own = disciple(player);
  // The uid comes from the client, so it has to be on the stored list, which also supplies the
  // level. Otherwise the request ends without a notice.
  const rival = own.rivals.find((one) => one.uid === uid);
  const person = rival && personOf(player, uid);
  if (!person) return undefined;
  if (own.tries > 0) return { person, lv: rival.lv };
  player.notice('arena9');
  return undefined;
}

/**
 * The try is spent when the fight begins, not when it ends, so a fight that is abandoned has still
 * cost one.
 */
export function provoke(player: Player, uid: number): void {
  const rival = chosen(player, uid);
  if (!rival) return;
  const own = disciple(player);
  own.tries--;
  const from = player.game.clock.second();
  // A new object for each fight: goOn in world.ts compares references to tell whether another
  // fight has begun. The second and the level are read again when it ends.
  own.fight = { uid, kind: RobotVO.martialart_provoke, from, lv: rival.lv };
  tellInfo(player);
  const copy = mirrorOf(rival.person, player);
  player.send(Tell.message31054, { copy, kind: RobotVO.martialart_provoke });
}

/** Whoever may sweep beats those at once who are no stronger. */
export function sweep(player: Player, uid: number): void {
  const rival = chosen(player, uid);
  if (!rival) return;
  const maySweep = hasSilverCard(player) || role(player).vipGrade >= SWEEP_VIP;
  // A refusal answers with an empty sweep and costs no try. Equal power is enough to win.
  if (!maySweep || rival.person.power > attributesOf(player).cap) {
    player.send(Tell.message31054, { sweep: {} });
    return;
  }
  disciple(player).tries--;
  // The client still has the list from which it was chosen.
  player.send(Tell.message31054, { sweep: { uid, lv: rival.lv } });
  // This has to follow the message, since a victory empties the list and sends new opponents.
  endProvocation(player, uid, rival.lv, true);
}

/**
 * Books a result for fights and sweeps alike. The try is already spent and the fight already
 * cleared or replaced, so neither is touched here. A defeat is logged and counts as a deed, but
 * leaves the opponents as they were.
 */
export function endProvocation(player: Player, uid: number, lv: number, won: boolean): void {
  const person = personOf(player, uid);
  const own = disciple(player);
  deed(player, Deed.PROVOKE);
  if (person) {
    own.log.unshift(logOf(player, person, won));
    // Cuts off whatever follows the tenth entry.
    own.log.splice(LOGGED);
  }
  if (won) {
    const { medal, prestige, score } = victoryRewards(lv);
    own.merit += medal;
    own.feats += prestige;
    own.score += score;
    countScore(player, score);
    // With the list empty, tellProvoke below draws three new opponents.
    own.rivals = [];
  }
  tellInfo(player);
  tellProvoke(player);
}

function countScore(player: Player, score: number): void {
  // Must come first: on a new day it empties both tallies, and points added before would go with
  // them.
  payPlaces(player);
  const book = registry(player.realm);
  book.players[player.id] = (book.players[player.id] ?? 0) + score;
  book.scores[sectOf(player)] = (book.scores[sectOf(player)] ?? 0) + score;
}

function logOf(player: Player, person: Person, won: boolean): ProvokeLog {
  // Whole minutes since the day began: 11,100 seconds make 185, shown as 03:05.
  const minutes = Math.floor((player.game.clock.second() - dayStart(player.game.clock.second())) / 60);
  const date = [Math.floor(minutes / 60), minutes % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
  const [fid1, fid2] = [sectOf(player), sectOfPerson(person)];
  return {
    date,
    fid1,
    name1: player.name,
    fgrade1: disciple(player).grade,
    fid2,
    name2: person.name,
    fgrade2: gradeOf(person, player),
    duty1: dutyOf(player.realm, fid1, player.id),
    duty2: dutyOf(player.realm, fid2, person.id),
    result: won ? 1 : 0,
    ran: 1 + Math.floor(Math.random() * VARIANTS),
  };
}

/**
 * The tests run from the limit of the day to the limit of tries to the price, so pay is reached
 * only if a try can be added. Refilling first matters, as a try that has come back may already
 * make the stock full.
 */
export function buyTry(player: Player): void {
  refillTries(player);
  const own = disciple(player);
  if (own.bought >= PURCHASES) player.notice('304');
  else if (own.tries >= StaticData.MARTIALT_PROVOKE_MAX) player.notice('martialart123');
  else if (!pay(player, { tid: StaticData.TID_JADE_ID, count: PROVOKE_PRICE })) player.notice('moneyType6');
  else {
    own.tries++;
    own.bought++;
  }
  tellInfo(player);
}

/** Claims the box of a score, once. */
export function claimBox(player: Player, score: number): void {
  const own = disciple(player);
  const box = scoreThresholds().indexOf(score);
  // Each box has one bit in own.boxes. The second threshold has index 1, thus bit value 2 and
  // reward row 2. A score that is no threshold gives -1 and is refused before the shift.
  if (box < 0 || own.score < score || own.boxes & (1 << box)) return;
  own.boxes |= 1 << box;
  give(player, amountsOf(TemplateManager.getPreviewByTypeId(SCORE_BOX, box + 1)), { show: true });
  tellInfo(player);
}

// Rankings

const shareOfDay = (player: Player) => {
  const now = player.game.clock.second();
  // Runs from 0 towards 1 over the day, so made-up scores grow by the hour.
  return (now - dayStart(now)) / DAY_SECONDS;
};
/**
 * Strength 0.8 at share 0.4 gives 134.4, rounded to the nearest step: 135. The step may be
 * declared below because it is read only when this runs.
 */
const scoreOfFolk = ({ strength }: MadeUpPlayer, share: number) =>
  Math.round((BEST * strength * share) / VICTORY_STEP) * VICTORY_STEP;
/** Scores come in steps. */
const VICTORY_STEP = 5;

function ranked(player: Player, share: number): Ranking {
  const { day, players } = registry.seen(player.realm);
  // Until somebody scores on a new day, the book still holds the old one; its points must not show
  // as today's.
  const scores = day === player.game.clock.today() ? players : {};
  return rankPlayers(
    player,
    `${PLAYER_RANK}_${day}`,
    ({ id }) => scores[id] ?? 0,
    (one) => scoreOfFolk(one, share),
  );
}

export function playerRanking(player: Player): Ranking {
  const ranking = ranked(player, shareOfDay(player));
  const list = ranking.list.slice(0, PLACES).map((entry) => {
    const person = personOf(player, Number(entry.uid));
    // An entry whose person can't be found is shown under sect 1.
    return { ...entry, fid: person ? sectOfPerson(person) : 1 };
  });
  return { ...ranking, list };
}

/**
 * Adds what real players have scored for a sect to the scores of its made-up people at that share
 * of the day. Equal sums keep the order of MARTIALART_LIST. A player without a sect gets place 0.
 */
export function sectRanking(player: Player, share = shareOfDay(player)): Ranking {
  const { duties, day, scores } = registry(player.realm);
  const folk = townsfolk(player.realm);
  const today = day === player.game.clock.today() ? scores : {};
  const list = StaticData.MARTIALART_LIST.map((fid) => {
    const others = folk.filter((one) => sectOfFolk(one) === fid);
    const score = others.reduce((sum, one) => sum + scoreOfFolk(one, share), today[fid] ?? 0);
    const head = personOf(player, duties[fid]?.[Duty.HEAD] ?? 0);
    return { uid: fid, fid, name: head?.name ?? '', score };
  })
    .sort((a, b) => b.score - a.score)
    .map((entry, index): RankVO => ({ ...entry, rank: index + 1 }));
  const own = list.find(({ uid }) => uid === sectOf(player));
  return { list, place: own?.rank ?? 0, score: own?.score ?? 0 };
}

/** Whoever comes first on a new day has the last one paid for all who have provoked on it, there or not. */
function payPlaces(player: Player): void {
  const book = registry(player.realm);
  const { clock, players } = player.game;
  const today = clock.today();
  if (book.day === today) return;
  // Sets the clock to the last second of the old day while places are worked out. Otherwise the
  // rankings would find the book out of date and count no real scores.
  clock.asOf(book.day + DAY_SECONDS - 1, () => {
    for (const one of Object.keys(book.players).flatMap((id) => players.get(Number(id)) ?? [])) {
      // Share 1 takes made-up players at their score for the full day.
      const { place } = ranked(one, 1);
      const goods = [
        place <= PLACES ? TemplateManager.getPreviewByTypeId(PLAYER_BOX, place) : '',
        TemplateManager.getPreviewByTypeId(SECT_BOX, sectRanking(one, 1).place),
      ];
      // Beyond the last rewarded place the first box is an empty string, which the filter drops;
      // the box of the sect remains.
      sendMail(one, { ...Letter.provoke, params: [place], goods: goods.filter(Boolean).join('|') });
    }
  });
  // Only after the letters, which still read the old tallies.
  Object.assign(book, { day: today, scores: {}, players: {} });
}

/** The boxes of the day that are reached and closed. */
export function claimBoxes(player: Player): void {
  // claimBox skips those not reached or already taken, so each threshold can simply be tried.
  for (const score of scoreThresholds()) claimBox(player, score);
}

export function endDay(player: Player): void {
  // Returns at once if the book already belongs to the current day.
  payPlaces(player);
  Object.assign(disciple(player), { score: 0, boxes: 0, bought: 0, gifts: [], salary: 0 });
}
