import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { activityBook } from '#server/core/activityBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { DropPlace, doubleSpoils, LIMITED, limitedDrop } from './activity.ts';

const doubles = activityBook(doubleSpoils, {
  runs: { every: 7, days: 1, first: 5 },
  describe: 'copy_double',
  bags: [],
});

/** Whether trials pay twice now. */
export const paysTwice = (player: Player): boolean => doubles.isRunning(player);

const dropsAt = (place: number): Amount[] =>
  amountsOf(TemplateManager.getPreviewByTypeId(LIMITED, place) ?? '');

const drops = activityBook(limitedDrop, {
  name: 'limitedDrops',
  runs: { every: 7, days: 2, first: 6 },
  describe: 'pboss40',
  // They are found, and never claimed.
  bags: () =>
    Object.values(DropPlace).map((place) => ({
      goods: dropsAt(place),
      need: 1,
      conditions: [{ value: place }],
    })),
});

/** So many victories of three bring one of the things on show. */
const CHANCE = 1 / 3;

/** What a victory at a place brings beside its usual spoils, while there is more to be found. */
export function extraDrop(player: Player, place: number): Amount[] {
  const goods = drops.isRunning(player) && Math.random() < CHANCE ? dropsAt(place) : [];
  return goods.length ? [goods[Math.floor(Math.random() * goods.length)]] : [];
}

export default defineWorld({ activities: [doubles, drops] });
