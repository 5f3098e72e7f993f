/*
 * Ties the match to the server: it answers the lobby's requests, keeps each player's week, and
 * hands the war room its rules. A request to start is checked and becomes a search, and only a
 * search that is ready lets its players into the war. While they fight, the callbacks pass blows,
 * falls and towers on to the battle's tally. At the end the scores go into the week's tracks and
 * the race, and the player is released for another search. The kind of a match is known only
 * through the player's search, so it must be read before that is forgotten.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { dayNumber } from '#core/time/dayStart';
import { SceneType } from '#scene/SceneType';
import { give, pay } from '#server/core/bag';
import { contest } from '#server/core/contest';
import { deed } from '#server/core/deed';
import { sendMail } from '#server/core/mailBook';
import { openHours } from '#server/core/openHours';
import { role, turnup } from '#server/core/records';
import { warOf } from '#server/core/rooms';
import { claimKept, offerTasks, tasksOf } from '#server/core/taskBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import {
  Code,
  FAIRYLAND_RANK,
  Kind,
  matchRules,
  Op,
  REVIVAL,
  revivalPrice,
  SEATS,
  TRACK_GRADES,
  trackPreview,
} from './rules.ts';
import { castSkill, earn, fell, finish, isPost, pointsOf, second, taken, welcome } from './sample/battle.ts';
import { besideFriends, forget, guestKind, matchOf, search } from './sample/matches.ts';
import { FairylandDeed, PRIZED, place, prizeOf, taskIds, trackLetter, weekLetter } from './sample.ts';
import { TOWER_LIFE, TOWERS } from './scene.ts';

const { FairylandMsgProxy: Ask } = Outgoing;
const { FairylandMsgProxy: Tell } = Incoming;

const WEEK = 7;
/** What a grade of each track takes: so much score, so many feats. */
const GRADE_SCORE = 250;
const GRADE_FEATS = 8;
/** Seconds that somebody waits who has left early, and for a tower's guards. */
const PENANCE = 120;
const ENTRY = 5;
const SHELTER = 4;
/** What the best made-up player comes to in a week. */
const BEST_SCORE = 6000;

/**
 * `taken` holds the highest grade already claimed on each track, `week` the number of the week
 * that the score and feats belong to, and `restUntil` a time in seconds of the game's clock.
 */
const own = slice('fairyland', () => ({
  played: 0,
  week: 0,
  score: 0,
  feats: 0,
  taken: [0, 0],
  restUntil: 0,
}));
const hours = openHours('fairyland', ConfigConst.FAIRYLAND_TIME);

const race = contest({
  name: 'fairyland',
  book: { name: 'fairyland_week', isRunning: () => true, options: {} },
  // Strength counts squared, so weaker rivals fall far behind: strength 0.5 at a share of 0.5
  // comes to 6000 * 0.25 * 0.5 = 750.
  rivals: ({ strength }, share) => BEST_SCORE * strength ** 2 * share,
  places: PRIZED,
  prize: prizeOf,
  letter: weekLetter,
});

const isGrown = (player: Player) =>
  role(player).chapter >= StaticData.FAIRYLAND_CH && turnup(player)[1] >= Number(place.conval);

// The week's tracks

const gradeOf = (value: number, each: number) => Math.min(TRACK_GRADES, Math.floor(value / each));

/**
 * `lv` is the grade reached and `rlv` the grade claimed. A score of 620 reaches grade 2, as 620 /
 * 250 is rounded down, and more score than the last grade takes changes nothing.
 */
function tracksOf(player: Player) {
  const { score, feats, taken: claimed } = own(player);
  return {
    temVo1: { lv: gradeOf(score, GRADE_SCORE), rlv: claimed[0] },
    temVo2: { lv: gradeOf(feats, GRADE_FEATS), rlv: claimed[1] },
  };
}

const prizeAt = (track: number, grade: number) =>
  amountsOf(TemplateManager.getPreviewByKey(trackPreview(track, grade)) ?? '');

/**
 * Each request pays a single grade, the next one in order. With grade 3 reached and 1 claimed,
 * this pays grade 2, and another request pays grade 3.
 */
function claim(player: Player, track: number): void {
  const { lv, rlv } = tracksOf(player)[track === 1 ? 'temVo1' : 'temVo2'];
  if (rlv >= lv) return;
  own(player).taken[track - 1] = rlv + 1;
  give(player, prizeAt(track, rlv + 1));
  player.send(Tell.fairylandCodeUpdate, tracksOf(player));
}

/** A new week begins with empty tracks. What waits on the old ones comes by mail. */
function beginWeek(player: Player): void {
  // Day 7 gives 6 / 7 and so week 0, day 8 gives 7 / 7 and so week 1.
  const week = Math.floor((dayNumber(player.opened, player.game.clock.second()) - 1) / WEEK);
  if (own(player).week === week) return;
  // This has to be gathered before the reset below wipes the grades. With 3 reached and 1 claimed,
  // the array has two places, for grades 2 and 3. The order of the two tracks in the object gives
  // their numbers.
  const goods = Object.values(tracksOf(player)).flatMap(({ lv, rlv }, index) =>
    Array.from({ length: lv - rlv }, (_, grade) => prizeAt(index + 1, rlv + grade + 1)).flat(),
  );
  const { title, text } = trackLetter;
  if (goods.length) sendMail(player, { title: String(title), text: String(text), goods });
  Object.assign(own(player), { week, score: 0, feats: 0, taken: [0, 0] });
}

// The lobby

const left = (player: Player) => matchRules().daily - own(player).played;

/**
 * Sends the idle lobby, with the matches left today and the end of any rest. It also serves as the
 * answer to somebody who tries to start while he still has to wait.
 */
function tell(player: Player): void {
  const checkTime = own(player).restUntil;
  const lobby = { code: Code.IDLE, fairylandCount: left(player), fairylandMn: 0, checkTime };
  player.send(Tell.fairylandCodeUpdate, { ...lobby, ...tracksOf(player) });
}

function start(player: Player, kind: number): void {
  const now = player.game.clock.second();
  // Whoever already searches or fights is passed over without a word, so nobody is in two
  // searches.
  if (matchOf(player)) return;
  // A kind that another feature contributes is bound by its own refusal alone. Chapter, opening
  // hours, daily count and rest are asked only of the other kinds.
  const guest = guestKind(player, kind);
  const refusal = guest?.refusal(player);
  if (refusal) player.notice(refusal);
  else if (guest) search(player, kind);
  else if (!isGrown(player)) player.notice('food15');
  else if (!hours.run(player.game)) player.notice('public036');
  else if (left(player) <= 0) player.notice('26');
  else if (own(player).restUntil > now) tell(player);
  else search(player, kind);
}

export default defineWorld({
  windows: (game) => ({ ...hours.windows(game), fairyland_week: { days: WEEK, every: WEEK } }),
  /** `fairyland:1` opens the first hours of the day now. */
  powers: { fairyland: ({ game }, hour) => hours.open(game, hour) },
  login: {
    counters: (player) => {
      hours.tell(player);
      race.settle(player);
      // Whoever comes back into a match finds it on the map.
      if (!warOf(player)?.awaits(player)) forget(player);
      // Only a player without tasks gets them at login; otherwise the set he has stays until the
      // new day.
      if (!tasksOf(player, 'fairyland').length) offerTasks(player, 'fairyland', taskIds);
      tell(player);
    },
  },
  lapses: { fairylandTasks: { name: 'fairyland_title', claim: (player) => claimKept(player, 'fairyland') } },
  // The lobby is told last, so that it shows the emptied tracks and the renewed count.
  newDay: (player) => {
    race.settle(player);
    beginWeek(player);
    own(player).played = 0;
    offerTasks(player, 'fairyland', taskIds);
    tell(player);
  },
  rankings: { [FAIRYLAND_RANK]: race.ranking },

  requests: {
    [Ask.sendFairylandMatchingInfo]: (player, op, value) => {
      // `Op.CANCEL` is ignored once the match is ready. Before that, or without any search, it
      // forgets the player and sends the lobby again.
      if (op === Op.START) start(player, whole(value, Kind.BATTLE, Kind.INVASION));
      else if (op === Op.CLAIM) claim(player, whole(value, 1, 2));
      else if (op === Op.CANCEL && !matchOf(player)?.isReady) {
        forget(player);
        tell(player);
      }
    },
    [Ask.sendFairylandSkill]: (player, skill) => {
      const war = warOf(player);
      if (war?.map.type === SceneType.FAIRYLAND) castSkill(war, player, whole(skill, 1));
    },
  },
  joins: { [Ask.sendFairylandResurgence]: (player) => warOf(player)?.buyRevival(player) },

  wars: {
    [SceneType.FAIRYLAND]: {
      sides: 2,
      crowd: SEATS,
      driven: true,
      revival: REVIVAL,
      shelter: SHELTER,
      // Entry opens when the search has filled all its seats and set `isReady`.
      refusal: (player) => (matchOf(player)?.isReady ? undefined : 'fairysland_msg_11'),
      // Players of the same search give the same id here, and 0 stands for no match.
      shared: (player) => matchOf(player)?.id ?? 0,
      // For a contributed kind its own `sideOf` decides, and friends are not looked at. An
      // undefined side leaves the choice open.
      sideOf: (player) => {
        const guest = guestKind(player, matchOf(player)?.kind ?? Kind.BATTLE);
        return guest ? guest.sideOf?.(player) : besideFriends(player);
      },
      waits: () => ENTRY,
      lasts: () => matchRules().lasts,
      paidRevival: (player) => {
        const isPaid = pay(player, { tid: StaticData.TID_JADE_ID, count: revivalPrice() });
        if (!isPaid) player.notice('moneyType6');
        return isPaid;
      },
      posts: () =>
        Array.from({ length: TOWERS }, () => ({
          name: 'Petal Tower',
          model: 'relic_tower',
          tower: true,
          attr: { hp: TOWER_LIFE },
        })),
      came: welcome,
      second,
      // The inner call goes to the imported function, which does the scoring. Made-up warriors
      // have no player, so their kills advance no task.
      fell: (war, victim, by, helpers) => {
        fell(war, victim, by, helpers);
        if (by?.player) deed(by.player, FairylandDeed.KILL);
      },
      // Only blows against a tower bring score here; those against warriors count when somebody
      // falls.
      struck: (war, by, at) => {
        if (isPost(at)) earn(war, by, 'blow');
      },
      taken: (war, _post, by) => {
        if (!by) return;
        taken(war, by);
        if (by.player) deed(by.player, FairylandDeed.TOWER);
      },
      // The kind is taken from the first fighter before the loop, because `forget` removes the
      // matches one by one. The contributed kind hears of the end once, before any prizes are
      // paid.
      over: (war) => {
        const [someone] = war.fighters;
        const kind = (someone && matchOf(someone)?.kind) || Kind.BATTLE;
        if (someone) guestKind(someone, kind)?.ended?.(war.fighters, pointsOf(war));
        for (const { player, warrior, won } of finish(war, kind)) {
          const book = own(player);
          const guest = guestKind(player, kind);
          // A contributed match uses up none of the daily ones, yet its score and feats still feed
          // the tracks and the race.
          if (guest) guest.over?.(player, warrior.score, won);
          else book.played++;
          book.score += warrior.score;
          book.feats += warrior.kills + warrior.helps;
          race.earn(player, warrior.score);
          deed(player, FairylandDeed.MATCH);
          forget(player);
          tell(player);
        }
      },
      left: (war, player) => {
        // Read before `forget`, after which the kind would fall back to `Kind.BATTLE`.
        const guest = guestKind(player, matchOf(player)?.kind ?? Kind.BATTLE);
        forget(player);
        // After the end, `over` has already settled everything, so leaving costs nothing more.
        if (war.isOver) return;
        // With its last player a match is over, and counts as it stands.
        if (!war.fighters.length) guest?.ended?.([player], pointsOf(war));
        // Leaving early uses up a daily match, and the score made so far reaches neither the
        // tracks nor the race.
        if (!guest) own(player).played++;
        own(player).restUntil = player.game.clock.second() + PENANCE;
        tell(player);
      },
    },
  },
});
