/*
 * Tells when rebirth and the way to the peak deserve a red point. Both ask canRaise about the
 * growths of rebirth.ts, always for the one part, LIFE.
 */
import { standing } from '#core/gates/standing';
import { waivers } from '#core/gates/waivers';
import { canRaise } from '#core/growth/raiseState';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { LIFE, peak, rebirths } from './rebirth.ts';

export const rebirthRules: Partial<RedPointRules> = {
  // Either the chapter or the waiver opens the first point, and canRaise must agree in both cases.
  checkRevolveLifeRedPoint: () =>
    (standing.chapter() >= StaticData.REVOLVE_LIFE_CH || waivers.getImmfereAct()) && canRaise(rebirths, LIFE),
  checkPeakComplateRed: () => canRaise(peak, LIFE),
};
