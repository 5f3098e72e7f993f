/*
 * Adds the throne to the server: its activity, its ranking and the like a player may give. Login
 * and a new day both settle the throne; login then also sends whom the player has liked, if the
 * activity is shown.
 */
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { defineWorld } from '#server/defineWorld';
import { whole } from '#server/values';
import { climber } from '../../wars/arena/sample/season.ts';
import { likes, settleThrone, throneBook, throneRanking } from './sample/books.ts';

const { ArenaMsgProxy: Ask } = Outgoing;
const { ArenaMsgProxy: Tell } = Incoming;
const THRONE = RankType.rank_cross_four_boss;

export default defineWorld({
  activities: [throneBook],
  rankings: { [THRONE]: throneRanking },
  login: {
    counters: (player) => {
      settleThrone(player);
      if (throneBook.isShown(player)) player.send(Tell.crossArenaInfo, { click_like: climber(player).likes });
    },
  },
  newDay: settleThrone,
  joins: {
    /** Only whoever sits on the throne is liked, and once by everybody. */
    [Ask.seasonRankLike]: (player, value) => {
      const uid = whole(Number(value), 1);
      const { of: known } = likes(player.realm);
      // With an empty ranking this compares NaN, which equals no uid, so nothing is stored.
      if (Number(throneRanking(player).list[0]?.uid) !== uid || known[uid]?.includes(player.id)) return;
      known[uid] = [...(known[uid] ?? []), player.id];
      // Ranked anew after the like is stored, so that the answer already counts it.
      const { list, place: order, score } = throneRanking(player);
      player.send(Tell.message31059, { rank: { type: THRONE, list, order, score } });
    },
  },
});
