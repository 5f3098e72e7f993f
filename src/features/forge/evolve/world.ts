/*
 * Registers the server's side of forge evolution: its requests, the attributes it adds, the drops
 * that feed it and the step that grows a player. Two growth books do most of the work, one for the
 * slots and one for their master. Both read the same forge record and write back into it, so
 * requests, attributes and growth pass through the pair. Making a golden piece stands beside them
 * as a single request that trades gear from the main bag for a new piece.
 */
import { Bag } from '#core/goods/bags';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { discard, give, goodsTemplate, pay, stackIn } from '#server/core/bag';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { eagerShare } from '#server/core/journey';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import type { ForgeRecord } from '../core/ForgeRecord.ts';
import { forge, writeWay } from '../core/sample/forge.ts';
import { evolution, evolutionMaster } from './evolution.ts';
import { extraFor, isOffer } from './goldenStars.ts';
import { heroicPieces } from './sample.ts';

const { StoreMsgProxy: Ask } = Outgoing;

const slots: GrowthBook<ForgeRecord> = growthBook(evolution, {
  state: forge,
  write: writeWay('evoInfo', 'evoCap', (player) => slots.power(player)),
});

const master = growthBook(evolutionMaster, {
  state: forge,
  // Only the second entry of the phases is stored, as one number and not as a list.
  write: (player, phases) => forge.change(player, { storeEvoPhase: phases[1] }),
});

/** Makes a golden piece of three others. */
function makeGolden(player: Player, tid: number, ids: readonly number[]): void {
  const target = goodsTemplate(tid);
  // An id sent twice counts once, and one with no stack in the main bag drops out, so either
  // leaves the offer short of the needed number.
  const offered = [...new Set(ids)].flatMap((id) => stackIn(player, Bag.MAIN, id) ?? []);
  const fits = offered.every((piece) => {
    const template = goodsTemplate(piece.tid);
    return !!target?.star && !!template && isOffer(template, target);
  });
  const isWhole = !!target && fits && offered.length === StaticData.STORE_UP_NEED_NUM;
  // Paying is the last test, so a bad offer costs nothing. Once it has succeeded, nothing below
  // can turn the request down.
  if (!isWhole || !pay(player, extraFor(target))) {
    player.notice(isWhole ? 'store147' : 'store143');
    return;
  }
  discard(player, offered);
  give(player, { tid, count: 1 }, { show: true });
  forge.change(player, { storeUpTid: tid });
}

export default defineWorld({
  requests: {
    ...slots.requests,
    ...master.requests,
    [Ask.sendStoreUpOk]: (player, _one, tid, offer) => {
      const { cost } = record(offer);
      // What the client sends is checked here: each id goes through whole, and a cost that is no
      // list becomes an empty offer, which makeGolden refuses.
      makeGolden(player, whole(tid), Array.isArray(cost) ? cost.map((id) => whole(id)) : []);
    },
  },

  attributes: (player) => {
    const sum = slots.attributes(player);
    // Adds by key, with 0 for a key that the slots lack: 5 from the slots and 3 from the master
    // give 8.
    for (const [key, value] of Object.entries(master.attributes(player))) sum[key] = (sum[key] ?? 0) + value;
    return sum;
  },

  drops: [
    { goods: [StaticData.EUQIP_EVO], from: 100, boss: 100, count: 3 },
    // The bosses of late roads wear what the reborn wear.
    ...[1, 2, 3].map((turn) => ({ goods: heroicPieces(turn), from: 20 + 80 * turn, boss: 25 })),
  ],

  grown: (player) => {
    slots.grown(player, undefined, eagerShare(player));
    master.grown(player);
  },
});
