/*
 * Keeps each player's luck, repair and skill grades on the server and turns them into attributes.
 * Luck comes with the days of a marriage, the ring's grade follows from it, and that grade in turn
 * opens skill grades. Raises run through two growth books, which share their rules with the
 * client. Each change is stored first, then sent to the player, and the couple is told after that.
 */
import { Incoming } from '#core/tables/messages';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { tellAttributes } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { marriage, marriedDays, tellCouple } from '../core/sample/couples.ts';
import { type Bond, doubleRepair, REPAIR, ringSkills } from './growth.ts';
import { ringGrade } from './luck.ts';
import { LOTUS, RING, THREAD } from './sample.ts';

const { CpMsgProxy: Tell } = Incoming;

/** Luck that a day together brings the ring. */
const A_DAY = 100;
/** What foes leave from the chapter on in which players may marry. */
const DROPS = { from: 41, road: 4, boss: 100, count: 3 };

/** Whoever is single again keeps it, but nobody has anything of it alone. */
const rings = slice('ring', () => ({
  luck: 0,
  repair: 0,
  skills: {} as Record<number, number>,
}));

/**
 * The grade is never stored, only worked out from the luck, so the two cannot disagree.
 */
export const gradeOf = (player: Player) => ringGrade(rings(player).luck);

/**
 * Puts the server's records into the shape that App.cp has on the client, so the gates and grades
 * in growth.ts work on both sides.
 */
const bondOf = (player: Player): Bond => ({
  isWed: marriage(player).partner ? 1 : 0,
  doubleRepairGrade: rings(player).repair,
  ringInfo: { grade: gradeOf(player), goodmanValue: rings(player).luck },
  skillInfo: rings(player).skills,
});

const repairs: GrowthBook<Bond> = growthBook(doubleRepair, {
  state: bondOf,
  // The one part of the double repair is taken out of the grades by its number.
  write: (player, { [REPAIR]: repair }) => {
    rings(player).repair = repair;
    player.send(Tell.doubleRepairInfo, { doubleRepairGrade: repair });
    tellCouple(player);
  },
});

const skills: GrowthBook<Bond> = growthBook(ringSkills, {
  state: bondOf,
  // Grades are merged into the stored ones, so skills that are not named keep theirs.
  write: (player, grades) => {
    Object.assign(rings(player).skills, grades);
    player.send(Tell.updateSkillInfo, grades);
    tellCouple(player);
  },
});

/** A player's ring, as all may see it. */
export function ringOf(player: Player): object {
  const grade = gradeOf(player);
  return {
    ringgrade: grade,
    luckgrade: grade,
    luckgp: rings(player).luck,
    sumatk: marriage(player).partner ? RING.atk * grade : 0,
    sumhp: marriage(player).partner ? RING.hp * grade : 0,
    cap: RING.p1 * grade,
  };
}

/** Brings a ring luck, or takes some of it. */
export function addLuck(player: Player, luck: number): void {
  // The grade must be read before the luck changes, or the comparison below could never see a
  // difference.
  const before = gradeOf(player);
  // Luck stops at 0 when more is taken than there is. From 250, another 100 makes 350 and lifts
  // the ring from grade 1 to 2, which begins at 300; only such a change of grade renews the
  // attributes.
  rings(player).luck = Math.max(0, rings(player).luck + luck);
  player.send(Tell.updateRingInfo, ringOf(player));
  if (gradeOf(player) === before) return;
  tellAttributes(player);
  tellCouple(player);
}

/**
 * Adds up ring, repair and skills, and gives nothing to a single player. The ring's p1 is counted
 * under the name cap. At grade 3 the ring alone gives 750 hp, 48 atk and 225 cap.
 */
function attributes(player: Player): Record<string, number> {
  if (!marriage(player).partner) return {};
  const { p1, ...each } = RING;
  const sum: Record<string, number> = {};
  const own = Object.fromEntries(
    Object.entries({ cap: p1, ...each }).map(([name, value]) => [name, value * gradeOf(player)]),
  );
  // The same attribute may come from several sources, so values are added rather than overwritten.
  for (const given of [own, repairs.attributes(player), skills.attributes(player)]) {
    for (const [name, value] of Object.entries(given)) sum[name] = (sum[name] ?? 0) + value;
  }
  return sum;
}

export default defineWorld({
  requests: { ...repairs.requests, ...skills.requests },
  attributes,
  standing: { vows: (player) => Number(!!marriage(player).partner || rings(player).luck > 0) },
  // A single player has no cap in the attributes and so counts 0 here.
  bonds: (player) => attributes(player).cap ?? 0,

  login: {
    // The stored skills and repair are sent even to a single player, who keeps them without having
    // their effect.
    counters: (player) => {
      player.send(Tell.updateRingInfo, ringOf(player));
      player.send(Tell.updateSkillInfo, rings(player).skills);
      player.send(Tell.doubleRepairInfo, { doubleRepairGrade: rings(player).repair });
    },
  },

  // Several days may come at once; three of them bring 300 luck in one step.
  newDay: (player, days = 1) => {
    if (marriage(player).partner) addLuck(player, A_DAY * days);
  },

  coupled: (player) => {
    // Whoever begins as married has raised things meanwhile.
    const days = marriage(player).partner ? marriedDays(player) : 0;
    // Three married days set the luck to 300, replacing what was there. This comes before the
    // books grow, since the gates of the skills look at the ring grade that the luck gives. With
    // no days the luck stays as it is.
    if (days > 0) {
      rings(player).luck = days * A_DAY;
      repairs.grown(player);
      skills.grown(player);
    }
    // This goes out in either case, because sumatk and sumhp depend on whether there is a partner.
    player.send(Tell.updateRingInfo, ringOf(player));
    tellAttributes(player);
  },

  drops: [
    { goods: [LOTUS], ...DROPS },
    { goods: [THREAD], ...DROPS },
  ],
});
