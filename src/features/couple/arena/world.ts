/*
 * Answers the arena's requests at the sample server and sends its state, rivals and rankings. A
 * request passes gates that send a refusal code, then changes the player's `arena` book or the
 * weekly part that `season` returns, and mostly ends in `tell`, which sends the whole state anew.
 * A fight takes three messages: `challenge` notes it and sends the fighters, the first hit takes a
 * try, and `endFight` clears it and adds the points. `season` may roll the week over, so values of
 * the book are copied only after it has run.
 */
import { imageOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Gate, passes } from '#core/gates/passes';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give, pay } from '#server/core/bag';
import { topPlace } from '#server/core/contest';
import { canHaveEnded, isForsaken } from '#server/core/duel';
import { attributesOf } from '#server/core/records';
import { templates } from '#server/core/templates';
import { leaveWord } from '#server/core/word';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';
import { scriptLevel } from '../../god-script/board/world.ts';
import { type Partner, partnerOf, personOf } from '../core/sample/couples.ts';
import type { Fighters, RankPage } from './CpArenaMsgProxy.ts';
import type { CpArenaInfo, Rivals } from './records.ts';
import {
  DAN_BOX,
  danOf,
  Op,
  REFRESH_PRICE,
  type Refusal,
  Refuse,
  readParams,
  triesNow,
  untilOpening,
} from './rules.ts';
import {
  arena,
  type Couple,
  championsOf,
  couplesOf,
  enter,
  isOwn,
  nameOf,
  playersOf,
  season,
} from './sample/season.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** The stars of somebody's tokens, by kind. The arena shows those of its champions. */
    tokenStars?: (of: Partner, asker: Player) => Readonly<Record<string, number>>;
  }
}

/**
 * Both names are the client's view: what goes out there is asked here, and what comes in there is
 * sent from here.
 */
const { CpArenaMsgProxy: Ask } = Outgoing;
const { CpArenaMsgProxy: Tell } = Incoming;

const HOUR = 3600;
const JADE = StaticData.TID_JADE_ID;
/** Rivals to choose from, out of so many that are about as good. */
const OFFERED = 5;
const NEAR = 8;
/** Whom the server finds to fight needs some skills: the first ones that everybody learns. */
const SKILLS = { 1: 1, 2: 1, 3: 1 };
const PAGE = 20;

const say = (player: Player, code: Refusal) => player.send(Tell.cpArenaCodeUpdate, { code });

/** What the arena asks for, each with the code of its refusal. Whoever asks too late sees how it stands now. */
const rule = (player: Player, test: () => boolean, code: Refusal): Gate => ({
  test,
  refuse: () => {
    say(player, code);
    if (code === Refuse.CLOSED || code === Refuse.ALONE) tell(player);
  },
});

/**
 * Too early a day or too low a script level is refused with the same code as a missing partner.
 */
const isGrown = (player: Player) =>
  player.day >= StaticData.CP_ARENA_OPEN && scriptLevel(player) >= StaticData.GODSCRIPT_SON_LV;

/** For whoever wants to fight, or to choose whom. */
const openFor = (player: Player): Gate[] => [
  rule(player, () => !!partnerOf(player) && isGrown(player), Refuse.ALONE),
  rule(player, () => untilOpening(season(player).week, player.game.clock.second()) <= 0, Refuse.CLOSED),
];
/**
 * Being married is not enough: the partner in the weekly part is set by `Op.ENTER` and is 0 again
 * in a new week.
 */
const entered = (player: Player): Gate[] => [
  ...openFor(player),
  rule(player, () => season(player).partner > 0, Refuse.ALONE),
];

/** Challenges that have come back meanwhile are there. */
function refillTries(player: Player): void {
  // The stored count is only as fresh as its last write, so this has to run before `tries` is
  // compared or changed.
  const book = arena(player);
  const { count, since } = triesNow({ nc: book.tries, ls: book.since }, player.game.clock.second());
  Object.assign(book, { tries: count, since });
}

const seatOf = ({ id: uid, name, sex, card, power: cap }: Partner): SeatPlayer => ({
  uid,
  name,
  sex,
  cap,
  head: card.head,
  hfrm: card.hfrm,
  vip: card.vip,
});

// What the client hears

function tell(player: Player, won?: { gp: number; gcs: number }): void {
  // `season` comes first because a new week resets `dans`, and the refill comes before `tries` and
  // `since` are copied out below.
  const { week, partner: isIn, solo } = season(player);
  refillTries(player);
  const { tries, since, bought, refreshed, dans } = arena(player);
  const couples = isIn ? couplesOf(player, week) : [];
  // Without an entry the list is empty and the place is -1, which yields score 0 and rank 0, the
  // sign for no place.
  const place = couples.findIndex(isOwn(player));
  const score = couples[place]?.score ?? 0;
  // `dans` counts the rewards taken. With dans at 0, 100 and 400 points, a player with 150 has
  // reached two; if one was taken, `s` is 2 and `a` is 0. After the claim `s` stays 2 and `a`
  // becomes 1.
  const waits = isIn > 0 && dans < danOf(solo);
  const partner = partnerOf(player);
  const { vip = 0, sex = 1, head = 0, hfrm = 0, hfGrade = 0, hGrade = 0 } = partner?.card ?? {};
  // `gp` and `gcs` stay 0 unless a victory passes `won`, whose spread has to follow them to
  // replace the zeros.
  const info: CpArenaInfo = {
    t: week,
    ir: isIn ? 1 : 0,
    nc: tries,
    ls: since,
    nb: bought,
    ft: refreshed,
    mypoint: solo,
    myrank: playersOf(player, week).findIndex(({ uid }) => uid === player.id) + 1,
    cspoint: score,
    csrank: place + 1,
    cpoint: score,
    gp: 0,
    gcs: 0,
    ...won,
    s: waits ? dans + 1 : dans,
    a: dans && !waits ? 1 : 0,
    cap: partner?.power ?? 0,
    vip,
    sex: partner?.sex ?? sex,
    head,
    hfrm,
    hfGrade,
    hGrade,
  };
  player.send(Tell.cpArenaInfoUpdate, info);
}

function tellRivals(player: Player): void {
  const { couple } = readParams();
  const all = couplesOf(player, season(player).week);
  // The book keeps only ids, so scores and powers are looked up afresh here. A couple that is no
  // longer found, or lacks one of its two, drops out of the message but stays in the book.
  const rivals = arena(player).rivals.flatMap((id): Rivals | [] => {
    const found = all.find((one) => one.id === id);
    const two = found?.two.flatMap((uid) => personOf(player, uid) ?? []).map(seatOf) ?? [];
    const [one, other] = two;
    if (!found || !other) return [];
    const cap = (one.cap ?? 0) + (other.cap ?? 0);
    return { id, two: [one, other], cap, point: found.score, gain: Math.round(found.score * couple) };
  });
  // The client gets an object with the keys 0, 1, 2 and so on, not an array.
  player.send(Tell.cpArenaListUpdate, Object.fromEntries(rivals.entries()));
}

/** Chooses among couples that are about as good as the player's own. */
function findRivals(player: Player): void {
  const all = couplesOf(player, season(player).week);
  // The player's own score comes from the list of couples, so `enter` has to run before this;
  // without an own couple the search centres on 0 and finds the weakest.
  const own = all.find(isOwn(player))?.score ?? 0;
  const far = ({ score }: Couple) => Math.abs(score - own);
  const near = all
    .filter((one) => !isOwn(player)(one))
    .sort((one, other) => far(one) - far(other))
    .slice(0, NEAR);
  // Of the eight nearest, three random ones are struck out, so another look can bring other rivals
  // at unchanged scores. Five or fewer all stay.
  while (near.length > OFFERED) near.splice(Math.floor(Math.random() * near.length), 1);
  // `challenge` accepts only ids from this list.
  arena(player).rivals = near.sort((one, other) => other.score - one.score).map(({ id }) => id);
  tellRivals(player);
}

// What players ask for

const operations: Record<Op, (player: Player) => void> = {
  [Op.ENTER]: (player) => {
    // Whoever has already entered this week is passed over without a refusal.
    if (season(player).partner || !passes(...openFor(player))) return;
    // The first gate has made sure of a partner, which is what the assertion rests on.
    const { id, role: partner } = partnerOf(player)!;
    enter(player, id);
    // They climb together, but each has to come.
    if (partner && !season(partner).partner) leaveWord(partner, 'cp_arena_calls', player.name);
    findRivals(player);
    tell(player);
  },
  [Op.STATE]: (player) => {
    // A page that was lost in the middle of a fight never told its end.
    if (arena(player).fight.begun && isForsaken(player, arena(player).fight)) {
      // It ends as a defeat: the challenge taken by the first hit stays spent, and no points are
      // added.
      endFight(player, false);
      player.notice('fight_over_meanwhile');
    }
    tell(player);
    if (season(player).partner) tellRivals(player);
  },
  [Op.REFRESH]: (player) => {
    const now = player.game.clock.second();
    const isFree = () => now >= arena(player).refreshed + readParams().freeTime;
    if (!passes(...entered(player), rule(player, isFree, Refuse.EARLY))) return;
    // Only a free look moves this second; a paid one leaves the wait as it is. With 1800 seconds
    // between looks, one at 10000 allows the next at 11800.
    arena(player).refreshed = now;
    findRivals(player);
    tell(player);
  },
  [Op.PAY_REFRESH]: (player) => {
    // The test itself takes the jade, so it has to stay the last gate and relies on `passes`
    // stopping at the first refusal.
    const isPaid = () => pay(player, { tid: JADE, count: REFRESH_PRICE });
    if (passes(...entered(player), rule(player, isPaid, Refuse.POOR))) findRivals(player);
  },
  [Op.BUY]: (player) => {
    const { maxCount, maxBuy, money } = readParams();
    // Challenges that are back have to be counted before the test for a full stock. Payment is
    // again the last gate, so that a full or sold-out player is not charged.
    refillTries(player);
    const book = arena(player);
    const isPaid = passes(
      ...openFor(player),
      rule(player, () => book.tries < maxCount, Refuse.FULL),
      rule(player, () => book.bought < maxBuy, Refuse.SOLD_OUT),
      rule(player, () => pay(player, { tid: JADE, count: money }), Refuse.POOR),
    );
    if (!isPaid) return;
    book.tries++;
    book.bought++;
    tell(player);
  },
  [Op.CLAIM]: (player) => {
    const { partner, solo } = season(player);
    const book = arena(player);
    if (!partner || book.dans >= danOf(solo)) say(player, Refuse.EARLY);
    else {
      // Rewards are taken one at a time and in order: the raised count is also the kind of the
      // box. With one taken and three reached, the next claims bring boxes 2 and 3. Those left at
      // the end of the week are mailed by `settle`.
      book.dans++;
      const goods = amountsOf(TemplateManager.getPreviewByTypeId(DAN_BOX, book.dans));
      give(player, goods, { show: true });
      tell(player);
    }
  },
  // Only a fight that has really begun takes a challenge.
  [Op.FIRST_HIT]: (player) => {
    const book = arena(player);
    // Without an open fight, or when the message is repeated, nothing is taken, so a fight costs
    // one challenge at most.
    if (!book.fight.rivals || book.fight.begun) return;
    refillTries(player);
    book.fight.begun = true;
    book.tries = Math.max(0, book.tries - 1);
    tell(player);
  },
};

function challenge(player: Player, id: number): void {
  refillTries(player);
  const book = arena(player);
  const rivals = couplesOf(player, season(player).week).find((one) => one.id === id);
  const two = rivals?.two.flatMap((uid) => personOf(player, uid) ?? []) ?? [];
  const isOpen = passes(
    ...entered(player),
    rule(player, () => book.tries > 0, Refuse.NO_TRIES),
    rule(player, () => book.rivals.includes(id) && two.length === 2, Refuse.GONE),
  );
  const partner = partnerOf(player);
  // Passed gates already imply a partner and rivals; asking again narrows the types for the lines
  // below.
  if (!isOpen || !partner || !rivals) return;
  const { week } = season(player);
  // Week and score are fixed now, so the gain does not shift if the rivals' score changes during
  // the fight. An earlier fight that is still open is overwritten.
  book.fight = { rivals: id, week, from: player.game.clock.second(), begun: false, score: rivals.score };
  book.powers = { own: attributesOf(player).cap + partner.power, rival: two[0].power + two[1].power };
  const fighter = ({ role, madeUp }: Partner) => ({
    ...imageOf((role ?? madeUp)!, player),
    skillmap: SKILLS,
  });
  const fighters: Fighters = {
    player: { p: fighter(partner), r1: fighter(two[0]), r2: fighter(two[1]) },
    end: 1,
  };
  player.send(Tell.message1092, fighters);
}

/** Each fight that was opened ends once. */
function endFight(player: Player, hasWon: boolean): void {
  const book = arena(player);
  const { rivals, week, from, begun, score } = book.fight;
  // A repeated report finds no rivals and adds nothing.
  if (!rivals) return;
  // This comes before the clearing below: a victory turned down here leaves the fight open, and a
  // later report can still end it.
  if (hasWon && !canHaveEnded(player, { from, ...book.powers }, true)) return;
  book.fight = { rivals: 0, week: 0, from: 0, begun: false, score: 0 };
  const part = season(player);
  // A fight that never had its first hit, or that ran into a new week, brings nothing, as its
  // points would belong to another week's part.
  if (!begun || part.week !== week) return;
  if (!hasWon) {
    tell(player);
    return;
  }
  // With shares of 0.05 and 0.1, rivals who stood at 1200 bring 60 points to the player and 120 to
  // the couple.
  const { solo, couple } = readParams();
  // Whose partner has left wins for himself alone.
  const won = { gp: Math.round(score * solo), gcs: part.partner ? Math.round(score * couple) : 0 };
  part.solo += won.gp;
  // `couplesOf` adds up the shares of both partners, so the gain is booked with the winner alone;
  // booking it with the partner too would count it twice.
  part.couple += won.gcs;
  tell(player, won);
  if (part.partner) findRivals(player);
  // The couple's score has changed for the partner as well, who is told if there is a session, but
  // without `won`.
  const { role } = partnerOf(player) ?? {};
  if (role?.session) tell(role);
}

/** On each kind the better of the two counts. */
function starsOf(player: Player, two: readonly Partner[]): Record<string, number> {
  const stars: Record<string, number> = {};
  const books = player.game.contributions('tokenStars').flatMap((of) => two.map((one) => of(one, player)));
  // Stars of 3 and 5 on one kind give 5, not 8; a kind that nobody has is left out.
  for (const [kind, star] of books.flatMap((book) => Object.entries(book)))
    stars[kind] = Math.max(stars[kind] ?? 0, star);
  return stars;
}

function tellCouples(player: Player, page: number): void {
  const type = `${RankType.COUPLES_SPORT_RANK}_${page}`;
  const send = (body: Omit<RankPage, 'type'>) => player.send(Tell.cpRankUpdateData, { type, ...body });
  // Page 0 holds the champions in place of a list; if there are none, `d1` and `d2` are undefined.
  if (!page) {
    const two = championsOf(player)?.two.flatMap((id) => personOf(player, id) ?? []) ?? [];
    const [d1, d2] = two.map(({ id: uid, name, sex, body: b }) => ({ uid, name, sex, b }));
    send({ d1, d2, tk: starsOf(player, two) });
    return;
  }
  const all = couplesOf(player, season(player).week);
  // Without an entry the place is -1, so the rank sent is 0 and the score undefined.
  const place = season(player).partner ? all.findIndex(isOwn(player)) : -1;
  const rank = all.slice(0, PAGE).map(({ two, score }) => ({
    score,
    name1: nameOf(player, two[0]),
    name2: nameOf(player, two[1]),
  }));
  send({ rank, myrank: place + 1, score: all[place]?.score });
}

function tellPlayers(player: Player, page: number): void {
  const all = playersOf(player, season(player).week);
  // `playersOf` leaves out players without points, whose rank is therefore sent as 0.
  const place = all.findIndex(({ uid }) => uid === player.id);
  const body: RankPage = {
    type: `${RankType.COUPLES_SPORT_PERSINAL_RANK}_${page}`,
    rank: all.slice(0, PAGE),
    myrank: place + 1,
    score: season(player).solo,
  };
  player.send(Tell.cpRankUpdateData, body);
}

export default defineWorld({
  requests: {
    // The bounds match the codes of `Op`, on which the cast rests; a further operation needs the
    // upper one raised.
    [Ask.sendCpArenaOp]: (player, op) => operations[whole(op, 1, 7) as Op](player),
    [Ask.sendCpArenaFight]: (player, _none, rivals) => challenge(player, whole(rivals)),
    [Ask.sendCpArenaOver]: (player, _none, result) => endFight(player, whole(result, 0, 1) === 1),
  },

  marks: (player) => {
    const { partner, week } = season(player);
    return { couples_top: partner ? topPlace(couplesOf(player, week).findIndex(isOwn(player)) + 1) : 0 };
  },

  rankPages: {
    [RankType.COUPLES_SPORT_RANK]: tellCouples,
    [RankType.COUPLES_SPORT_PERSINAL_RANK]: tellPlayers,
  },

  login: { counters: (player) => tell(player) },
  newDay: (player) => {
    // Only the count of bought challenges starts over; those still held stay.
    arena(player).bought = 0;
    tell(player);
  },
  /** Another couple begins anew. What the player has won by himself stays. */
  coupled: (player) => {
    // With partner 0 the player has to enter again, and `couplesOf` skips the part until then.
    Object.assign(season(player), { partner: 0, couple: 0 });
    tell(player);
  },

  starts: {
    /** `cpArena:1`: the arena has been open for an hour. */
    cpArena: (player) => {
      // The first number of the setting is the opening, in seconds from the start of the week.
      const [opening] = String(templates.configtemp?.COUPLES_SPORT_TIME?.value ?? '0').split(',');
      // The player's own week is set to have begun so long ago that now is one hour past the
      // opening. For an opening at 381600 it began 385200 seconds ago, and `weekOf` counts on from
      // there.
      arena(player).own = player.game.clock.second() - Number(opening) - HOUR;
    },
  },
});
