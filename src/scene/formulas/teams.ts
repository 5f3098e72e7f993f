import type { BattleAttr } from '../battle/BattleAttr.ts';

/** So many times the power of a mirror image, and nobody needs to see the fight. */
const SUPERIOR = 3;

/** Whether a fight against somebody's mirror image is won before it begins. */
export function mirrorMustwin(
  own: { cap?: number },
  robot: { cap?: number; attr?: Partial<BattleAttr> },
): boolean {
  const power = robot.cap ?? 0;
  return power > 0 && (own.cap ?? 0) >= SUPERIOR * power;
}

/** In thousandths of a blow. */
const PER_KIN = 50;
const PER_PARTNER = 100;

/** What a player's blows gain in the dark cave: by the members of his family there, himself included. */
export const darkCaveFamilyAddition = (members: number): number => PER_KIN * (members - 1);
/** The same by the partners there. */
export const darkCaveCpAddition = (partners: number): number => PER_PARTNER * partners;

/** Whoever usually comes far in a team copy begins further on: the first third of it is skipped. */
const SKIPPED = 3;

/** The pass that the players of a team copy read. */
export function ymgSkipPass(pass: number, average = 0): number {
  return pass + Math.floor(average / SKIPPED);
}
