/*
 * Registers the great looks with the rest of the client: the manager and proxy, the four lines,
 * everything in them that can be raised, their red-dot rules, and the frame, popup and tabs that
 * show them. The rows come ready made from the sibling modules and are only given names here.
 * Views are passed as loaders, so their modules load when a loader is called.
 */
import { defineFeature } from '#core/contributions';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { demonKnives, evilWings, nineImmortals, tenMounts } from './greatLooks.ts';
import { mountMedicines, nineMedicine } from './medicines.ts';
import { nineTabs } from './nineTabs.ts';
import { greatRules } from './rules.ts';
import { SkinManager } from './SkinManager.ts';
import { SkinMsgProxy } from './SkinMsgProxy.ts';
import { knifeArt, tenMountSkill, wingArt } from './talents.ts';

/**
 * Gives `App.skinManager` its type. The key has to match the one under `services` below.
 */
declare module '#core/App' {
  interface Services {
    skinManager: SkinManager;
  }
}

/**
 * Both tabs take their view from this one module, which is loaded once however often the import
 * runs.
 */
const arts = () => import('./SkinExpandView.ts');

/**
 * Types only: the functions are in `greatRules`, whose `Partial` type accepts these names because
 * of this merge.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkKnifeByTemp(template: UpgradeTemp): boolean;
    checkNineRedPointByTemp(template: UpgradeTemp): boolean;
    checkNineStepRedPoint(): boolean;
    checkWingByTemp(template: UpgradeTemp): boolean;
    knifeSkillRedPoint(): boolean;
    knifeTalentByTemp(template: UpgradeTemp): boolean;
    wingSkillRedPoint(): boolean;
    wingTalentByTemp(template: UpgradeTemp): boolean;
  }
}

export default defineFeature({
  services: { skinManager: SkinManager },
  proxies: [SkinMsgProxy],
  looks: { nineImmortals, demonKnives, evilWings, tenMounts },
  growth: {
    nineImmortals: nineImmortals.raise,
    demonKnives: demonKnives.raise,
    evilWings: evilWings.raise,
    tenMounts: tenMounts.raise,
    nineMedicine,
    tenMountMedicine1: mountMedicines[0],
    tenMountMedicine2: mountMedicines[1],
    knifeSkill: knifeArt.skill,
    knifeTalents: knifeArt.talents,
    wingSkill: wingArt.skill,
    wingTalents: wingArt.talents,
    tenMountSkill,
  },
  rules: greatRules,
  frames: { [UIConst.NINE_IMMORTAL]: () => import('./NineImmortalsFrame.ts') },
  popups: { DemonKnifeSkillPopUI: () => import('./DemonKnifeSkillPopUI.ts') },
  tabs: {
    [UIConst.NINE_IMMORTAL]: [
      { ...nineTabs.immortals, id: 'NineImmortalsView', view: () => import('./NineImmortalsView.ts') },
      { ...nineTabs.knives, id: 'KnifeView', view: arts },
      { ...nineTabs.wings, id: 'WingView', view: arts },
    ],
  },
});
