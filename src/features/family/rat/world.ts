/*
 * Plays the server's part for the gold rat: tries, fights, damage rewards and the weekly ranking.
 * Each player's counters live in the slice `own`; room hooks change them as a fight goes on, and
 * tellCount and tellProgress send the results to the client. Every blow adds to the day's damage
 * and may raise the week's best score, of which the contest gets just the gain. Day changes clear
 * the daily counters, while the best score is kept by week.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { hasBit, withBits } from '#core/hasBit';
import type { Ranking } from '#core/ranks/world';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give, pay } from '#server/core/bag';
import { contest } from '#server/core/contest';
import { foeOf } from '#server/core/foes';
import { type Run, usedToday } from '#server/core/mapRoom';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { familyOf, familyOfFolk, isMember, WEEK_DAYS } from '../state/sample/families.ts';
import { awakeShare, eventDay } from './eventDays.ts';
import { letter, lootOf, prizeOf } from './sample.ts';
import { DAMAGE_UNIT, HAMMER, RAT_LASTS, RAT_MAP, RAT_PLACES, RAT_RANK, RatPreview } from './scene.ts';

const { GoldRatMsgProxy: Ask } = Outgoing;
const { GoldRatMsgProxy: Tell } = Incoming;

const Op = { CLAIM: 1, BUY: 2 } as const;
const WINDOW = 'gold_rat_week';
/** The life of the first rat in that of an ordinary boss; each is so much fatter than the one before. */
const FIRST = 0.3;
const FATTER = 1.2;
/** It hardly bites. */
const TEETH = 0.1;
const REVIVAL = 4;
/** How far the best of the made-up players drive it. */
const BEST = 14;
/** A rat in the score of the ranking; what was knocked out of the last one counts in thousandths. */
const A_RAT = 1000;

const own = slice('gold_rat', () => ({
  used: 0,
  bought: 0,
  damage: 0,
  claimed: 0,
  /** Of the fight under way, or the last one. */
  level: 1,
  ends: 0,
  /** The best score, and the week that it belongs to. */
  best: 0,
  week: 0,
}));

/**
 * Made-up rivals climb with the share of event days that is over. At strength 1, a quarter of it
 * gives (1 + 14 * 0.5) * 1000 = 8,000, all of it 15,000. The remainder from the id sets equals
 * apart by up to 99 points. Before the first event day, they score 0.
 */
const race = contest({
  name: 'gold_rat',
  book: { name: WINDOW, isRunning: () => true, options: {} },
  // Nobody comes near the rat without a family.
  rivals: ({ id, strength }, share, { realm }) => {
    const awake = awakeShare(share * WEEK_DAYS, numbers(ConfigConst.GOLD_MOUSE_START));
    if (!awake || !familyOfFolk(realm, id)) return 0;
    return (1 + BEST * strength ** 2 * Math.sqrt(awake)) * A_RAT + ((id * 37) % 100);
  },
  places: RAT_PLACES,
  prize: prizeOf,
  letter,
});

const numbers = (key: string) => parseNotation(TemplateManager.getConfigValue(key), 'numbers');
const limits = () => {
  // The second and third values are skipped. Missing ones fall back to two daily tries and no
  // purchases.
  const [daily = 2, , , buys = 0] = numbers(ConfigConst.GOLD_MOUSE_COMMON);
  return { daily, buys };
};
const weekOf = ({ game, opened }: Player) => game.calendar.run(WINDOW, opened).start;
const left = (player: Player) => limits().daily + own(player).bought - own(player).used;

/**
 * The end is not part of the day. Once all event days are over, eventDay still returns the last
 * one, so both bounds have to be checked.
 */
function isOpen(player: Player): boolean {
  const now = player.game.clock.second();
  const [start, end] = eventDay(weekOf(player), numbers(ConfigConst.GOLD_MOUSE_START), now);
  return start <= now && now < end;
}

function tellCount(player: Player): void {
  player.send(Tell.goldRatUpdate, {
    count: left(player),
    buyCount: own(player).bought,
    t: weekOf(player),
  });
}

function tellProgress(player: Player): void {
  const { level: curLevel, claimed: getStatus, damage, ends: time } = own(player);
  // Without a fight the end is 0, and spreading 0 adds nothing: the message then has no time at
  // all.
  player.send(Tell.getNum, { curLevel, getStatus, damage, ...(time && { time }) });
}

/**
 * An index beyond the list finds no threshold and counts as not reached. A second claim gives
 * nothing and no notice, and the progress is sent in each case.
 */
function claim(player: Player, index: number): void {
  const book = own(player);
  const need = numbers(ConfigConst.GOLD_MOUSE_DAMAGE)[index];
  const isReached = need !== undefined && book.damage >= need * DAMAGE_UNIT;
  if (isReached && !hasBit(book.claimed, index)) {
    // The bit is what keeps a reward from being given twice; a new day clears it.
    book.claimed = withBits(book.claimed, [index]);
    give(player, TemplateManager.getPreviewByTypeId(RatPreview.DAMAGE, index + 1), { show: true });
  } else if (!isReached) player.notice('goldRat8');
  tellProgress(player);
}

/**
 * Purchases refill used tries and never go beyond the daily number: with 2 a day and 1 used, one
 * can be bought, then none until another is used. Paying comes last, since it takes the price as
 * part of the check.
 */
function buy(player: Player): void {
  const { daily, buys } = limits();
  const [tid, count = 50] = numbers(ConfigConst.GOLD_MOUSE_BUY);
  if (own(player).bought >= buys) player.notice('martialart124');
  else if (left(player) >= daily) player.notice('martialart123');
  else if (!pay(player, { tid, count })) player.notice('moneyType6');
  else own(player).bought++;
  tellCount(player);
}

/** Only what is better than before in this week counts. */
function score(player: Player, reached: number): void {
  const book = own(player);
  const week = weekOf(player);
  // Has to come before the comparison, or the best of an old week would block lower scores of the
  // new one.
  if (book.week !== week) Object.assign(book, { week, best: 0 });
  if (reached <= book.best) return;
  // The difference is passed on, not the score: after 2,300, a score of 2,750 earns 450.
  race.earn(player, reached - book.best);
  book.best = reached;
}

/** With the family of each, and how far he has come, in words of the rat. */
function ranking(player: Player): Ranking {
  const { list, ...me } = race.ranking(player);
  const familyName = (uid: number) => {
    const played = player.game.players.get(uid);
    return (played ? familyOf(played) : familyOfFolk(player.realm, uid))?.name;
  };
  // Takes the score apart again: 3,456 becomes level 3 and a ratio of 45.6 percent.
  return {
    ...me,
    list: list.map((one) => ({
      ...one,
      familyname: familyName(Number(one.uid)),
      level: Math.floor(one.score / A_RAT),
      ratio: (one.score % A_RAT) / 10,
      p1: 1,
    })),
  };
}

function over(player: Player): void {
  own(player).ends = 0;
  tellProgress(player);
}

export default defineWorld({
  windows: () => ({ [WINDOW]: { days: WEEK_DAYS, every: WEEK_DAYS } }),
  /** `goldrat:1` lets the rat come now. */
  powers: { goldrat: ({ game }) => game.calendar.openNow(WINDOW) },
  login: {
    counters: (player) => {
      race.settle(player);
      // An end left from an earlier session must not reach the client. Whoever is in the burrow
      // gets it anew through isThere.
      own(player).ends = 0;
      tellCount(player);
      tellProgress(player);
    },
  },
  lapses: {
    goldRat: {
      name: 'rat_title',
      claim: (player) => {
        const { damage, claimed } = own(player);
        for (const [index, need] of numbers(ConfigConst.GOLD_MOUSE_DAMAGE).entries())
          if (damage >= need * DAMAGE_UNIT && !hasBit(claimed, index)) claim(player, index);
      },
    },
  },
  newDay: (player) => {
    race.settle(player);
    // Level and end stay, so a fight over midnight goes on undisturbed; the best score follows the
    // week instead.
    Object.assign(own(player), { used: 0, bought: 0, damage: 0, claimed: 0 });
    tellCount(player);
    tellProgress(player);
  },
  rankings: { [RAT_RANK]: ranking },

  requests: {
    [Ask.sendGoldRatGet]: (player, operation, reward) => {
      // Requests count rewards from 1, the bits of `claimed` from 0.
      if (whole(operation, Op.CLAIM, Op.BUY) === Op.BUY) buy(player);
      else claim(player, whole(reward, 1, 32) - 1);
    },
  },

  rooms: {
    [RAT_MAP]: {
      passes: true,
      lasts: () => RAT_LASTS,
      revival: REVIVAL,
      // The first reason that applies is told; undefined lets the player in.
      refusal: (player) => {
        if (!isMember(player)) return 'dragoncraft52';
        if (!isOpen(player)) return 'rat_away';
        return left(player) > 0 ? undefined : 'tenmount22';
      },
      // The try is spent on entering, not at the end of the fight.
      came: (player) => {
        own(player).level = 1;
        own(player).used++;
        tellCount(player);
      },
      brokenOff: (player, _map, run) => {
        // The day may have changed since the run began, with `used` back at 0. Taking off a fixed
        // 1 could then make it negative.
        own(player).used -= usedToday(player, run);
      },
      // Life grows by a fifth with each pass: 0.3, 0.36, 0.432 of an ordinary boss. It is
      // multiplied by HAMMER because each blow counts that much, so the number of blows needed
      // stays in proportion.
      foes: (player, _map, pass) => {
        const rat = { name: 'Gold Rat', res: 'boss_goldrat' };
        const foe = foeOf(rat, role(player).chapter, FIRST * FATTER ** (pass - 1));
        const { hp, atk = 0, atkmax = 0 } = foe.attr;
        const attr = { ...foe.attr, hp: hp * HAMMER, atk: atk * TEETH, atkmax: atkmax * TEETH };
        return [{ ...foe, attr }];
      },
      passed: (player, _map, { pass }: Run) => {
        own(player).level = pass;
        tellProgress(player);
      },
      isThere: (player, _map, { until }) => {
        own(player).ends = until;
        tellProgress(player);
      },
      // The cap at 999 keeps a fallen rat of level 2 at 2,999, just below the 3,000 at which level
      // 3 starts.
      struck: (player, _by, { attr }, taken) => {
        const book = own(player);
        book.damage += taken;
        const share = (attr.maxhp - attr.lefthp) / attr.maxhp;
        // The ranking says the same as the fight; a whole rat counts with the next one.
        score(player, book.level * A_RAT + Math.min(A_RAT - 1, Math.floor(A_RAT * share)));
      },
      // Pass 7 brings 8,400 coins, 4 of ENCHANT_STONE and 1 of EUQIP_EVO. Winning and losing end
      // the same way.
      reward: (_player, _map, _place, { pass }) => amountsOf(lootOf(pass)),
      won: over,
      lost: over,
    },
  },
});
