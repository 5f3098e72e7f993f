/*
 * Answers the claim on the server and tells the client about the book at login and after the
 * claim. Entries are written through missed and stay until they are claimed or overwritten by the
 * same kind.
 */
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { defineWorld } from '#server/defineWorld';
import { whole } from '#server/values';
import { Missed, missed, missedBook } from './missed.ts';

const TAKE_ALL = 1;

export default defineWorld({
  requests: {
    [Outgoing.FindBackMsgProxy.sendFindBack]: (player, op) => {
      if (whole(op) !== TAKE_ALL) return;
      const book = missedBook(player);
      const goods = Object.values(book).flatMap(({ reward }) => reward);
      // The goods are collected first, then the book is emptied, then they are given. A second
      // request finds no entries and gives nothing.
      for (const kind of Object.keys(book)) delete book[kind];
      missedBook.tell(player);
      give(player, goods, { show: goods.length > 0 });
    },
  },
  login: { counters: (player) => missedBook.tell(player) },
  starts: {
    /** `missed:2`: so often the player was not there yesterday. */
    missed: (player, text) => {
      // With 2, each kind in Missed gets 10000 gold and 4000 experience.
      const times = whole(Number(text));
      const goods = [
        { tid: StaticData.TID_GOLD_ID, count: 5000 * times },
        { tid: StaticData.TID_EXP_ID, count: 2000 * times },
      ];
      for (const kind of Object.values(Missed)) missed(player, kind, times, goods);
    },
  },
});
