import type { AttackVO } from './AttackVO.ts';

/** The parts of a hit that followers and special sources deal, whole numbers. */
export class DamageShares {
  fere = 0;
  pet = 0;
  fire = 0;
  emperor = 0;
  enc = 0;
  combat = 0;
  soul = 0;
  godwill = 0;
  knife = 0;
  wing = 0;
  suit = 0;
  /** Mythical animals, also called dark equipment. */
  dbdam = 0;
  warship = 0;
  bshurt = 0;
}

export type DamageField = keyof DamageShares | 'v';

/** One hit, as the formulas make it and the victim keeps it until the next one. */
export class DamageVO extends DamageShares {
  /** The victim. */
  t = 0;
  id: number | string = 0;
  atkvo: AttackVO | null = null;
  /** The server counts the life. */
  isSyn = false;
  /** The whole hit, all parts included. */
  v = 0;
  /** Bits of `DamageFlag`. */
  c = 0;
  fereSkill = 0;
  petSkill = 0;
  /** Life that the attacker regains. */
  allHp = 0;

  recycle(): void {
    Object.assign(this, new DamageVO());
  }
}

/** A hit that the server tells of. */
export interface ServerHit {
  id: number | string;
  /** Life left. */
  l?: number;
  /** Who killed. */
  k?: number | string;
}
