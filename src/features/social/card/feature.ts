/*
 * Contributes the popup of a player's card and its seven tabs. The popup and the views are behind
 * dynamic imports, so their code is fetched when one is asked for, while the parts are registered
 * as soon as this module is loaded. Gates are built by functions and look up their templates when
 * they are checked, so tables that arrive later still count. While there is no template table, the
 * gates made by has() don't pass.
 */
import { defineFeature } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { MasterType } from '#core/tables/MasterType';
import { hasCollection } from './collection.ts';
import './parts.ts';

/** The tab of something that the game doesn't have yet is hidden. */
const has = (master: number) => () => [
  gate(() => !!TemplateManager.upgradeTempCate?.getSubTempByMasType(master)),
];

export default defineFeature({
  popups: { PlayerInfoAlert: () => import('./PlayerInfoAlert.ts') },
  tabs: {
    PlayerInfoAlert: [
      {
        id: 'BasicInfoView',
        index: 0,
        button: 'basicInfoBtn',
        label: 'player01',
        view: () => import('./BasicInfoView.ts'),
      },
      {
        id: 'FashionInfoView',
        index: 1,
        button: 'fashionInfoBtn',
        label: 'player02',
        view: () => import('./FashionInfoView.ts'),
      },
      {
        id: 'CollectionInfoView',
        index: 2,
        button: 'collectionInfoBtn',
        label: 'player03',
        view: () => import('./CollectionInfoView.ts'),
        // has() returns a function, so it is called here and its one gate is spread in front of
        // the second. The second depends on whose uid stands in cardOnTop at the time of the
        // check, and fails for a player who isn't in playerInfoList.
        gates: () => [...has(MasterType.KNIGHT_ENTRY)(), gate(hasCollection, 'player04')],
      },
      {
        id: 'ChildOtherView',
        index: 3,
        button: 'childBtn',
        label: 'child32',
        view: () => import('./ChildOtherView.ts'),
        gates: has(MasterType.CHILD),
      },
      {
        id: 'NineOtherView',
        index: 4,
        button: 'nineBtn',
        label: 'player27',
        view: () => import('./NineOtherView.ts'),
        gates: has(MasterType.WORSHIP_BONUS),
      },
      {
        id: 'PracticeView',
        index: 5,
        button: 'PracticeBtn',
        label: 'player28',
        view: () => import('./PracticeView.ts'),
        gates: has(MasterType.MAGIC_PRACTICE_STAGE),
      },
      {
        id: 'GodWillView',
        index: 6,
        button: 'godwillBtn',
        label: 'player31',
        view: () => import('./GodWillView.ts'),
        gates: has(MasterType.GOD),
      },
    ],
  },
});
