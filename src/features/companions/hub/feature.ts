/*
 * Registers what the hub adds to the program: the partners' gear as a growth, rules for dots, the
 * gear tab, lessons, screens that further a task, jumps and frames. The rules, lessons and gear
 * are imported at once, while the frames and the tab's page wait behind dynamic imports until they
 * are asked for.
 */
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import {
  NoviceAwake,
  NoviceCelestialPartnerUpgradeClose,
  NoviceCelestialPetActive,
  NoviceCelestialPetStar,
  NoviceCelestialPetUpgrade,
} from './companionLessons.ts';
import { companionTabs } from './companionTabs.ts';
import { hubRules } from './rules.ts';
import { partnerSuit } from './suit.ts';

/**
 * Types two of the rules that hubRules brings. Its third, checkImmortalRedPoint, is not declared
 * here because RedPointRules has it already.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkImmortalSuitRedPoint(): boolean;
    checkZedingOpen(): boolean;
  }
}

export default defineFeature({
  growth: { partnerSuit },
  rules: hubRules,
  tabs: {
    [UIConst.IMM_FERE]: [
      { ...companionTabs.suit, id: 'ImmortalSuitFrame', view: () => import('./ImmortalSuitFrame.ts') },
    ],
  },
  guides: {
    ID_CELESTIAL_ACTIVE: NoviceAwake,
    ID_CELESTIAL_PET_ACTIVE: NoviceCelestialPetActive,
    ID_CELESTIAL_PET_STAR: NoviceCelestialPetStar,
    ID_CELESTIAL_PET: NoviceCelestialPetUpgrade,
    ID_CELESTIAL_PARTNER_CLOSE_ARRAY: NoviceCelestialPartnerUpgradeClose,
  },
  fulfilments: {
    [Measure.PET_LEVEL]: { screen: UIConst.IMM_PET, when: () => RedPointUtils.checkPetCanUpgrade() },
    [Measure.PARTNER_LEVEL]: { screen: UIConst.IMM_FERE, when: () => RedPointUtils.checkCanUpgrade() },
    [Measure.PETS]: { screen: UIConst.IMM_PET, when: () => RedPointUtils.checkPetSkinCanActivate() },
    [Measure.PET_STARS]: {
      screen: UIConst.IMM_PET,
      // Asked with the kind alone, whereas the stars tab passes null and true as well, so the two
      // answers need not agree.
      when: () => RedPointUtils.checkSkinUpgrade(MasterType.PET),
    },
  },
  jumps: {
    // The arrow drops whatever arguments a jump is called with and looks the opener up only at
    // that moment.
    [way.pets]: () => SwitchHelps.openPetFrame(),
    [way.partners]: () => SwitchHelps.openFereFrame(),
  },
  // The hub stays open beneath them.
  frames: {
    // The hub is given as a bare loader, without the coexists flag that the four frames opened
    // from it carry.
    [UIConst.CELESTIAL]: () => import('./CelestialFrame.ts'),
    [UIConst.IMM_PET]: { load: () => import('./ImmPetFrame.ts'), coexists: true },
    [UIConst.IMM_FERE]: { load: () => import('./ImmFereFrame.ts'), coexists: true },
    [UIConst.IMM_FIRE]: { load: () => import('./ImmFireFrame.ts'), coexists: true },
    [UIConst.IMM_ZEDLING]: { load: () => import('./ImmZedlingFrame.ts'), coexists: true },
  },
});
