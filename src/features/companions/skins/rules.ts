/*
 * Decides when the skins of companions get a red dot. The rules that take a type find its
 * companion and ask canRaise about its skins; they differ in which skins they look at. Without a
 * companion the answer is false.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { isopen } from '#core/gates/switches';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';

const { PARTNER, PET, FIRE, ZEDLING } = MasterType;

/**
 * The inner function asks when the rule is called, not while skinRules is being built.
 */
const canBeActivated = (type: number) => () => RedPointUtils.checkImmortalSkinRedPointByType(type);

export const skinRules: Partial<RedPointRules> = {
  checkSkinCanActiate: canBeActivated(PARTNER),
  checkPetSkinCanActivate: canBeActivated(PET),
  checkFireSkinCanActivate: canBeActivated(FIRE),
  checkZedlingSkinCanActivate: canBeActivated(ZEDLING),

  checkImmortalSkinRedPointByType(type) {
    const row = companionBy(type);
    const skins = App.imm.getImmInfoByType(type)?.skins.shown() ?? [];
    return !!row && skins.some(({ subType, grade }) => !grade && canRaise(row.raise, subType));
  },
  checkImmSkinRedpoint(type, templates) {
    const row = companionBy(type);
    // Active skins count here too, unlike in the rule above, so a star within reach also lights
    // the dot.
    return !!row && templates.some(({ tid }) => canRaise(row.raise, UpgradeTemplate.getSubTypeByTid(tid)));
  },
  checkSkinUpgrade(type, _second, all = false) {
    const row = companionBy(type);
    if (!row?.skinSwitch || !isopen(row.skinSwitch)) return false;
    const ordinary = App.imm.getImmInfoByType(type)?.upList[0] ?? [];
    // A skin of grade 0 counts only when all is set.
    return ordinary.some(({ subType, grade }) => (all || grade > 0) && canRaise(row.raise, subType));
  },
};
