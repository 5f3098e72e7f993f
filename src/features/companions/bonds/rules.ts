/*
 * Decides when bonds and evolution show a red point. The partner and pet rules ask the rule for a
 * whole line, which asks the one for a single tier, each through `RedPointUtils`; evolution is
 * judged apart, by its tab's gate and the pets' trees.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { bondsOf } from '../core/bonds.ts';
import { growthOf } from './bondOf.ts';
import { canEvolve, evolvingPets } from './evolvingPets.ts';

/** The tab of the pets' frame with their evolution. */
const EVOLUTION = 3;

export const bondRules: Partial<RedPointRules> = {
  checkImmLifePoint: (type) =>
    Object.keys(bondsOf(type)).some((skin) => {
      // Only the tier after the complete ones counts: with one complete, tier 2 is asked. Past the
      // last tier the list is empty, and the answer false.
      const complete = App.imm.getImmlifeStatus(type, Number(skin)) ?? 0;
      return RedPointUtils.checkImmLifeTogPoint(type, Number(skin), complete + 1);
    }),
  checkImmLifeTogPoint(type, skin, tier) {
    const talismans = bondsOf(type)[skin]?.[tier] ?? [];
    const isOwned = (App.imm.getImmInfoByType(type)?.sgradeDict[skin] ?? 0) > 0;
    return isOwned && talismans.some((talisman) => canRaise(growthOf(type), talisman));
  },
  checkImmLifeFerePoint: () => RedPointUtils.checkImmLifePoint(MasterType.PARTNER),
  checkImmLifePetPoint: () => RedPointUtils.checkImmLifePoint(MasterType.PET),

  checkEvoPageRp: (type) =>
    type === MasterType.PET &&
    SwitchHelps.openPetFrame.isOpen(EVOLUTION) &&
    evolvingPets().some(({ subType }) => canEvolve(subType)),
};
