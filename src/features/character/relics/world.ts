/*
 * Runs the relics on the server. The growth book gets its rules from relics.ts, while reading and
 * writing the grades goes through the player's gear record.
 */
import { partsOf, templateOf } from '#core/growth/attributes';
import { growthBook } from '#server/core/growthBook';
import { eagerShare } from '#server/core/journey';
import { gearGroups, role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import { relics } from './relics.ts';
import { relicTrail } from './sample.ts';

const book = growthBook(relics, {
  state: (player) => gearGroups(player).speciaEquipInfo,
  // Spreads the old grades first, so a write that names one relic leaves the other as it was.
  write: (player, grades) =>
    gearGroups.change(player, { speciaEquipInfo: { ...gearGroups(player).speciaEquipInfo, ...grades } }),
});

export default defineWorld({
  requests: book.requests,
  attributes: book.attributes,
  // Lists the grades by the id of the template, not by the relic's number.
  shown: (player) => ({
    xw: Object.fromEntries(
      partsOf(relics).map((relic) => [
        templateOf(relics, relic)?.tid ?? 0,
        relics.grade(gearGroups(player).speciaEquipInfo, relic),
      ]),
    ),
  }),
  // Only relics whose chapter lies behind the player count: the orb, from 12, is found at chapter
  // 13 but not at 12. The seal falls in that one chapter only, the dust from there on.
  grown: (player) => {
    const found = relicTrail.filter(({ from }) => from < role(player).chapter);
    book.grown(
      player,
      found.map(({ part }) => part),
      eagerShare(player),
    );
  },
  drops: relicTrail.flatMap(({ seal, dust, from }) => [
    { goods: [seal], from, to: from, boss: 100 },
    { goods: [dust], from, road: 1.5, boss: 40 },
  ]),
});
