/*
 * Keeps each player's collection on the server and mirrors it to the client. Requests pass through
 * the growth book to write, while login and a RISE deed run collect, which adds worn gear to the
 * current suit. Pieces are kept in the record, so they count on after the gear is taken off.
 */
import { Bag } from '#core/goods/bags';
import { amountsOf } from '#core/goods/enough';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { Incoming } from '#core/tables/messages';
import { Measure } from '#core/tasks/deeds';
import { give, goodsTemplate, stacksOf } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { growthBook } from '#server/core/growthBook';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { collection, countsFor, currentSuit, GatherVo, TOP } from './collection.ts';
import { collectionRewards, rebornGear } from './sample.ts';

const record = mirror('collection', Incoming.GatherMsgProxy.message666, () => ({ ...new GatherVo() }));

const book = growthBook(collection, {
  state: record,
  // The order matters: grades go in first, so that the power and the current suit are worked out
  // from them. Completing a suit pays its reward and clears the pieces before collect starts the
  // next one. A raise below the top keeps them, as the needs of 2, 4 and so on are totals.
  write(player, grades) {
    record.change(player, { s: { ...record(player).s, ...grades } });
    const complete = Object.keys(grades).filter((suit) => grades[Number(suit)] >= TOP);
    for (const suit of complete) {
      const [tid, count] = collectionRewards[Number(suit) - 1];
      give(player, amountsOf({ tid, count }), { show: true });
    }
    // The next suit begins with what is worn already.
    if (complete.length) record.change(player, { ll: [] });
    record.change(player, { cap: book.power(player) });
    collect(player);
  },
});

/**
 * The kind is the tid without its last five digits: 200112345 gives 2001.
 */
const kindOf = (tid: number) => Math.floor(tid / 100_000);

/** What the player wears counts from now on, also after it was taken off. */
function collect(player: Player): void {
  const { ll, re, s } = record(player);
  const suit = currentSuit(record(player));
  // The current suit is complete just when the last one is; then nothing is collected any more.
  if ((s[suit] ?? 0) >= TOP) return;
  const known = new Set(ll.map(kindOf));
  const found = stacksOf(player, Bag.EQUIPMENT)
    .map(({ tid }) => tid)
    .filter((tid) => GoodsSonList.EQUIP_TYPE_ARRAY.includes(kindOf(tid)) && !known.has(kindOf(tid)))
    .filter((tid) => {
      const template = goodsTemplate(tid);
      return !!template && countsFor(suit, template);
    });
  if (!found.length) return;
  const pieces = [...ll, ...found];
  record.change(player, { ll: pieces, re: { ...re, [suit]: pieces.length } });
}

export default defineWorld({
  requests: book.requests,
  attributes: book.attributes,
  login: {
    // Collects first, so that the record told at login already counts what is worn.
    counters: (player) => {
      collect(player);
      record.tell(player);
    },
  },
  deeds: (player, kind) => {
    if (kind === Deed.RISE) collect(player);
  },
  measures: {
    [Measure.COLLECTION]: (player) => Object.values(record(player).s).reduce((sum, grade) => sum + grade, 0),
  },
  drops: rebornGear,
});
