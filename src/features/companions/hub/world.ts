import { growthCurve } from '#core/data/growthCurve';
import { MasterType } from '#core/tables/MasterType';
import { Measure } from '#core/tasks/deeds';
import { lessonTask } from '#core/tasks/sample/lessons';
import { give, held } from '#server/core/bag';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { EXPERIENCE } from '../core/growth/lines.ts';
import { followers, GOODS, tokenOf } from '../core/sample/companions.ts';
import { lineOf } from '../core/sample/lineBooks.ts';

const { PARTNER, PET } = MasterType;
/** They lead to the second level, which the lessons ask for. */
const MEALS = growthCurve('companionExperience', 2) / EXPERIENCE;

/** So many stars the lesson asks for. */
const STARS = 3;

const starsOf = (player: Player) => Object.values(lineOf(player, PET).sgradeDict);
const food = (type: number) => ({ tid: GOODS[type].food, count: MEALS });

/** What calls a pet that doesn't follow the player yet. */
function nextToken(player: Player): number {
  const { sgradeDict } = lineOf(player, PET);
  const next = followers[PET].find(({ skin }) => !sgradeDict[skin]) ?? followers[PET][0];
  return tokenOf(PET, next.skin);
}

/** What the lesson of each task takes, by the task before it. */
const gifts: Readonly<Record<number, (player: Player) => void>> = {
  [lessonTask.petLevel - 1]: (player) => give(player, food(PET)),
  [lessonTask.partnerLevel - 1]: (player) => give(player, food(PARTNER)),
  [lessonTask.secondPet - 1]: callPet,
  [lessonTask.thirdPet - 1]: callPet,
  [lessonTask.petStar - 1]: growPet,
};

function callPet(player: Player): void {
  const token = nextToken(player);
  if (!held(player, token)) give(player, { tid: token, count: 1 });
}

/** The pet that follows the player is the first to be seen where stars are given. */
function growPet(player: Player): void {
  const { use, sgradeDict } = lineOf(player, PET);
  const missing = STARS - (sgradeDict[use] ?? 0);
  if (missing > 0) give(player, { tid: tokenOf(PET, use || 1), count: missing });
}

export default defineWorld({
  measures: {
    [Measure.PARTNER_LEVEL]: (player) => lineOf(player, PARTNER).grade,
    [Measure.PET_LEVEL]: (player) => lineOf(player, PET).grade,
    [Measure.PETS]: (player) => starsOf(player).filter((stars) => stars > 0).length,
    [Measure.PET_STARS]: (player) => Math.max(...starsOf(player), 0),
  },
  claimed: { turnup: (player, { tid }) => gifts[tid]?.(player) },
});
