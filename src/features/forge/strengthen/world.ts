/*
 * Runs the server's side of strengthening and stars. Two growth books handle the requests and
 * write to the same forge record, each with its own grades and its own `cap`. The attributes of
 * both are summed for the player, and the measures for the goals read the same grades. Stars
 * depend on the worn gear as well, so their share is worked out anew each time.
 */
import { Bag } from '#core/goods/bags';
import { addAttributes } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { GoalType } from '#core/tasks/goalTypes';
import { lessonTask } from '#core/tasks/sample/lessons';
import { give, goodsTemplate, stacksOf } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { templates } from '#server/core/templates';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import type { ForgeRecord } from '../core/ForgeRecord.ts';
import { StarOp } from '../core/operations.ts';
import { forge, writeWay } from '../core/sample/forge.ts';
import { ALL_REACHED, masterBook } from '../core/sample/masterBook.ts';
import { SLOTS } from '../core/slots.ts';
import { starGoal, strengthenGoal } from './goals.ts';
import { perfectStars, stars, starTemplate, strengthening, sureStars } from './growth.ts';
import { STAR_IRON } from './sample.ts';

const { StoreMsgProxy: Ask } = Outgoing;
/** The result of an operation: stars, failed. */
const STAR_FAILED = { c: 3, r: 2 };
const PER_MILLE = 1000;
const LESSON_STONES = 12;
const sumOf = (grades: Record<string, number>) => Object.values(grades).reduce((sum, one) => sum + one, 0);

/** Those of strengthening and of the stars. */
const MASTERS = [1, 3];

/**
 * The type is written out because the initializer mentions `slots` itself, which TypeScript could
 * not infer. At run time this is fine, as the arrow reads `slots` only when it is called, after
 * the book exists.
 */
const slots: GrowthBook<ForgeRecord> = growthBook(strengthening, {
  state: forge,
  write: writeWay('intensifyInfo', 'intensifyCap', (player) => slots.power(player)),
  deed: Deed.STRENGTHEN,
});

/**
 * Sure and perfect stars are further ways to raise the same grades, so all three share
 * `upstarInfo` and one cap.
 */
const sky = growthBook(stars, {
  state: forge,
  write: writeWay('upstarInfo', 'upstarCap', (player) => starAttributes(player).cap),
  ways: [sureStars, perfectStars],
  failed: (player) => player.send(Incoming.CommonMsgProxy.operateResult, STAR_FAILED),
});

/** Stars add a share of what the worn pieces give. */
function starAttributes(player: Player): Record<string, number> {
  const sum: Record<string, number> = { cap: 0 };
  for (const { tid } of stacksOf(player, Bag.EQUIPMENT)) {
    const { p1 = 0, p2 = 0 } = goodsTemplate(tid) ?? {};
    // The leading digits of a piece's id are its slot: 200_312_345 / 100_000 gives 2003, the key
    // under which the stars are kept.
    const star = forge(player).upstarInfo[Math.floor(tid / 100_000)];
    // With the sample's 20 per mille a star, 5 stars give 100 / 1000 = 0.1, so an attribute of 50
    // adds 5. A slot without a star template gets a share of 0 and adds nothing.
    const share = (Number(starTemplate(star)?.p1) || 0) / PER_MILLE;
    const grown = Object.entries(templates.attrtemp?.[p1] ?? {}).map(([key, value]) => [
      key,
      typeof value === 'number' ? Math.round(value * share) : value,
    ]);
    addAttributes(sum, Object.fromEntries(grown));
    sum.cap += Math.round(Number(p2) * share);
  }
  return sum;
}

export default defineWorld({
  requests: {
    ...slots.requests,
    [Ask.message31015]: (player, numbers) => {
      // Clients send slots as numbers from 1, and the record counts from 2001. Anything but an
      // array counts as an empty list.
      const asked = (Array.isArray(numbers) ? numbers : []).map(
        (number) => 2000 + whole(number, 1, SLOTS.length),
      );
      // The set drops repeated slots, so 1, 3, 3 raises 2001 and 2003 once each.
      slots.raiseAll(player, [...new Set(asked)]);
    },
    [Ask.message31017]: (player, op, ...values) => {
      // Raising all is answered here for every slot; other operations go on to the book's own
      // handler, with their values unchanged.
      if (op === StarOp.ALL) sky.raiseAll(player, SLOTS);
      else sky.requests[Ask.message31017](player, op, ...values);
    },
  },

  attributes: (player) => {
    const sum = slots.attributes(player);
    // `given` holds `cap` beside the attributes, so the loop below adds the power of the stars to
    // the sum, too.
    const given = starAttributes(player);
    for (const [key, value] of Object.entries(given)) sum[key] = (sum[key] ?? 0) + value;
    // Other gear may be worn since the last star.
    if (given.cap !== forge(player).upstarCap) forge.change(player, { upstarCap: given.cap });
    return sum;
  },

  measures: {
    [Measure.STRENGTHENING]: (player) => sumOf(forge(player).intensifyInfo),
    [Measure.STARS]: (player) => sumOf(forge(player).upstarInfo),
  },
  goalDays: { [GoalType.STRENGTHENING]: strengthenGoal, [GoalType.STARS]: starGoal },

  claimed: {
    // Whoever is to strengthen next shall not have to wait for the stones.
    turnup: (player, { tid }) => {
      if (tid === lessonTask.strengthen - 1)
        give(player, { tid: StaticData.TID_GOODS_2, count: LESSON_STONES });
    },
  },

  drops: [
    { goods: [StaticData.TID_GOODS_2], from: StaticData.INTENSIFY_ENABLE_LV, boss: 100, count: 12 },
    { goods: [STAR_IRON], from: StaticData.STARUP_CH, boss: 100, count: 6 },
    { goods: [StaticData.TID_STAR_1], from: StaticData.STARUP_CH, boss: 10 },
  ],

  // The books of both growths come first, then the masters of each.
  grown: (player) => {
    slots.grown(player);
    sky.grown(player);
    for (const master of MASTERS) masterBook.grown(player, [master], ALL_REACHED);
  },
});
