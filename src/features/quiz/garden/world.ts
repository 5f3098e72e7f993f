/*
 * Runs a quiz with two answer areas for the players of one room, and pays them for resting there.
 * The clock and the configured start decide which question stands and where its right answer lies,
 * so neither is stored. An arrival starts one clock per realm, whose tick asks, reveals, rewards
 * and lets the made-up company move and talk. What a player has answered and been paid lies in
 * rests, which answer, reward and pay share.
 */
import { hash } from '#content/define';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { dayStart } from '#core/time/dayStart';
import { give } from '#server/core/bag';
import { madeUpPlayers } from '#server/core/madeUpPlayers';
import { role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { inTongueOf } from '#server/core/tongue';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pace } from '#server/pace';
import type { Realm } from '#server/Realm';
import { text, whole } from '#server/values';
import { hoursOf, stretchAt } from './hours.ts';
import { noticeOf, TOTAL } from './questions.ts';
import { ASKED, COMMENT_TYPE, GARDEN_MAP, LeisureOp, SHOWN, USUAL_HOURS } from './rules.ts';
import { said } from './said.ts';

const { LeisureMsgProxy: Tell } = Incoming;
const { TID_GOLD_ID: COINS, TID_EXP_ID: LEARNT, TID_FAIRYISM_ID: INSIGHT, ENCHANT_STONE } = StaticData;

const TICK = 1000;
/** Who rests there, besides those who are played, and how often one of them says something. */
const COMPANY = 9;
const CHATTER = 17;
/** Seconds before the first question in which it is announced. */
const AHEAD = 120;
/** Seconds that are paid in a day. */
const MOST = 7200;
const LONGEST = 50;
const mayTalk = pace<Player>(3, 10_000);

const rests = slice('garden', () => ({
  since: 0,
  paid: 0,
  /** The last answer, and the second at which it turns out to be right or wrong; 0 once that is settled. */
  question: 0,
  area: 0,
  due: 0,
}));

const isThere = (player: Player) => roomOf(player)?.map.type === GARDEN_MAP;
const guests = ({ game, id }: Realm) => game.players.online(id).filter(isThere);
const second = ({ game }: Player) => game.clock.second();
const midnight = (now: number) => 1000 * dayStart(now);

/** What the questions stand at: the one that is asked, from 0 on, and how long since. */
function roundAt(now: number): { start: number; no: number; since: number } {
  const hours = TemplateManager.getConfigValue(ConfigConst.PEACH_ANSWER_TIME) || USUAL_HOURS;
  const start = hoursOf(hours, midnight(now))[0] / 1000;
  // Each round takes 26 + 8 = 34 seconds. At 70 seconds after the start no is 2 and since is 70 -
  // 68 = 2. One second before the start no is -1, which callers must rule out.
  const no = Math.floor((now - start) / (ASKED + SHOWN));
  return { start, no, since: now - start - no * (ASKED + SHOWN) };
}

/** The same for everybody, and another one each day. */
const questionAt = (now: number, no: number) => (no * 5 + Math.floor(dayStart(now) / 86_400)) % TOTAL;
const endOf = (start: number, no: number) => start + no * (ASKED + SHOWN) + ASKED;
const rightOf = (question: number) => 1 + (hash(`garden ${question}`) % 2);

/**
 * Text 1 of a question goes to the right area and text 2 to the other. Until isOver, right is sent
 * as 0. The player's own area is given back only if he answered in this very round.
 */
function ask(player: Player, isOver: boolean): void {
  const now = second(player);
  const { start, no } = roundAt(now);
  const question = questionAt(now, no);
  const right = rightOf(question);
  const { question: answered, area } = rests(player);
  player.send(Tell.questionUpdate, {
    time: now,
    no: no + 1,
    total: TOTAL,
    text: noticeOf(question, 0),
    a1: noticeOf(question, right === 1 ? 1 : 2),
    a2: noticeOf(question, right === 1 ? 2 : 1),
    end: endOf(start, no),
    right: isOver ? right : 0,
    own: answered === no + 1 ? area : 0,
  });
}

const earned = (player: Player, goods: readonly Amount[]) => {
  give(player, goods);
  player.send(Tell.updateLeisureReward, Object.fromEntries(goods.map(({ tid, count }) => [tid, count])));
};

/** Whoever stood in the right place has something of it, also when he has lost his connection meanwhile. */
function reward(player: Player): void {
  const { due, area } = rests.seen(player);
  if (!due || due > second(player)) return;
  // Settled before the area is checked, so a wrong answer is done with too, and a second call,
  // such as the one at login, pays nothing.
  rests(player).due = 0;
  // due lies 26 seconds into its round, while the solution is still shown, so roundAt(due) finds
  // the question that was answered, however late this runs.
  if (area !== rightOf(questionAt(due, roundAt(due).no))) return;
  const { chapter } = role(player);
  earned(player, [
    { tid: INSIGHT, count: 20 + chapter },
    { tid: ENCHANT_STONE, count: 1 },
  ]);
}

/** A second in the garden of a realm, as long as anybody is there. */
function tick(realm: Realm, now: number): void {
  const players = guests(realm);
  const { start, no, since } = roundAt(now);
  const people = madeUpPlayers(realm, COMPANY);
  // The exact comparisons here and below rely on open handing over each second once while the
  // clock runs.
  if (now === start - AHEAD) for (const player of players) player.send(Tell.questionPre, { time: start });
  if (no >= 0 && no < TOTAL) {
    if (since === 0) for (const player of players) ask(player, false);
    if (since === ASKED)
      for (const player of players) {
        ask(player, true);
        reward(player);
      }
    // One after the other goes where he thinks that the answer is. Most of them are right.
    const someone = people[since - 2];
    // At since 2 the first of the company goes, at 10 the ninth; outside that range the index
    // finds nobody.
    if (someone) {
      const right = rightOf(questionAt(now, no));
      const area = hash(`${someone.id} ${now}`) % 4 ? right : 3 - right;
      for (const player of players) player.send(Tell.otherPlayerSelect, { id: someone.id, area });
    }
  }
  if (now % CHATTER === 0) {
    const { id, name } = people[now % people.length];
    const [words] = said[Math.floor(now / CHATTER) % said.length];
    for (const player of players) comment(player, { uid: id, name, text: inTongueOf(player, words) });
  }
}

function say(player: Player, words: string): void {
  const { id: uid, name, realm, game } = player;
  if (!mayTalk(player, game.clock.now())) return;
  if (role(player).isforb) player.notice('chat_silenced');
  else for (const other of guests(realm)) comment(other, { uid, name, text: words });
}

const comment = (player: Player, line: { uid: number; name: string; text: string }) =>
  player.send(Incoming.BarrageMsgProxy.barrageUpdate, { type: COMMENT_TYPE, ...line });

const clocks = new WeakMap<Realm, () => void>();

/**
 * Counting starts at the current second, so the first tick is for the next one. With heard at 100
 * and the clock at 103, ticks for 101, 102 and 103 follow at once.
 */
function open({ realm }: Player): void {
  if (clocks.has(realm)) return;
  const { clock } = realm.game;
  let heard = clock.second();
  const stop = clock.every(TICK, () => {
    // A busy machine may skip a second, and what is due in it isn't lost by that.
    if (guests(realm).length) while (heard < clock.second()) tick(realm, ++heard);
    else {
      // Forgetting the entry matters as much as stopping: open would otherwise take the clock for
      // running and not start another.
      stop();
      clocks.delete(realm);
    }
  });
  clocks.set(realm, stop);
}

/** What a stretch of rest has brought. */
function pay(player: Player): void {
  const state = rests(player);
  const now = second(player);
  // At most 60 seconds count per request. With 90 seconds gone and 7180 paid today, min(90, 20,
  // 60) pays 20.
  const rested = Math.min(now - state.since, MOST - state.paid, 60);
  state.since = now;
  if (rested <= 0) return;
  state.paid += rested;
  if (state.paid >= MOST) player.notice('leisure_rested');
  const hours = TemplateManager.getConfigValue(ConfigConst.PEACH_DOUBLE_INCOME_TIME) ?? '';
  const times = stretchAt(hours, midnight(now), 1000 * now) ? 2 : 1;
  const { chapter } = role(player);
  // A full minute in chapter 5 brings 60 * 80 / 10 = 480, 60 * 50 / 10 = 300 and 6, or twice that
  // in the double hours. Rounding up comes before doubling.
  earned(player, [
    { tid: COINS, count: times * Math.ceil((rested * (60 + 4 * chapter)) / 10) },
    { tid: LEARNT, count: times * Math.ceil((rested * (40 + 2 * chapter)) / 10) },
    { tid: INSIGHT, count: times * Math.ceil(rested / 10) },
  ]);
}

/**
 * Takes an answer only for the running round and within its first 26 seconds; a later one replaces
 * the earlier. due is kept as a point in time, so that reward can settle it at login.
 */
function answer(player: Player, no: number, area: number): void {
  const round = roundAt(second(player));
  if (round.no + 1 !== no || round.since >= ASKED) return;
  Object.assign(rests(player), { question: no, area, due: endOf(round.start, round.no) });
  for (const other of guests(player.realm))
    if (other !== player) other.send(Tell.otherPlayerSelect, { id: player.id, area });
}

export default defineWorld({
  login: { counters: reward },
  newDay: (player) => {
    // due stays, so an answer still open at midnight can be settled.
    Object.assign(rests(player), { paid: 0, question: 0 });
  },

  requests: {
    [Outgoing.LeisureMsgProxy.sendAnswer]: (player, op, no, area, typed) => {
      if (!isThere(player)) return;
      if (op === LeisureOp.ANSWER) answer(player, whole(no, 1, TOTAL), whole(area, 1, 2));
      else if (op === LeisureOp.PROFIT) pay(player);
      else if (op === LeisureOp.COMMENT) say(player, text(typed, LONGEST));
      else if (op === LeisureOp.RECONNECT) {
        const { no: asked, since } = roundAt(second(player));
        if (asked >= 0 && asked < TOTAL) ask(player, since >= ASKED);
      }
    },
  },

  rooms: {
    [GARDEN_MAP]: {
      shared: true,
      company: COMPANY,
      refusal: (player) => (player.day >= StaticData.LEISURE_OPEN_DAY ? undefined : 'public066'),
      foes: () => [],
      reward: () => [],
      came: (player) => {
        Object.assign(rests(player), { since: second(player), question: 0, due: 0 });
      },
      isThere: (player) => {
        // The garden has slept while nobody was there.
        open(player);
        // tick asks only as a round begins, so whoever comes in the middle gets the question, or
        // its solution, here.
        const now = second(player);
        const { start, no, since } = roundAt(now);
        if (no >= 0 && no < TOTAL) ask(player, since >= ASKED);
        else if (now < start && now >= start - AHEAD) player.send(Tell.questionPre, { time: start });
      },
    },
  },
});
