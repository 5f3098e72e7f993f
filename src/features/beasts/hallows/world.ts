/*
 * Runs the server's side of the hallows: what players have raised, what it gives them and where
 * the goods come from. Three records hold the levels of hallows, lights and skills, and `state`
 * puts them together for three growth books, which answer the requests and reckon the attributes.
 * Whatever a book changes goes back through `write`, which stores it and tells the client.
 */
import { addAttributes, partsOf } from '#core/growth/attributes';
import { Incoming } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { role } from '#server/core/records';
import { firstDrops, risingDrops } from '#server/core/roadDrops';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { type HallowRecord, hallowLights, hallowSkills, hallows, hallowsFed, lightsOf } from './growth.ts';
import { HALLOWS_FROM, hallowTrail, INCENSE } from './sample.ts';

const { hallowUpgrade, hallowPartUp, hallowTotalUp } = Incoming.HallowsMsgProxy;

/** The client forgets what a message leaves out. */
function wholeRecord(name: string, message: number) {
  const record = mirror(name, message, (): HallowRecord['selfData'] => ({}));
  return Object.assign((player: Player) => record(player), {
    tell: record.tell,
    // Merges the changed levels into the record first and then sends the record as a whole, so the
    // client keeps the untouched ones too.
    write(player: Player, levels: object) {
      Object.assign(record(player), levels);
      record.tell(player);
    },
  });
}

const levels = wholeRecord('hallows', hallowUpgrade);
const lightLevels = wholeRecord('hallowLights', hallowPartUp);
const skillLevels = wholeRecord('hallowSkills', hallowTotalUp);

const state = (player: Player): HallowRecord => ({
  selfData: levels(player),
  partData: lightLevels(player),
  skillData: skillLevels(player),
});

const lights = growthBook(hallowLights, { state, write: lightLevels.write });
const skills = growthBook(hallowSkills, { state, write: skillLevels.write });
const waking = growthBook(hallows, {
  state,
  write(player, grades, points) {
    // Experience shares the record with the levels and is told apart by its key: points of { 1: 3
    // } become { gp_1: 3 } beside the level under 1.
    const experience = Object.entries(points).map(([hallow, all]) => [`gp_${hallow}`, all]);
    levels.write(player, { ...grades, ...Object.fromEntries(experience) });
  },
  ways: [hallowsFed],
});

export default defineWorld({
  requests: joinRequests(waking, lights, skills),
  attributes(player) {
    const sum: Record<string, number> = {};
    for (const book of [waking, lights, skills]) addAttributes(sum, book.attributes(player));
    return sum;
  },
  login: {
    counters(player) {
      for (const record of [lightLevels, skillLevels, levels]) record.tell(player);
    },
  },
  starts: {
    /** `lights:20` gives so many of all lights, and incense. */
    lights(player, text) {
      const count = whole(Number(text), 1, 999);
      give(player, [...hallowTrail.map(({ tid }) => ({ tid, count })), { tid: INCENSE, count: 20 * count }]);
    },
  },
  grown(player) {
    const { chapter } = role(player);
    // The first light can speak for all four, since they share one chapter. The chapter must be
    // passed, not just reached: 72 finds no hallow, 73 the first, 111 the first two.
    const found = partsOf(hallows).filter((hallow) => hallowTrail[lightsOf(hallow)[0] - 1].from < chapter);
    if (!found.length) return;
    // The same order as in play: lights are lit, the hallow wakes, and its skill follows.
    lights.grown(player, found.flatMap(lightsOf));
    waking.grown(player, found);
    skills.grown(player, found);
  },
  drops: [
    ...firstDrops(hallowTrail),
    { goods: [INCENSE], from: HALLOWS_FROM, boss: 100, count: 3 },
    ...risingDrops(hallowTrail, { boss: 15 }),
  ],
});
