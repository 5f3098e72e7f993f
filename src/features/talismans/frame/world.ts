/*
 * Plays the server's side of the legends: it keeps who has woken what, answers the requests, and
 * tells the state at login.
 */
import { partsOf } from '#core/growth/attributes';
import { Incoming } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { defineWorld, mirror } from '#server/defineWorld';
import { type Legends, legends } from './legends.ts';

const awake = mirror(
  'legends',
  Incoming.TalismanMsgProxy.talismanLegendInfoUpdate,
  (): Legends => ({
    tailsmanLegendInfos: {},
  }),
);

const book = growthBook<Legends>(legends, {
  state: awake,
  // Copies the legends that are awake before adding the new ones. With { 1: 1 } and a woken { 2: 1
  // } the result is { 1: 1, 2: 1 }.
  write: (player, woken) =>
    awake.change(player, { tailsmanLegendInfos: { ...awake(player).tailsmanLegendInfos, ...woken } }),
});

export default defineWorld({
  requests: book.requests,
  attributes: book.attributes,
  login: { counters: awake.tell },
  /** Whoever has come so far has woken all that wake there. */
  grown: (player) => {
    for (const legend of partsOf(legends)) book.raise(player, legend);
  },
});
