/*
 * Decides whether armour parts, their evolution, their suit and the soul rings have something to
 * raise. Rules made with `one` judge the part that they are given, while those made with `any` try
 * the parts of a growth in turn.
 */
import { partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { armourEvolution, armourParts, armourSuit, soulRings } from '../core/growth/armour.ts';
import type { SoulRecord } from '../core/SoulVo.ts';

const one = (growth: Growth<SoulRecord>) => (part: number) => canRaise(growth, part);
/**
 * Lists the parts anew at each call and stops at the first that can be raised; without parts the
 * answer is false.
 */
const any = (growth: Growth<SoulRecord>) => () => partsOf(growth).some(one(growth));

/** Dots of the souls' armour and of the rings beside it. */
export const armourRules: Partial<RedPointRules> = {
  checkSoulArmourOneAdvanceRedPoint: one(armourParts),
  checkSoulArmourAdvanceRedPoint: any(armourParts),
  checkSoulArmourOneEvolveRedPoint: one(armourEvolution),
  checkSoulArmourEvolveRedPoint: any(armourEvolution),
  checkSoulSuitAdvanceRedPoint: any(armourSuit),
  checkSoulRingSontypeRedPoint: one(soulRings),
  checkSoulRingAdvanceRedPoint: any(soulRings),
};
