import { type MadeUpPlayer, madeUpPlayers } from '#server/core/madeUpPlayers';
import { attributesOf, heads, role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { text, whole } from '#server/values';
import { Incoming, Outgoing } from '../tables/messages.ts';
import { RankType } from '../tables/RankType.ts';
import { CHAPTERS } from '../tasks/sample/chapters.ts';
import type { RankVO } from './records.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Rankings by their keys, with what counts in each. */
    ranks?: Record<string, (player: Player) => number>;
    /** Rankings in which made-up players stand, too, with what one of a strength has on a day of the server. */
    rivals?: Record<string, (strength: number, day: number) => number>;
    /** Rankings that their feature keeps itself. */
    rankings?: Record<string, (player: Player) => Ranking>;
  }
}

const { RankMsgProxy: Ask, TaskMsgProxy: AskTask } = Outgoing;
const { RankMsgProxy: Tell, TaskMsgProxy: TellTask } = Incoming;

const PLACES = 50;
const CHAPTER_PLACES = 20;
const RIVALS = 24;
/** One of them has left the realm, and the place is vacant. */
const LEFT = 6;

type Seat = Omit<RankVO, 'rank' | 'score'>;

/** Somebody who has left has no seat any more. */
interface Entrant {
  seat?: Seat;
  score: number;
}

export interface Ranking {
  /** First place first. A vacant place is left out. */
  list: RankVO[];
  place: number;
  score: number;
}

export default defineWorld({
  ranks: {
    [RankType.cap]: (player) => attributesOf(player).cap,
    [RankType.grade]: (player) => role(player).grade,
    [RankType.rank_main_chapter]: (player) => role(player).chapter,
  },

  rivals: {
    [RankType.rank_main_chapter]: (strength, day) =>
      Math.min(Math.ceil((20 + 30 * Math.sqrt(day)) * strength ** 2), CHAPTERS),
  },

  requests: {
    [Ask.getRankList]: (player, type) => tellRanking(player, text(type, 50)),
    [Ask.sendRankList]: (player, type) => tellRanking(player, text(type, 50)),
    [Ask.sendTreasureHeavenRank]: (player) => tellRanking(player, RankType.treasure_heaven_rank),
    [AskTask.getRankList]: tellChapters,
    [Ask.sendGeneralRank]: (player, _1, _2, _3, type) => tellGeneral(player, text(type, 50)),
    [Ask.sendGeneralRankSoringTwo]: (player, activity, type) =>
      tellGeneral(player, text(type, 50), whole(Number(activity))),
  },
});

/** A ranking that nobody keeps yet is empty. */
function rankingOf(player: Player, type: string): Ranking {
  const { game, realm } = player;
  const kept = game.contributions('rankings').find((rankings) => Object.hasOwn(rankings, type));
  if (kept) return kept[type](player);
  const scoreOf = game.contributions('ranks').find((ranks) => Object.hasOwn(ranks, type))?.[type];
  if (!scoreOf) return { list: [], place: 0, score: 0 };
  const roles = game.players.of(realm.id).map((one) => ({ seat: seatOf(one), score: scoreOf(one) }));
  const entrants: Entrant[] = [...roles, ...rivalsOf(player, type)];
  entrants.sort((a, b) => b.score - a.score);
  return {
    list: entrants
      .slice(0, PLACES)
      .flatMap(({ seat, score }, index) => (seat ? { ...seat, rank: index + 1, score } : [])),
    place: entrants.findIndex(({ seat }) => seat?.uid === player.id) + 1,
    score: scoreOf(player),
  };
}

function rivalsOf({ game, realm, day }: Player, type: string): Entrant[] {
  const scoreOf = game.contributions('rivals').find((rivals) => Object.hasOwn(rivals, type))?.[type];
  if (!scoreOf) return [];
  return madeUpPlayers(realm, RIVALS).map((rival, index) => ({
    seat: index === LEFT ? undefined : seatOfRival(rival),
    score: scoreOf(rival.strength, day),
  }));
}

function seatOfRival({ id, name, sex, vip }: MadeUpPlayer): Seat {
  return { uid: id, name, sex, vip, head: 1, hfrm: 1 };
}

function seatOf(player: Player): Seat {
  const { id, name, sex } = player;
  const { currentHead, currentFrame } = heads(player);
  return { uid: id, name, sex, vip: role(player).vipGrade, head: currentHead, hfrm: currentFrame };
}

function tellRanking(player: Player, type: string): void {
  if (type === RankType.rank_main_chapter) {
    tellChapters(player);
    return;
  }
  const { list, place, score } = rankingOf(player, type);
  player.send(Tell.rankUpdateData, { type, list, order: place, score });
}

function tellGeneral(player: Player, rankType: string, aid?: number): void {
  const { list, place, score } = rankingOf(player, rankType);
  player.send(Tell.generalRankUpdate, { rankType, aid, rank: list, myrank: place, myscore: score });
}

function tellChapters(player: Player): void {
  const { list, place, score } = rankingOf(player, RankType.rank_main_chapter);
  const best = list
    .slice(0, CHAPTER_PLACES)
    .map(({ rank, name, score }) => [rank, { name, chapter: score }] as const);
  player.send(TellTask.taskChapterRankUpdate, { my: String(place), ...Object.fromEntries(best) });
  player.send(TellTask.message1110, { ...seatOf(player), rank: place, chapter: score });
}
