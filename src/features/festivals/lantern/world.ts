/*
 * Keeps the lantern's level for each player and connects it with the sale and the growth rules.
 * The mirror holds the level in field 1 of its message; the growth book reads and writes it there,
 * and a purchase raises it to at least 1. At login the player is told the level.
 */
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { growthBook } from '#server/core/growthBook';
import { tellAttributes } from '#server/core/records';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { LANTERN, lantern, lanternSale } from './lantern.ts';

const PRICE = 68;
/** It is never taken off the shelf. */
const ALWAYS = { days: 36_500 };

/**
 * Starts at 0, which the growth rules take as having no lantern.
 */
const owned = mirror('lotusLantern', Incoming.LotusLanternMsgProxy.message1239, () => ({ 1: 0 }));

const book = growthBook(lantern, {
  state: (player) => ({ level: owned(player)[1] }),
  write: (player, { [LANTERN]: level }) => owned.change(player, { 1: level }),
});

/** The first level burns already when it is handed over. */
function light(player: Player): void {
  // A level already reached is kept: 0 becomes 1, but 4 stays 4.
  owned.change(player, { 1: Math.max(1, owned(player)[1]) });
  tellAttributes(player);
}

export default defineWorld({
  activities: [
    activityBook(lanternSale, {
      name: 'lotus_lantern',
      runs: ALWAYS,
      describe: 'lantern_title',
      detail: 'lantern_story',
      bags: [{ price: PRICE, goods: `${StaticData.TID_JADE_ID},680` }],
      taken: ({ player }) => light(player),
    }),
  ],
  requests: book.requests,
  attributes: book.attributes,
  login: { player: owned.tell },
});
