/*
 * Plays the server's side of the mounts: it answers requests through a look book, equips grown
 * players, counts pills for tasks and sets the drops. The client's definition from mounts.ts feeds
 * the book, so both sides share its rules.
 */
import { partsOf } from '#core/growth/attributes';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { lessonTask } from '#core/tasks/sample/lessons';
import { give, held } from '#server/core/bag';
import { lookBook } from '#server/core/lookBook';
import { mounts as record, role } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld } from '#server/defineWorld';
import { mounts } from './mounts.ts';
import { bridleOf, trail } from './sample.ts';

const book = lookBook(mounts, {
  record,
  seen: 'm',
  power: 'mount_cap',
  wornAtOnce: true,
});
const [{ part: first, from: opens }] = trail;

export default defineWorld({
  requests: book.requests,
  attributes: book.attributes,
  grown: (player) => {
    // The comparison is strict: a player at chapter 35 is not yet given Gold Tiger, one at 36 is.
    const found = trail.filter(({ from }) => from < role(player).chapter);
    book.grown(
      player,
      found.map(({ part }) => part),
    );
  },
  measures: {
    [Measure.MOUNT_PILLS]: (player) =>
      partsOf(mounts.soulPills).reduce((sum, part) => sum + mounts.soulPills.grade(record(player), part), 0),
  },
  claimed: {
    // Whoever is to feed a mount next has one, and something for it.
    turnup: (player, { tid }) => {
      // Acts on the task just before the mount lesson, so that the goods are in the bag when the
      // lesson starts.
      if (tid !== lessonTask.mount - 1) return;
      give(player, { tid: StaticData.TID_MOUNT, count: 3 });
      // A bridle is added just for a player who has neither the first mount nor its bridle, which
      // avoids a spare one.
      if (!record(player)[first] && !held(player, bridleOf(first)))
        give(player, { tid: bridleOf(first), count: 1 });
    },
  },
  drops: [
    { goods: [bridleOf(first)], from: opens, to: opens, boss: 100 },
    ...risingDrops(
      trail.map(({ part, from }) => ({ tid: bridleOf(part), from })),
      { road: 0.4, boss: 14 },
    ),
    { goods: [StaticData.TID_MOUNT], from: opens, road: 1, boss: 50 },
    { goods: [StaticData.MOUNT_PCTPILL], from: opens + 3, boss: 15 },
  ],
});
