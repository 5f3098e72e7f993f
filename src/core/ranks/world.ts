import { attributesOf, heads, role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { text, whole } from '#server/values';
import { Incoming, Outgoing } from '../tables/messages.ts';
import { RankType } from '../tables/RankType.ts';
import type { RankVO } from './records.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Rankings by their keys, with what counts in each. */
    ranks?: Record<string, (player: Player) => number>;
  }
}

const { RankMsgProxy: Ask, TaskMsgProxy: AskTask } = Outgoing;
const { RankMsgProxy: Tell, TaskMsgProxy: TellTask } = Incoming;

const PLACES = 50;
const CHAPTER_PLACES = 20;

interface Ranking {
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
  const scoreOf = player.game.contributions('ranks').find((ranks) => Object.hasOwn(ranks, type))?.[type];
  if (!scoreOf) return { list: [], place: 0, score: 0 };
  const rivals = player.game.players.of(player.realm.id).map((rival) => ({ rival, score: scoreOf(rival) }));
  rivals.sort((a, b) => b.score - a.score || a.rival.id - b.rival.id);
  return {
    list: rivals
      .slice(0, PLACES)
      .map(({ rival, score }, index) => ({ ...seatOf(rival), rank: index + 1, score })),
    place: rivals.findIndex(({ rival }) => rival === player) + 1,
    score: scoreOf(player),
  };
}

function seatOf(player: Player): Omit<RankVO, 'rank' | 'score'> {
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
