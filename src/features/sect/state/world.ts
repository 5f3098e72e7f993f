/*
 * Connects the sects with the server: requests, chat, rankings, purses, attributes, and what
 * happens at login and at the end of a day. Values from the client go through whole, then to a
 * handler here or in the sample modules, which changes the state and sends the player the new
 * figures. A fight is held in the disciple's state from its beginning; the client's report,
 * endForsaken or goOn closes it. The registry holds what a realm shares, such as offices, chosen
 * disciples and spoils, and decides what a head may do.
 */
import { Channel } from '#core/chat/channels';
import { type Person, personOf, townsfolk } from '#core/chat/sample/people';
import { answer, smallTalk } from '#core/chat/sample/talk';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { addAttributes } from '#core/growth/attributes';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { RobotVO } from '#scene/fighters/RobotVO';
import { give, pay } from '#server/core/bag';
import { canHaveEnded, isForsaken } from '#server/core/duel';
import { raisedShare } from '#server/core/journey';
import { sendMail } from '#server/core/mailBook';
import { role, tellAttributes } from '#server/core/records';
import { measureTasks } from '#server/core/taskBook';
import { leaveWord } from '#server/core/word';
import { defineWorld } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { whole } from '#server/values';
import { Duty, Op } from './protocol.ts';
import {
  eliteLimit,
  featsFor,
  GIFTS,
  PLAYER_RANK,
  prestigeTemplate,
  SALARY,
  SEAT_PRICE,
  SEAT_TRIES,
  SECT_RANK,
  SPOILS_BOX,
} from './rules.ts';
import { findRival, tellFellows, tellRanking, tellSect, winSeatFight } from './sample/contest.ts';
import {
  buyTry,
  claimBox,
  claimBoxes,
  endDay,
  endProvocation,
  findOpponents,
  playerRanking,
  provoke,
  sectRanking,
  sweep,
  tellProvoke,
} from './sample/provoking.ts';
import {
  disciple,
  dutyOf,
  enlist,
  fellowsOnline,
  fellowsPlayed,
  gradeOf,
  join,
  refillTries,
  registry,
  sectOf,
  sectOfFolk,
  sectOfPerson,
  tellDay,
  tellInfo,
} from './sample/sects.ts';
import { Letter, MERIT } from './sample/templates.ts';
import { SECT_TALK } from './sample/words.ts';

const { MartialArtMsgProxy: Ask } = Outgoing;

const TALKS = 170_000;
/** What a chosen disciple is given for as long as the head keeps him. */
const ELITE = { hp: 10_900, atk: 450, atkmax: 450, cap: 5000 } as const;
/** And how much more foes teach him, in tenths of a percent. */
const ELITE_LESSONS = 50;
/** Boxes of spoils for the sects that fought, the winner first. */
const SPOILS = [12, 6] as const;

/**
 * Without a sect there is no office, so this is false.
 */
const isHead = (player: Player) => dutyOf(player.realm, sectOf(player), player.id) === Duty.HEAD;
/**
 * Both the extra attributes and the extra experience depend on this list, so leaving it ends them.
 */
const isElite = (player: Player) => !!registry(player.realm).elite[sectOf(player)]?.includes(player.id);

/**
 * A war of the sects is over: the heads have spoils to share out, once for all wars of the same hours. Made-up ones do so at
 * once, among those who have fought.
 */
export function sectWarOver(
  realm: Realm,
  winner: number,
  fighters: readonly Player[] = [],
  hours = realm.game.clock.second(),
): void {
  const book = registry(realm);
  // Several wars may end for the same hours; only the first of them fills the boxes of a sect led
  // by a real player.
  const isFirst = book.war !== hours;
  Object.assign(book, { winner, war: hours });
  for (const sect of StaticData.MARTIALART_LIST) {
    // Looks for a real player in the head seat. A made-up head or an empty seat counts as not led.
    const isLed = !!realm.game.players.get(book.duties[sect]?.[Duty.HEAD] ?? 0);
    if (isLed && !isFirst) continue;
    // Replaces whatever was left from the last war. The list of receivers is cleared with it, so a
    // new war lets everybody receive again.
    book.boxes[sect] = SPOILS[sect === winner ? 0 : 1];
    delete book.given[sect];
    if (!isLed) shareAlone(realm, sect, fighters);
  }
  for (const one of realm.game.players.online(realm.id)) tellSect(one);
}

/** Players who have fought come first, each once a day; then those who live in the sect, the strongest first. */
function shareAlone(realm: Realm, sect: number, fighters: readonly Player[]): void {
  const today = realm.game.clock.today();
  const { boxes } = registry(realm);
  // The day is remembered for each player, so a second war on the same day passes him over.
  const due = fighters.filter((one) => sectOf(one) === sect && disciple(one).spoils !== today);
  // The slice is taken before giveBox lowers the count, so the loop runs over a fixed list. With
  // 12 boxes and 5 fighters due, 7 are left for the made-up people below.
  for (const one of due.slice(0, boxes[sect])) {
    disciple(one).spoils = today;
    giveBox(realm, sect, one.id);
  }
  const folk = townsfolk(realm).filter((one) => sectOfFolk(one) === sect);
  // The filter has made a new array, so sorting leaves the townsfolk in their order.
  folk.sort((a, b) => b.strength - a.strength);
  for (const { id } of folk.slice(0, boxes[sect])) giveBox(realm, sect, id);
}

/**
 * Marks the receiver and takes one box from the stock. It doesn't test whether one is left;
 * callers do. A made-up member is only marked, as he has no mail.
 */
function giveBox(realm: Realm, sect: number, uid: number): void {
  const { boxes, given, winner } = registry(realm);
  given[sect] = { ...given[sect], [uid]: 1 };
  boxes[sect]--;
  const member = realm.game.players.get(uid);
  const goods = TemplateManager.getPreviewByTypeId(SPOILS_BOX, sect === winner ? 1 : 2);
  if (member) sendMail(member, { ...Letter.spoils, goods });
}

// What members ask for

function enter(player: Player, sect: number): void {
  // Somebody who already has a sect can't change it here, and the chapter must have been reached.
  if (sectOf(player) || role(player).chapter < StaticData.MARTIALART_CH) return;
  join(player, sect);
  tellInfo(player);
  tellDay(player);
  tellSect(player);
}

function donate(player: Player, index: number): void {
  const gift = GIFTS[index];
  const own = disciple(player);
  const made = own.gifts[index] ?? 0;
  // Tested before pay, so a gift beyond its daily number costs nothing.
  if (!own.sect || made >= gift.daily) return;
  if (!pay(player, gift)) return;
  // The list starts each day empty, so it is rebuilt at full length with zeros for gifts not yet
  // made. From an empty list, index 1 gives 0, 1 and zeros after that.
  own.gifts = GIFTS.map((_, each) => (own.gifts[each] ?? 0) + (each === index ? 1 : 0));
  own.merit += gift.merit;
  own.feats += gift.feats;
  tellInfo(player);
  tellDay(player);
}

function paySalary(player: Player): void {
  const own = disciple(player);
  if (!own.sect || own.salary) return;
  // Marked before the goods are given; endDay opens it again.
  own.salary = 1;
  give(player, amountsOf(TemplateManager.getPreviewByTypeId(SALARY, own.grade)), { show: true });
  tellDay(player);
}

function rise(player: Player): void {
  const own = disciple(player);
  const next = own.grade + 1;
  // No template for the next grade means the top is reached. Feats are compared as a total and not
  // spent, so they go on counting towards later grades.
  if (!own.sect || !prestigeTemplate(next) || own.feats < (featsFor(next) ?? 0)) return;
  own.grade = next;
  measureTasks(player);
  tellAttributes(player);
  tellInfo(player);
  tellSect(player);
}

function buySeatTry(player: Player): void {
  // Tries that have come back may already fill the stock, and then nothing must be bought.
  refillTries(player);
  const own = disciple(player);
  if (own.seatTries >= SEAT_TRIES) player.notice('arena7');
  else if (!pay(player, { tid: StaticData.TID_JADE_ID, count: SEAT_PRICE })) player.notice('moneyType6');
  else own.seatTries++;
  tellInfo(player);
}

/**
 * The operations of one request, by number. Those that begin a fight go through goOn, so that the
 * one before is closed; a sweep begins none and is called directly.
 */
const operations: Record<Op, (player: Player, value: unknown) => void> = {
  [Op.MEMBERS]: (player) => {
    endForsaken(player);
    tellSect(player);
  },
  [Op.JOIN]: (player, sect) => enter(player, whole(sect, 1, StaticData.MARTIALART_LIST.length)),
  [Op.DONATE]: (player, gift) => donate(player, whole(gift, 0, GIFTS.length - 1)),
  [Op.OPPONENTS]: (player) => sectOf(player) && findOpponents(player),
  [Op.PROVOKE]: (player, uid) => goOn(player, () => provoke(player, whole(uid, 1))),
  [Op.SWEEP]: (player, uid) => sweep(player, whole(uid, 1)),
  [Op.MATCH]: (player) => sectOf(player) && goOn(player, () => findRival(player)),
  [Op.BUY_MATCH]: (player) => sectOf(player) && buySeatTry(player),
};

/** Each fight ends once. */
function endFight(player: Player, kind: number, won: boolean): void {
  const own = disciple(player);
  const { fight } = own;
  // Somebody who can't be found counts with power 0.
  const rival = personOf(player, fight.uid)?.power ?? 0;
  // The report comes from the client. It counts only if a fight of that kind is open and
  // canHaveEnded accepts the result for its start and the rival's power.
  if (!fight.uid || fight.kind !== kind || !canHaveEnded(player, { from: fight.from, rival }, won)) return;
  // Cleared before the result is booked, so a repeated report finds uid 0 and changes nothing. The
  // old values are still held in fight.
  own.fight = { uid: 0, kind: 0, from: 0, lv: 0 };
  if (kind === RobotVO.martialart_provoke) endProvocation(player, fight.uid, fight.lv, won);
  else if (won) winSeatFight(player);
}

/** A page that was lost in the middle of a fight never told its end. Whoever comes for the next one has lost that one. */
function endForsaken(player: Player): void {
  // Copied out first, since endFight replaces the fight.
  const { kind, uid, from } = disciple(player).fight;
  if (!isForsaken(player, { from })) return;
  endFight(player, kind, false);
  // Only if there was a fight and it is now closed; without one, nothing is said.
  if (uid && !disciple(player).fight.uid) player.notice('fight_over_meanwhile');
}

/** Whoever begins the next fight has left the last one. */
function goOn(player: Player, begin: () => void): void {
  // Keeps the old object, because begin may put a new one in its place.
  const { fight } = disciple(player);
  begin();
  // If begin was refused, for want of tries for example, the object is the same and the old fight
  // goes on. This works only as long as a fight is replaced and never altered in place.
  const isLeft = fight.uid && disciple(player).fight !== fight;
  // Booked as a defeat after the new fight has begun. endProvocation doesn't touch own.fight, so
  // the new one stays. A head seat fight that was left needs no booking here.
  if (isLeft && fight.kind === RobotVO.martialart_provoke) endProvocation(player, fight.uid, fight.lv, false);
}

// What the head decides

/** Somebody of the player's own sect. */
function memberBy(player: Player, uid: number): Person | undefined {
  const person = personOf(player, uid);
  return person && sectOfPerson(person) === sectOf(player) ? person : undefined;
}

/**
 * With op 1 the head chooses somebody, with 2 he lets him go.
 */
function choose(player: Player, op: number, uid: number): void {
  if (!isHead(player)) return;
  const { elite } = registry(player.realm);
  const sect = sectOf(player);
  // Taking the uid out first serves both cases: a dismissal is then done, and choosing the same
  // person twice neither doubles him nor counts him against the limit.
  const others = (elite[sect] ?? []).filter((id) => id !== uid);
  if (op === 1) {
    if (uid === player.id || !memberBy(player, uid) || others.length >= eliteLimit()) return;
    others.push(uid);
  }
  elite[sect] = others;
  const { role: chosen } = personOf(player, uid) ?? {};
  // After the list has changed, because attributes reads it through isElite. Made-up disciples
  // have no role to tell.
  if (chosen) tellAttributes(chosen);
  if (chosen && op === 1) leaveWord(chosen, 'sect_chosen', player.name);
  tellFellows(player);
}

function share(player: Player, uid: number): void {
  const { boxes, given, winner } = registry(player.realm);
  const sect = sectOf(player);
  // Needs a war that has been decided, a member of the own sect, a box in stock and a receiver who
  // hasn't had one from this war.
  if (!isHead(player) || !winner || !memberBy(player, uid) || !boxes[sect] || given[sect]?.[uid]) return;
  giveBox(player.realm, sect, uid);
  tellFellows(player);
}

// Life in a sect

const folkOf = (player: Player) =>
  townsfolk(player.realm).filter((one) => sectOfFolk(one) === sectOf(player));

/**
 * Starts one conversation per sect and realm in each round, however many of its members are
 * online. Sects with nobody online stay silent.
 */
function beginTalks(game: GameServer): void {
  game.clock.everySeen(TALKS, () => {
    const talked = new Set<string>();
    for (const player of game.players.online()) {
      const key = `${player.realm.id}/${sectOf(player)}`;
      if (!sectOf(player) || talked.has(key)) continue;
      talked.add(key);
      smallTalk(player.realm, Channel.SECT, SECT_TALK, folkOf(player), fellowsOnline(player));
    }
  });
}

function attributes(player: Player): Record<string, number> {
  const sum: Record<string, number> = {};
  if (!sectOf(player)) return sum;
  // The grade leads to its template, whose attrid leads to the attribute row.
  const given = TemplateManager.getAttriTempsById(prestigeTemplate(disciple(player).grade)?.attrid ?? 0);
  if (given) {
    addAttributes(sum, given);
    // Sets cap outright, so it has to come before the bonus of the chosen is added. At grade 3,
    // 730 and 5000 make 5730.
    sum.cap = Number(given.p1 ?? 0);
  }
  if (isElite(player))
    for (const [name, value] of Object.entries(ELITE)) sum[name] = (sum[name] ?? 0) + value;
  return sum;
}

/** Sect, grade and office of somebody, as others see him. */
const shownOf = (player: Player, uid: number) => {
  // The player is the one who looks, and uid the one who is shown. The grade of a made-up person
  // depends on the viewer's day.
  const person = personOf(player, uid);
  if (!person) return {};
  const fid = person.role ? sectOf(person.role) : sectOfFolk(person.madeUp!);
  return { fid, fgrade: gradeOf(person, player), duty: dutyOf(player.realm, fid, uid) };
};

export default defineWorld({
  hearers: { [Channel.SECT]: (player) => (sectOf(player) ? fellowsPlayed(player) : []) },

  requests: {
    [Ask.info]: tellInfo,
    [Ask.provoke]: (player) => {
      // First, so that an abandoned fight is already in the log that is sent next.
      endForsaken(player);
      tellProvoke(player);
    },
    [Ask.provokeBox]: (player, score) => claimBox(player, whole(score, 1)),
    [Ask.purchaseCount]: (player) => sectOf(player) && buyTry(player),
    [Ask.factionElite]: (player, op, uid) => choose(player, whole(op, 1, 2), whole(Number(uid), 1)),
    [Ask.factionWealth]: (player, uid) => share(player, whole(Number(uid), 1)),
    [Ask.factionDutyRank]: (player) => sectOf(player) && tellRanking(player),
    [Ask.prestigeUp]: rise,
    [Ask.dayfeat]: paySalary,
    // The value is still unchecked here; the operations that use it pass it through whole with
    // their own bounds.
    [Ask.message31037]: (player, op, value) =>
      operations[whole(op, Op.MEMBERS, Op.BUY_MATCH) as Op](player, value),
    [Ask.message31038]: (player, kind, won) => endFight(player, whole(kind), whole(won, 0, 1) === 1),
  },
  joins: {
    [Outgoing.ChatMsgProxy.sendChatMsg]: (player, channel, _1, _2, typed) => {
      if (channel !== Channel.SECT || !sectOf(player) || typeof typed !== 'string') return;
      answer(player, Channel.SECT, typed, folkOf(player), () => fellowsPlayed(player));
    },
  },

  rankings: {
    [PLAYER_RANK]: (player) => playerRanking(player),
    [SECT_RANK]: (player) => sectRanking(player),
  },

  purses: {
    [MERIT]: {
      held: (player) => disciple(player).merit,
      add: (player, amount) => {
        // Sent at once, because merit is part of the player's info.
        disciple(player).merit += amount;
        tellInfo(player);
      },
    },
    [StaticData.TID_PRESTIGE]: {
      held: (player) => disciple(player).feats,
      add: (player, amount) => {
        disciple(player).feats += amount;
        tellInfo(player);
      },
    },
  },

  attributes,
  experience: (player) => (isElite(player) ? ELITE_LESSONS : 0),

  login: {
    player: (player) => {
      // Moves him to the front of his sect's list, which keeps him among the members shown and the
      // hearers of its chat.
      enlist(player);
      tellInfo(player);
    },
    counters: (player) => {
      tellDay(player);
      tellSect(player);
    },
  },
  lapses: { provocations: { name: 'sect_provoke', claim: claimBoxes } },
  dayEnds: endDay,
  // Sends again what endDay has set back, such as the score, gifts and salary.
  newDay: (player) => {
    tellInfo(player);
    tellDay(player);
    tellSect(player);
  },

  measures: { [Measure.PRESTIGE]: (player) => (sectOf(player) ? disciple(player).grade : 0) },
  sected: measureTasks,

  setup: beginTalks,

  // The arguments change places: the asker is the one who looks.
  shown: (player, asker) => ({ player: shownOf(asker, player.id) }),
  shownOfMadeUp: ({ id }, _level, asker) => ({ player: shownOf(asker, id) }),

  grown: (player) => {
    if (role(player).chapter < StaticData.MARTIALART_CH) return;
    // Spreads players over the sects by id, with the same formula as made-up people: with three
    // sects, id 10 comes to sect 2.
    join(player, 1 + (player.id % StaticData.MARTIALART_LIST.length));
    const own = disciple(player);
    // A share of 0 gives grade 1, a share of 1 the top grade. Feats are then set to match,
    // replacing those join has just added.
    own.grade = 1 + Math.floor(raisedShare(player) * (MaxLevel.PRESTIGE_MAX_LEVELA - 1));
    // The next grade is still to be raised.
    own.feats = featsFor(own.grade + 1) ?? featsFor(own.grade) ?? 0;
    own.merit = 500;
  },
  starts: {
    /** `sect:2` brings the player into a sect, `sect:0` out of any. */
    sect: (player, sect) => {
      // Sets the sect directly, since join refuses whoever has one already. Grade and feats stay
      // as they are, and with 0 enlist does nothing.
      disciple(player).sect = whole(Number(sect), 0, StaticData.MARTIALART_LIST.length);
      enlist(player);
    },
    /** `seat:109` gives the player an office of his sect; its head has spoils to share out. */
    seat: (player, duty) => {
      const book = registry(player.realm);
      const sect = sectOf(player);
      tellSect(player);
      // A copy with this one office replaced; the other offices of the sect stay.
      book.duties[sect] = { ...book.duties[sect], [whole(Number(duty))]: player.id };
      book.elite[sect] = [];
      // Makes the sect the winner of a war that ends now, which fills the boxes its head can share
      // out.
      sectWarOver(player.realm, sect);
    },
  },
});
