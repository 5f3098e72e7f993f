/*
 * Answers when a companion's buttons call for attention: enough goods for a level, a pill to take,
 * a fetter or a skill to raise. The rules by type look up the companion and ask its growths; the
 * named ones fix the type, and some of them go through `RedPointUtils` to reach the general rule.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { partsOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { reachesNext } from '#core/growth/pointsProgress';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';

const { PARTNER, PET, FIRE, ZEDLING } = MasterType;

const knowsPills = () => App.playerVo.chapter >= StaticData.SHOW_PILLBTN_CH;

/**
 * Returns the rule instead of running it, so the companion is looked up at each check and not
 * while this module loads.
 */
const canRise = (type: number) => () => {
  const row = companionBy(type);
  return !!row && reachesNext(row.level, SHARED);
};
const canEat = (type: number) => () => RedPointUtils.checkImmortalPillRedPointByType(type);

export const upgradeRules: Partial<RedPointRules> = {
  checkCanUpgrade: canRise(PARTNER),
  checkPetCanUpgrade: canRise(PET),
  checkFireCanUpgrade: canRise(FIRE),
  checkZedlinCanUpgrade: canRise(ZEDLING),
  checkCanUsePill: canEat(PARTNER),
  checkPetCanUsePill: canEat(PET),
  checkFireCanUsePill: canEat(FIRE),
  checkZedlingCanUsePill: canEat(ZEDLING),

  checkImmortalPillRedPointByType(type) {
    const row = companionBy(type);
    return !!row && knowsPills() && canRaise(row.soulPills, SHARED);
  },
  // Fetters wait for the same chapter as the pills.
  checkFetterRedPoint(type) {
    const fetters = companionBy(type)?.fetters;
    return !!fetters && knowsPills() && canRaise(fetters, SHARED);
  },

  // The template has to be there, but its content is not read: place and type decide.
  checkImmSkill1(type, slot, template) {
    const skills = companionBy(type)?.skills;
    return !!template && !!skills && canRaise(skills, slot);
  },
  checkImmSkill2(type) {
    const skills = companionBy(type)?.skills;
    return !!skills && partsOf(skills).some((slot) => canRaise(skills, slot));
  },
  // Stops at the first type with a skill to raise. Spirits are not asked, and the 0 is not read by
  // the rule above.
  checkImmSkill3: () => [PARTNER, PET, FIRE, ZEDLING].some((type) => RedPointUtils.checkImmSkill2(type, 0)),
};
