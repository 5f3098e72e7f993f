/*
 * Answers the bounty requests of players and changes the shared board accordingly. A bounty is
 * ordered and paid for, taken by somebody else, worked off by a fight, a delivery or beaten
 * bosses, and finally rewarded. The list of bounties belongs to the realm, while the day's counts
 * and the running fight belong to the player. Each step checks its rules through gates first and
 * changes state only afterwards, then sends the new record or the whole board.
 */
import { findPeople, imageOf, others, personOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Gate, passes } from '#core/gates/passes';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { BountyTemp } from '#core/tables/templates';
import type { TextKey } from '#core/text/TextTable';
import { dayStart } from '#core/time/dayStart';
import { give, pay } from '#server/core/bag';
import { isBossDeed } from '#server/core/deed';
import { canHaveEnded } from '#server/core/duel';
import { attributesOf, counters, rebirth, role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, record, text, whole } from '#server/values';
import {
  type Bounty,
  endOf,
  isBeforeOpening,
  Kind,
  NOTICE_READ,
  openingDay,
  readLimits,
  rebirthFor,
  rewardOf,
  State,
  Work,
} from './bounties.ts';
import {
  beginBounties,
  callOut,
  counts,
  finish,
  isOpenFor,
  live,
  News,
  publish,
  publisherOf,
  remove,
  rename,
  Said,
  say,
  targetOf,
  tasksOf,
  tellAll,
  tellBoard,
  templateOf,
} from './sample/board.ts';
import { JADE } from './sample/templates.ts';

/**
 * Both tables are named from the client's side: what is outgoing there arrives here as a request.
 */
const { PayTaskMsgProxy: Ask } = Outgoing;
const { PayTaskMsgProxy: Tell } = Incoming;

/** The latest announcement. */
const ANNOUNCEMENT = 1;
const MOST_FOUND = 12;
const LONGEST_NAME = 30;

/** What the player reads: a text by the board's own number, or one of the game with its value. */
type Refusal = Said | readonly [text: TextKey, ...values: number[]];

/** Makes gates that refuse a player by messages. */
const rulesFor =
  (player: Player) =>
  (test: () => boolean, why: Refusal): Gate => ({
    test,
    // A number goes out as a board code, a tuple as a game text with its values.
    refuse: () => (typeof why === 'number' ? say(player, why) : player.notice(...why)),
  });

/**
 * Only hunts for tales are limited by the player's counter, and without a counter that limit is 0.
 * Other kinds get infinity, so every amount passes the comparison.
 */
const challengesOf = (player: Player, { mt, p4 }: BountyTemp) =>
  mt === Kind.ACT && p4 === Work.TALES ? (counters(player).mbc ?? 0) : Number.POSITIVE_INFINITY;

/**
 * A finished bounty still counts as held until its reward is claimed.
 */
const isHeldBy =
  ({ id }: Player) =>
  ({ ruid, s }: Bounty) =>
    ruid === id && s !== State.REWARDED;

const taskBy = (player: Player, id: unknown) =>
  tasksOf(player.realm).find((task) => task.id === whole(Number(id)));

/** The bounty that a request names, if the player has taken it; otherwise he reads that it is gone. */
function held(player: Player, what: unknown): Bounty | undefined {
  const task = taskBy(player, record(what).id);
  if (task && isHeldBy(player)(task)) return task;
  say(player, Said.GONE);
  return undefined;
}

/**
 * Asked at each step of its own, because live() releases overdue bounties only when it runs, so
 * one may be overdue and still have its taker.
 */
const isInTime = (player: Player, task: Bounty) => player.game.clock.second() < endOf(task, templateOf(task));

function take(player: Player, task: Bounty): void {
  const { openvip, cando, canrec } = readLimits();
  const temp = templateOf(task);
  const { c = 1, kuid, kcap = 0 } = task;
  const own = counts(player);
  const rule = rulesFor(player);
  // Bounties without a target have kcap 0, which asks for no particular power. The limit cando is
  // for bounties held at once, and canrec for those taken in a day; one that is done but not yet
  // claimed still fills a place in the first.
  const isTaken = passes(
    rule(() => task.uid !== player.id, Said.OWN),
    rule(() => !task.ruid, Said.TAKEN_BY_OTHERS),
    rule(() => role(player).vipGrade >= openvip, ['paytask32', openvip]),
    rule(() => kuid !== player.id, ['paytask34']),
    rule(() => attributesOf(player).cap >= kcap, ['paytask29', kcap]),
    rule(() => rebirth(player)[1] >= rebirthFor(temp), ['food15']),
    rule(() => tasksOf(player.realm).filter(isHeldBy(player)).length < cando, Said.HOLDS_ENOUGH),
    rule(() => c <= challengesOf(player, temp), Said.TOO_FEW_CHALLENGES),
    rule(() => own.taken < canrec, Said.NO_MORE_TO_TAKE),
  );
  if (isTaken) {
    // The time in ct is what the deadline is reckoned from, so it has to be set together with the
    // taker.
    Object.assign(task, { ruid: player.id, rname: player.name, ct: player.game.clock.second() });
    own.taken++;
    tellAll(player.realm);
    say(player, Said.TAKEN);
    // Whoever came too late sees the board as it is now.
  } else tellBoard(player);
}

/** Puts a bounty on the board. It costs what the server reckons, whatever the order says. */
function order(player: Player, temp: BountyTemp, amount: unknown, target: unknown): void {
  const limits = readLimits();
  const { realm, game } = player;
  const second = game.clock.second();
  const isFight = temp.mt === Kind.FIGHT;
  const c = isFight ? 1 : whole(amount, temp.minc, temp.maxc);
  // For anything but a duel this is false, which never equals a player's id, so the rule against
  // naming oneself passes.
  const uid = isFight && whole(Number(record(target).uid));
  const victim = isFight ? others(player).find(({ id }) => id === uid) : undefined;
  const own = counts(player);
  // The stop time is counted in seconds from the start of the day.
  const isOver = second - dayStart(second) > limits.stoptime || isBeforeOpening(second, limits);
  // Compares the kind and not the template: an open Boss Hunt also blocks a Great Boss Hunt, and
  // one errand for goods blocks the other three. Finished ones no longer count.
  const hasOne = tasksOf(realm).some(
    (task) => task.uid === player.id && !task.s && templateOf(task).mt === temp.mt,
  );
  const rule = rulesFor(player);
  // Paying is the last gate because its test takes the jade itself. Placed earlier, it would
  // charge a player whom a later rule still refuses. Ten whetstones at 3 jade each cost 30.
  const isPaid = passes(
    rule(() => role(player).vipGrade >= limits.setvip, ['paytask02', limits.setvip]),
    rule(() => !isOver, ['paytask33']),
    rule(() => player.day >= openingDay(temp), ['paytask46']),
    rule(() => rebirth(player)[1] >= rebirthFor(temp), ['food15']),
    rule(() => own.published < limits.canset, Said.NO_MORE_TO_PUBLISH),
    rule(() => !hasOne, Said.ONE_OF_A_KIND),
    rule(() => uid !== player.id, ['paytask34']),
    rule(() => !isFight || !!victim, Said.GONE),
    rule(() => c <= challengesOf(player, temp), Said.TOO_FEW_CHALLENGES),
    rule(() => pay(player, { tid: JADE, count: temp.fj * c }), Said.TOO_POOR),
  );
  if (!isPaid) return;
  own.published++;
  const task = publish(realm, {
    ...publisherOf(player),
    ...(victim && targetOf(victim, player)),
    tid: temp.tid,
    c,
  });
  // In a duel callOut tells the publisher and the target, so the plain confirmation is left to the
  // other kinds.
  if (isFight) callOut(realm, News.PUBLISHED, task);
  else say(player, Said.PUBLISHED);
  tellAll(realm);
}

/** A bounty that nobody has taken yet goes, and its price comes back. */
function takeBack(player: Player, id: unknown): void {
  const task = taskBy(player, id);
  const rule = rulesFor(player);
  const isFree = passes(
    rule(() => task?.uid === player.id && !task.s, Said.GONE),
    rule(() => !task?.ruid, Said.TAKEN_BY_OTHERS),
  );
  if (task && isFree) {
    remove(player.realm, task);
    // Reckoned just like the price in order(), so the two must change together. The day's count of
    // published bounties is not lowered: one taken back has still used up its place.
    give(player, { tid: JADE, count: templateOf(task).fj * (task.c ?? 1) });
    tellAll(player.realm);
    say(player, Said.WITHDRAWN);
  } else tellBoard(player);
}

// Fights

function search(player: Player, typed: string): void {
  // Cut before the images are made, so no more than twelve are built however many names match.
  const l = findPeople(player, typed)
    .slice(0, MOST_FOUND)
    .map((one) => {
      // The list goes without attributes; only beginFight sends the full image.
      const { attr, ...seat } = imageOf(one, player);
      return seat;
    });
  player.send(Tell.message1107, { l });
}

/** Sends the target's mirror image. */
function beginFight(player: Player, task: Bounty): void {
  // A bounty that names no target finds nobody here and ends with the same message.
  const target = others(player).find(({ id }) => id === task.kuid);
  if (!target) {
    say(player, Said.GONE);
    return;
  }
  // Remembers which bounty the fight is for and when it began, since the request that ends it
  // carries only the result.
  Object.assign(counts(player), { fight: task.id, fightFrom: player.game.clock.second() });
  player.send(Tell.message1107, { i: imageOf(target, player) });
}

/** Each fight ends once. */
function endFight(player: Player, won: boolean): void {
  // Ids begin at 1, so a fight of 0 matches no bounty.
  const own = counts(player);
  const task = taskBy(player, own.fight);
  const rival = personOf(player, Number(task?.kuid))?.power ?? 0;
  // This comes before the fight is cleared: a result that cannot be true yet leaves it open, and a
  // later one can still count.
  if (!canHaveEnded(player, { from: own.fightFrom, rival }, won)) return;
  own.fight = 0;
  // During the fight the bounty may have been released or finished already, and then the result
  // changes nothing.
  if (!task || !isHeldBy(player)(task) || task.s) return;
  const isDone = passes(
    rulesFor(player)(() => won, Said.LOST),
    rulesFor(player)(() => isInTime(player, task), Said.TOO_LATE),
  );
  if (isDone) finish(player.realm, task);
  // Sent after a defeat as well, so the client gets the record in whatever state it is now.
  player.send(Tell.message1104, { z: task });
}

// Work and rewards

function deliver(player: Player, task: Bounty): void {
  const { mt, iid = 0 } = templateOf(task);
  if (mt !== Kind.COLLECT || task.s) throw new BadRequest('nothing is to be handed in');
  const rule = rulesFor(player);
  // The goods are taken by the last gate, so somebody who is too late keeps them. finish() then
  // passes the same goods on to the publisher if that is a player.
  const isDone = passes(
    rule(() => isInTime(player, task), Said.TOO_LATE),
    rule(() => pay(player, { tid: iid, count: task.c ?? 1 }), ['valentines01']),
  );
  if (isDone) finish(player.realm, task);
  player.send(Tell.message1104, { z: task });
}

function reward(player: Player, task: Bounty): void {
  if (task.s !== State.DONE) {
    say(player, Said.GONE);
    return;
  }
  // Marked before anything is given. From then on held() no longer finds the bounty, so a second
  // claim is told that it is gone.
  task.s = State.REWARDED;
  give(player, rewardOf(templateOf(task), task.c), { show: true });
  player.send(Tell.message1104, { z: task });
}

export default defineWorld({
  setup: beginBounties,

  login: {
    // Time does its work first, so the player does not see bounties that have just run out.
    counters: (player) => {
      if (!isOpenFor(player)) return;
      live(player.realm);
      tellBoard(player);
    },
  },
  newFace: rename,
  newDay: (player) => {
    // Only the daily counts start again; a running fight and the announcement read stay. This
    // happens even while the board is closed to the player.
    Object.assign(counts(player), { taken: 0, published: 0 });
    if (!isOpenFor(player)) return;
    tellBoard(player);
    player.send(Tell.message1105, { bt: News.NEW_DAY });
  },

  // Any boss is good for those who want tales to be beaten.
  deeds: (player, kind, count) => {
    if (!isBossDeed(kind)) return;
    // One deed counts for every fitting hunt that the player holds.
    for (const task of tasksOf(player.realm).filter(isHeldBy(player))) {
      const { mt, p4 } = templateOf(task);
      if (mt !== Kind.ACT || p4 !== Work.TALES || task.s || !isInTime(player, task)) continue;
      // Capped at the amount wanted: with 2 of 3 done, a deed of 2 gives 3, not 4, and the
      // comparison below finds the hunt complete.
      task.sc = Math.min((task.sc ?? 0) + count, task.c ?? 1);
      if (task.sc === task.c) finish(player.realm, task);
      player.send(Tell.message1104, { z: task });
    }
  },

  requests: {
    [Ask.requestInfo]: (player, kind) => {
      if (kind === 1) tellBoard(player);
      else player.send(Tell.message1109, { cv: ANNOUNCEMENT, vrp: counts(player).read });
    },
    [NOTICE_READ]: (player) => {
      counts(player).read = ANNOUNCEMENT;
    },
    [Ask.receiveTask]: (player, _1, _2, _3, id) => {
      const task = taskBy(player, text(id, 20));
      if (task) take(player, task);
      else {
        say(player, Said.GONE);
        tellBoard(player);
      }
    },
    [Ask.setTask]: (player, op, tid, amount, what) => {
      const temp = TemplateManager.getBoYoTempsById(whole(tid));
      // Taking back comes before the check for an open board, so it needs neither a known template
      // nor an open day.
      if (op === 2) takeBack(player, record(what).id);
      else if (temp && isOpenFor(player)) order(player, temp, amount, what);
      else throw new BadRequest('there is no such bounty');
    },
    [Ask.checkTask]: (player, op, _none, _more, what) => {
      if (op === 1) search(player, text(record(what).n, LONGEST_NAME));
      else {
        const task = held(player, what);
        const rule = rulesFor(player);
        if (task && passes(rule(() => isInTime(player, task), Said.TOO_LATE))) beginFight(player, task);
      }
    },
    // Operation 1 hands goods in, and any other claims the reward; both need a bounty that the
    // player still holds.
    [Ask.getAwardTask]: (player, op, _none, _more, what) => {
      const task = held(player, what);
      if (task && op === 1) deliver(player, task);
      else if (task) reward(player, task);
    },
    [Ask.fightOver]: (player, won) => endFight(player, won === 1),
  },
});
