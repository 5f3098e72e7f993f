/*
 * Registers the hub with the game: its two screens, loaded on demand, its dot rules, the joining
 * lesson, and the ways by which tasks and other features reach the family. The rules' signatures
 * are merged into `RedPointRules`, so they can be called by name elsewhere.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { FamilyTab } from './familyTabs.ts';
import { NoviceJoinFamily } from './NoviceJoinFamily.ts';
import { familyRules } from './rules.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkFamilySkillRedPoint(): boolean;
    checkFamilylarRedPoint(): boolean;
    checkFamilySecret(tell: boolean): boolean;
    checkFamilyTaskRedPoint(): boolean;
  }
}

export default defineFeature({
  frames: {
    [UIConst.FAMILY]: () => import('./FamilyFrame.ts'),
    [UIConst.FAMILY_FUNC]: () => import('./FamilyFuncFrame.ts'),
  },
  rules: familyRules,
  guides: { ID_JOIN_FAMILY: NoviceJoinFamily },
  fulfilments: {
    [Measure.FAMILY]: { screen: UIConst.FAMILY_SELECT, when: () => !App.family.info.isJoin },
  },
  jumps: {
    [way.family]: () => SwitchHelps.openFamily(),
    [way.altar]: () => App.ui.lead(UIConst.FAMILY_FUNC, FamilyTab.ALTAR),
  },
  ways: {
    // Membership is read at the moment of the call: members reach their home, others the choice of
    // families.
    openFamily: () => void App.ui.openMain(App.family.info.isJoin ? UIConst.FAMILY : UIConst.FAMILY_SELECT),
  },
});
