/*
 * Keeps the devil suit on the server. Grades rise when a piece is used, evolution rises by
 * request, and both end in a write that stores the new grades, what follows from them and then the
 * powers. The same sums from power.ts that the client shows feed the player's attributes, so the
 * two sides agree on the formula.
 */
import { addAttributes } from '#core/growth/attributes';
import { raiseState } from '#core/growth/raiseState';
import { Outgoing } from '#core/tables/messages';
import { type GrowthBook, growthBook, raiserOf } from '#server/core/growthBook';
import { tellAttributes } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { devilMasterTop } from '../core/devilMaster.ts';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';
import { suits } from '../core/sample/suits.ts';
import { DEVIL_PARTS, devilEvolution, devilGrades, devilSkills } from './growth.ts';
import { evolutionGives, gradesGive } from './power.ts';
import { DEVIL_BLOOD, devilPieces } from './sample.ts';

/** Goods of this kind are pieces of the suit. */
const PIECES = 3430;
const FIRST_CHAPTER = 65;

const parts: GrowthBook<SuperSuitRecord> = growthBook(devilGrades, { state: suits, write: setGrades });

/** The master follows the part that is furthest behind. */
function setGrades(player: Player, grades: Record<number, number>): void {
  const devilGradeInfo = Object.assign(suits(player).devilGradeInfo, grades);
  // A part without a grade counts as 0, so the master stays at 0 until every part has one. With
  // nine parts at 5 and one at 2 it is 2.
  const lowest = Math.min(...DEVIL_PARTS.map((part) => devilGradeInfo[part] ?? 0));
  suits.change(player, { devilGradeInfo, devilSuitMasterGrade: Math.min(lowest, devilMasterTop()) });
  // A second change, because powers reads the stored record and has to find the new grades and
  // master there.
  suits.change(player, powers(player));
}

const evolution: GrowthBook<SuperSuitRecord> = growthBook(devilEvolution, {
  state: suits,
  write: (player, grades) => {
    const devilEvoGradeInfo = Object.assign(suits(player).devilEvoGradeInfo, grades);
    // The unlocked skills are rebuilt from the grades of all parts, not added to the old ones.
    // With a skill at 3 and one at 8, part 3 at evolution 8 gets 3001 and 3002.
    const unlocked = DEVIL_PARTS.flatMap(devilSkills)
      .filter(({ part, from }) => from <= (devilEvoGradeInfo[part] ?? 0))
      .map(({ id }) => [id, 1]);
    suits.change(player, { devilEvoGradeInfo, devilEvoSKillStatus: Object.fromEntries(unlocked) });
    suits.change(player, powers(player));
  },
});

/** What the parts give with their master. */
function partsGive(player: Player): Record<string, number> {
  const given = gradesGive(suits(player));
  const sum: Record<string, number> = { cap: given.p1 ?? 0 };
  addAttributes(sum, given);
  return sum;
}

const powers = (player: Player) => ({
  devilGradeSuitCap: partsGive(player).cap,
  devilEvoCap: evolutionGives(suits(player)).p1 ?? 0,
});

export default defineWorld({
  requests: {
    ...evolution.requests,
    [Outgoing.SuperSuitMsgProxy.sendOneKeyDevilEvoUpgrade]: (player, asked) => {
      // Anything but a list counts as an empty one, and the set below keeps a part that was asked
      // for twice from being handed on twice.
      const chosen = (Array.isArray(asked) ? asked : []).map((part) => whole(part, 1, DEVIL_PARTS.length));
      evolution.raiseAll(player, [...new Set(chosen)]);
    },
  },

  uses: {
    [PIECES]: (player, { template, count }) => {
      // An unknown piece has index -1 and so becomes part 0, which the check below turns down.
      const part = devilPieces.indexOf(template.tid) + 1;
      const { is, grade, cost } = raiseState(devilGrades, part, 1, raiserOf(player));
      // The count must be exactly the price of one step. At grade 7 that is 1 + floor(7 / 5) = 2
      // pieces, so 1 or 3 are refused and nothing changes.
      if (!part || is !== 'ready' || cost[0]?.count !== count) return false;
      setGrades(player, { [part]: grade + 1 });
      tellAttributes(player);
      return true;
    },
  },

  attributes: (player) => {
    const sum = partsGive(player);
    const more = evolutionGives(suits(player));
    addAttributes(sum, more);
    // The cap from partsGive covers only the grades and the master, so the power of the evolution
    // is added by hand.
    sum.cap += more.p1 ?? 0;
    return sum;
  },

  drops: [
    { goods: devilPieces, from: FIRST_CHAPTER, boss: 50 },
    { goods: [DEVIL_BLOOD], from: FIRST_CHAPTER, boss: 100, count: 2 },
  ],

  grown: (player) => {
    parts.grown(player);
    evolution.grown(player);
  },
});
