/*
 * Keeps the realm on the server: points, grade, rewards and trials. A claimed trial adds its
 * points to the role, a request to rise goes through the growth book, and the book's write sets
 * the grade and gives the rewards. Grown players and the start options set the state directly and
 * get no rewards for it.
 */
import { MaxLevel } from '#core/tables/MaxLevel';
import { Measure } from '#core/tasks/deeds';
import { give } from '#server/core/bag';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { role, tellAttributes, turnup } from '#server/core/records';
import { offerTasks, passTasks, tasksOf } from '#server/core/taskBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { REALM, type RealmState, realm, rewardsOf } from './realm.ts';
import { pointsTo } from './sample/grades.ts';
import { firstTrials, trialsOf } from './sample/trials.ts';

/** The force that a point of the realm gives to the first great art. */
const FORCE = 20;

const book: GrowthBook = growthBook<RealmState>(realm, {
  state: (player) => ({ grade: turnup(player)[1], fcul: role(player).fcul }),
  write: (player, { [REALM]: grade }) => {
    rise(player, grade);
    give(player, rewardsOf(grade), { show: true });
  },
});

export default defineWorld({
  requests: book.requests,
  // Points count towards force before any grade is taken: 50 of them give 1000.
  attributes: (player) => ({ ...book.attributes(player), force: FORCE * role(player).fcul }),

  login: { tasks: beginTrials },

  claimed: {
    turnup: (player, { p2 }) => {
      if (Number(p2)) {
        role.change(player, { fcul: role(player).fcul + Number(p2) });
        // Force follows from the points, so the client must hear of its attributes again.
        tellAttributes(player);
      }
      beginTrials(player);
    },
  },

  /** A grade for every nine levels, and half of the way to the next one. */
  grown: (player) => {
    const grade = Math.min(Math.floor(role(player).grade / 9), MaxLevel.TURNUP_MAX_LEVEL);
    reach(player, grade);
    // This must come after reach, which sets the points to the bare minimum. Level 20 gives grade
    // 2, and its points become (100 + 160) / 2 = 130.
    role.change(player, { fcul: Math.round((pointsTo(grade) + pointsTo(grade + 1)) / 2) });
    if (!grade) return;
    // Trials below the grade count as passed, and those of the grade itself are offered next.
    for (let past = 0; past < grade; past++) passTasks(player, 'turnup', trialsOf(past));
    offerTasks(player, 'turnup', trialsOf(grade));
  },

  measures: { [Measure.REALM]: (player) => turnup(player)[REALM] },

  starts: {
    /** `realm:12` */
    realm: (player, text) => reach(player, whole(Number(text), 0, MaxLevel.TURNUP_MAX_LEVEL)),
    /** `cultivation:60`: points that have been gathered. */
    cultivation: (player, points) => role.change(player, { fcul: whole(Number(points)) }),
  },
});

function reach(player: Player, grade: number): void {
  role.change(player, { fcul: pointsTo(grade) });
  rise(player, grade);
}

function rise(player: Player, grade: number): void {
  // The grade is set before the change is told, because the power in that change is worked out
  // from the grade in this record.
  turnup(player)[REALM] = grade;
  turnup.change(player, { [REALM]: grade, cap: book.power(player) });
}

/** They come with the realm's main line, and never before it. */
function beginTrials(player: Player): void {
  const known = tasksOf(player, 'turnup');
  // An empty list means that the main line has not begun. The first trials are offered together,
  // so finding one of them is enough to not offer them again.
  if (known.length && !known.includes(firstTrials[0])) offerTasks(player, 'turnup', firstTrials);
}
