/*
 * Registers the pages, popups and red point rules of weapons and wings, and the tab that each of
 * two kinds of goods belongs to. The rules load with this module, while the screens wait behind
 * import functions until one is opened. The declaration adds the signatures of rules to the shared
 * interface.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { roleTabs } from '../../character/role/roleTabs.ts';
import { armsRules } from './rules.ts';

const pages = () => import('./armsPages.ts');
const levels = () => import('./armsLevels.ts');

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkArtifactItem(line: number, subType: number, goods: number): boolean;
    checkArtifactUpgrade(line: number, subType: number, goods: number): boolean;
    checkAwallow(line: number, subType: number): boolean;
    checkWeaponCanUpgrade(): boolean;
    checkWingCanUpgrade(): boolean;
    checkImmortalRedPointByType(line: number): boolean;
  }
}

export default defineFeature({
  rules: armsRules,
  tabs: {
    [UIConst.ROLE]: [
      { ...roleTabs.soldier, id: 'ArtifactView', view: pages },
      { ...roleTabs.wing, id: 'PinionView', view: pages },
    ],
  },
  popups: { RefinementFrame: levels, FixsoulFrame: levels },
  // Weapons and wings to put on.
  goodsHomes: { 3973: 'ArtifactView', 3974: 'PinionView' },
});
