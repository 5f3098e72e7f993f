/*
 * Registers the gems with the game: their red point rules, the guide lesson, the screen that
 * fulfils a gem task, a jump and a tab of the store. Importing the parts module for its effects
 * alone is part of this.
 */
import { defineFeature } from '#core/contributions';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { storeTabs } from '../core/storeTabs.ts';
import { NoviceGemMount } from './NoviceGemMount.ts';
import './parts.ts';
import { gemRules, isAnyBetter } from './rules.ts';

/**
 * Merges the three rules into the shared interface, so that their callers are checked against
 * these parameters.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    hasCanUpgradeGem(gem: GoodsInfo): boolean;
    diamondRed(goods: GoodsInfo): boolean;
    hasHighGradeGem(held: readonly object[], inlaid: readonly object[], part: number, slot: number): boolean;
  }
}

/**
 * The view is imported on demand, when the tab asks for it, and not along with the feature.
 */
export default defineFeature({
  rules: gemRules,
  guides: { ID_GEM_MOUNT: NoviceGemMount },
  fulfilments: { [Deed.GEM]: { screen: UIConst.STORE, when: isAnyBetter } },
  jumps: { [way.gems]: () => SwitchHelps.openStoreFrame(1) },
  tabs: { [UIConst.STORE]: [{ ...storeTabs.gems, id: 'GemView', view: () => import('./GemView.ts') }] },
});
