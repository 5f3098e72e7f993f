/*
 * Ties strengthening and stars into the store window: growth, red point rules, the lesson, jumps
 * and two tabs. Jumps and tabs take their places from the same `storeTabs` entries, so a jump
 * lands on the tab it names. Each view is imported only when its tab asks for it.
 */
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { storeTabs } from '../core/storeTabs.ts';
import { perfectStars, stars, strengthening, sureStars } from './growth.ts';
import { NoviceStrengthen } from './lessons.ts';
import { strengthenRules } from './rules.ts';

/**
 * Only the rules that take part in `strengthenRules` under these names are added to the shared
 * interface here; the module must be augmented before other code can call them with types.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkOneKeyUpstarRP(): boolean;
    checkPerfectUpstar(star: number): boolean;
    perfectUpstarRedPoint(star: number): boolean;
  }
}

export default defineFeature({
  growth: { strengthening, stars, sureStars, perfectStars },
  rules: strengthenRules,
  guides: { ID_STRENGTHEN_ARRAY: NoviceStrengthen },
  fulfilments: {
    [Deed.STRENGTHEN]: { screen: UIConst.STORE, when: () => RedPointUtils.checkIntensifyRedPoint() },
  },
  jumps: {
    [way.forge]: () => SwitchHelps.openStoreFrame(storeTabs.strengthen.index),
    [way.stars]: () => SwitchHelps.openStoreFrame(storeTabs.stars.index),
  },
  tabs: {
    [UIConst.STORE]: [
      { ...storeTabs.strengthen, id: 'IntensifyView', view: () => import('./IntensifyView.ts') },
      { ...storeTabs.stars, id: 'UpstarView', view: () => import('./UpstarView.ts') },
    ],
  },
});
