/*
 * Connects the duels and the ladder to the server: requests, rankings, the change of day and the
 * login lead from here to their handlers. The tables duels and ladder turn an operation number
 * into a handler, and their operations run only after mayDuel or isGrown has let the player
 * through. What phase the ladder is in also depends on the shift in the climber record, which the
 * start option at the end sets.
 */
import type { RankKey } from '#core/ranks/records';
import { rankingOf } from '#core/ranks/world';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { behindGate, oncePassed } from '#server/core/behindGate';
import { joinWorlds } from '#server/core/joinWorlds';
import { rebirth, role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { text, whole } from '#server/values';
import { CrossOp, DuelOp, Result, Status } from './protocol.ts';
import { ARENA_RANK, choiceOf, GROUPS, WIN_STEPS } from './rules.ts';
import {
  arenaRanking,
  buyChallenge,
  challenge,
  duelist,
  endArenaDay,
  endDuel,
  endForsakenDuel,
  findRivals,
  greetDuelist,
  sweep,
  tellArena,
} from './sample/duels.ts';
import {
  beginDay,
  buyTry,
  claimAllWins,
  claimWins,
  endFight,
  enterFight,
  leaveFight,
  like,
  search,
  support,
  tellLadder,
  tellRecords,
  tellTop,
} from './sample/ladder.ts';
import { beginningOf } from './sample/period.ts';
import { ladderRanking } from './sample/phase.ts';
import { climber } from './sample/season.ts';

const { ArenaMsgProxy: Ask, MapMsgProxy: AskMap } = Outgoing;

/**
 * Both must hold: the chapter and the second figure of the rebirth.
 */
const isGrown = (player: Player) =>
  role(player).chapter >= StaticData.CROSS_ARENA_CH && rebirth(player)[1] >= StaticData.CROSS_ARENA_TURN;

/**
 * The duels ask for a chapter alone, so a player can have them while the ladder is still closed to
 * him.
 */
const mayDuel = (player: Player) => role(player).chapter >= StaticData.ARENA_CH;

/**
 * The value arrives untyped with the request. Whatever whole returns other than WON counts as
 * lost.
 */
const hasWon = (result: unknown) => whole(result, Result.WON, Result.LOST) === Result.WON;

/**
 * The Record type demands a handler for each DuelOp, so a new operation needs an entry here before
 * it compiles. Values are turned into whole numbers here, and uids start at 1.
 */
const duels: Record<DuelOp, (player: Player, value: unknown) => void> = {
  [DuelOp.CHALLENGE]: (player, uid) => challenge(player, whole(uid, 1)),
  [DuelOp.SWEEP]: (player, uid) => sweep(player, whole(uid, 1)),
  [DuelOp.OPPONENTS]: (player) => findRivals(player),
  [DuelOp.BUY]: buyChallenge,
  [DuelOp.OVER]: (player, result) => endDuel(player, hasWon(result)),
};

const ladder: Record<CrossOp, (player: Player, value: unknown) => void> = {
  [CrossOp.SEARCH]: search,
  [CrossOp.BUY]: buyTry,
  // The flag tells the ladder from the finals. It has to agree with the one that endFight gets
  // below for the same kind of fight.
  [CrossOp.LADDER_FIGHT]: (player) => enterFight(player, false),
  [CrossOp.FINALS_FIGHT]: (player) => enterFight(player, true),
  [CrossOp.RECORDS]: (player, group) => tellRecords(player, whole(group, 1, GROUPS)),
  [CrossOp.LADDER_OVER]: (player, result) => endFight(player, hasWon(result), false),
  [CrossOp.FINALS_OVER]: (player, result) => endFight(player, hasWon(result), true),
  // The upper bound is worked out from GROUPS, so it moves along when the number of groups
  // changes.
  [CrossOp.SUPPORT]: (player, choice) => support(player, whole(choice, 1, choiceOf(GROUPS, 1))),
  [CrossOp.TOP]: tellTop,
};

const arena = defineWorld({
  screenData: { cross1v1: tellLadder },
  requests: {
    // endForsakenDuel comes first, so the answer is put together after whatever it has changed.
    // Players who may not duel yet get an answer as well, only through tellArena.
    [Ask.getArenaInfo]: (player) => {
      endForsakenDuel(player);
      if (mayDuel(player)) greetDuelist(player);
      else tellArena(player);
    },
    [Ask.message31039]: (player, op, value) => {
      // The bounds rely on CHALLENGE being the lowest and OVER the highest DuelOp. An operation
      // added outside them needs new bounds as well as a handler.
      const kind = whole(op, DuelOp.CHALLENGE, DuelOp.OVER) as DuelOp;
      if (mayDuel(player)) duels[kind](player, value);
    },
    [Ask.crossArenaRequest]: (player, op, value) => {
      const kind = whole(op, CrossOp.SEARCH, CrossOp.TOP) as CrossOp;
      if (isGrown(player)) ladder[kind](player, value);
      // Whoever stands on the map all the same is led home.
      else if (kind === CrossOp.LADDER_FIGHT || kind === CrossOp.FINALS_FIGHT)
        player.send(Incoming.MapMsgProxy.mapResult, { win: 1 });
    },
    [Ask.crossArenaCrossRank]: (player, type) => {
      const key = text(type, 50) as RankKey;
      const ranking = rankingOf(player, key);
      const { list, place: order, score } = ranking;
      player.send(Incoming.ArenaMsgProxy.message31059, { rank: { type: key, list, order, score } });
    },
    [Ask.seasonRankLike]: (player, uid) => like(player, whole(Number(uid), 1)),
  },
  joins: { [AskMap.mapExit]: leaveFight },

  rankings: {
    [ARENA_RANK]: arenaRanking,
    // Whoever has no place shows no score: place 0 makes the whole expression 0, while place 12
    // with a score of 900 gives 900.
    [RankType.rank_arena]: (player) => {
      const { list, place, score } = arenaRanking(player);
      return { list, place, score: place && score };
    },
    // The flag reaches standings, where it chooses the made-up players: those of this server here,
    // the townsfolk in the ranking below.
    [RankType.cross_arena_rank]: (player) => ladderRanking(player, true),
    [RankType.cross_arena_server_rank]: (player) => ladderRanking(player, false),
  },
  stageBoxes: { [WIN_STEPS]: claimWins },

  marks: (player) => ({ ctzd: duelist.seen(player).wins }),

  lapses: { ladderWins: { name: 'sports_cross', claim: claimAllWins } },
  midnight: endArenaDay,
  // beginDay goes first, so that what the player is told afterwards already belongs to the new
  // day. It runs for everybody, while the telling depends on what is open to him.
  newDay: (player) => {
    beginDay(player);
    if (mayDuel(player)) tellArena(player);
    if (isGrown(player)) tellLadder(player);
  },

  starts: {
    /** `ladder:1` has the ladder open for the player, `ladder:3` its finals, `ladder:4` the day after them. */
    ladder: (player, status) => {
      // Reckoned from the real clock, not the shifted one, so using the option again replaces the
      // shift instead of adding to it. On a Wednesday at 10:00, `ladder:3` aims at 12:01 on
      // Saturday of next week: 10 days, 2 hours and 1 minute, or 871,260 seconds. phaseOf adds
      // this to the clock.
      const now = player.game.clock.second();
      climber(player).shift = beginningOf(whole(Number(status), Status.LADDER, Status.OVER), now) - now;
    },
  },
});

// Whoever has climbed before asks for the ladder himself as he logs in.
export default defineWorld(
  joinWorlds(behindGate(mayDuel, greetDuelist), oncePassed(isGrown, tellLadder), arena),
);
