/*
 * The server's side of the five elements: it keeps grades and skill level, answers the requests to
 * raise and to learn, and says where the goods drop. Both growth books write through mirrors that
 * tell the client, and each write sends a new cap, because the skill multiplies what the elements
 * give.
 */
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { eagerShare } from '#server/core/journey';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { chapterFor } from '../../character/rebirth/sample.ts';
import { riseByNow } from '../../character/rebirth/world.ts';
import { elements, WHEEL, type WheelState, wheel, wheelBonus } from './growth.ts';
import { elementGoods, KNOT } from './sample.ts';

type Numbers = Record<string, number>;

const In = Incoming.DarkFiveMsgProxy;

/** By element its grade, and the power of all of them. */
const grades = mirror('darkFive', In.message3220, (): Numbers => ({}));
const skill = mirror('darkFiveWheel', In.darkFiveUpdate, (): Numbers => ({}));

const levels = growthBook(elements, {
  state: grades,
  write: (player, raised) => {
    // The grades must be in place before gives is called, or the cap would be that of the old
    // grades.
    Object.assign(grades(player), raised);
    grades.change(player, { ...raised, cap: gives(player).cap });
  },
});
const learning = growthBook<WheelState>(wheel, {
  state: (player) => ({ grades: grades(player), skillLv: skill(player)[WHEEL] ?? 0 }),
  write: (player, raised) => {
    // The skill goes first for the same reason: the new cap has to count the new level.
    skill.change(player, raised);
    grades.change(player, { cap: gives(player).cap });
  },
});

/** What the elements give, with what the skill adds. */
function gives(player: Player): Numbers {
  // Level 2 of the skill adds 10 percent, so a value of 180 becomes 198.
  const factor = 1 + wheelBonus(skill(player)[WHEEL] ?? 0) / 100;
  const given = Object.entries(levels.attributes(player));
  return Object.fromEntries(given.map(([name, value]) => [name, Math.round(value * factor)]));
}

const OPENS = chapterFor(StaticData.DARK_FIVE_LV);

export default defineWorld({
  requests: joinRequests(levels, learning),
  attributes: gives,
  login: {
    counters: (player) => {
      grades.tell(player);
      skill.tell(player);
    },
  },
  drops: [
    { goods: elementGoods, from: OPENS, boss: 100, count: 15 },
    { goods: [KNOT], from: OPENS, boss: 25, count: 2 },
  ],
  // The order follows the gates: levels ask for the rebirth, and the skill asks for the steps that
  // the elements have reached.
  grown: (player) => {
    riseByNow(player);
    levels.grown(player);
    learning.grown(player, undefined, eagerShare(player));
  },
});
