/*
 * Runs the daily duties on the server: members of a sect get them at login, on joining and on each
 * new day. A claimed duty adds its p1 to acvalue, rewardSteps compares that sum with the boxes
 * marked in acbox, and openBox pays what has become claimable.
 */
import { grownGoods } from '#core/goods/grownGoods';
import { rewardSteps } from '#core/growth/rewardSteps';
import { withBits } from '#core/hasBit';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { counters, role } from '#server/core/records';
import { claimKept, offerTasks, tasksOf, tellTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { sectOf } from '../../sect/state/sample/sects.ts';
import { boxPrize, DAY_BOX } from './protocol.ts';
import { duties } from './sample.ts';

const all = duties.map(({ tid }) => tid);

/** A sect asks something of its members each day. Whoever changes sects keeps what was done. */
function begin(player: Player): void {
  // Duties already in the book stay as they are, so a second login or a change of sect doesn't
  // offer them again.
  if (sectOf(player) && !tasksOf(player, 'day').length) offerTasks(player, 'day', all);
}

function boxesOf(player: Player): readonly number[] {
  const { acvalue, acbox } = counters(player);
  return rewardSteps(StaticData.MARTIALT_ACVALUE_LIST, acvalue, acbox).claimable;
}

function openBox(player: Player, index: number): void {
  if (!boxesOf(player).includes(index)) return;
  // The mark is set before the goods are given. boxesOf reads it, so a second request for the same
  // box ends at the check above.
  counters.change(player, { acbox: withBits(counters(player).acbox, [index]) });
  const goods = templates.previewtemp?.[boxPrize(index)];
  give(player, grownGoods(goods, role(player).chapter), { show: true });
}

export default defineWorld({
  login: { counters: begin },
  sected: begin,
  newDay: (player) => {
    // The counters start over even for a player without a sect, who gets no new duties.
    counters.change(player, { acvalue: 0, acbox: 0 });
    if (sectOf(player)) offerTasks(player, 'day', all);
  },
  claimed: {
    day: (player, { tid, p1 }) => {
      // Two claims worth 15 and 20 take acvalue from 0 to 35.
      counters.change(player, { acvalue: counters(player).acvalue + Number(p1) });
      tellTasks(player, [tid]);
    },
  },
  boxes: { [DAY_BOX]: openBox },
  lapses: {
    duties: {
      claim: (player) => {
        claimKept(player, 'day');
        // The boxes are looked up after the kept claims, so activity gained by these still counts.
        for (const index of boxesOf(player)) openBox(player, index);
      },
    },
  },
});
