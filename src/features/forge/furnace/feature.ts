/*
 * Registers the furnace with the game: its message proxy, rules, window, tabs and popups. The
 * screens are given as functions with dynamic imports, so their code loads when one is called.
 * Dots name a rule and the events on which it is to be asked again.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { storeTabs } from '../core/storeTabs.ts';
import { FurnaceMsgProxy } from './FurnaceMsgProxy.ts';
import { furnaceRules, isCrowded } from './rules.ts';

/**
 * Asks the three compound tabs in turn and stops at the first that has something due.
 */
const hasCompound = () => [0, 1, 2].some((tab) => RedPointUtils.CheckCompoundRedPoint(tab));

/**
 * Shared by the two tabs that take gear apart, in the smelting window and in the bag, so both
 * light up by the same rule.
 */
const crowded = { rule: isCrowded, events: [GEvent.GOODS_UPDATE] };

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    CheckCompoundRedPoint(index: number): boolean;
  }
}

export default defineFeature({
  proxies: [FurnaceMsgProxy],
  rules: furnaceRules,
  frames: { [UIConst.SMELTING]: () => import('./SmeltingFrame.ts') },
  tabs: {
    [UIConst.STORE]: [
      { ...storeTabs.compose, id: 'CompositeView', view: () => import('./CompositeView.ts') },
    ],
    [UIConst.SMELTING]: [
      { id: 'SmeltingView', label: 'smelting8', view: () => import('./SmeltingView.ts') },
      {
        id: 'SmeltingAnalysisView',
        label: 'forge_resolve',
        view: () => import('./SmeltingAnalysisView.ts'),
        dot: crowded,
      },
      {
        id: 'SmeltingCompoundView',
        label: 'smelting36',
        view: () => import('./SmeltingCompoundView.ts'),
        dot: { rule: hasCompound, events: [GEvent.GOODS_UPDATE, GEvent.POINT_CHANGE] },
      },
    ],
    [UIConst.BAG]: [
      {
        id: 'ResolveBagView',
        index: 2,
        label: 'forge_resolve',
        view: () => import('./ResolveBagView.ts'),
        dot: crowded,
      },
    ],
  },
  popups: {
    // The key must equal the name that SmeltingView passes to popupByName.
    SmeltingPopup: () => import('./SmeltingPopup.ts'),
    SmeltPrePopui: () => import('./SmeltPrePopui.ts'),
  },
});
