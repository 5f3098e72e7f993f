import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { companionTabs } from '../hub/companionTabs.ts';
import { emperorStrike } from './emperorStrike.ts';
import { arrayRules } from './rules.ts';

const dotOf = (master: 192 | 193) => ({
  rule: () => RedPointUtils.checkJianRedPoint(master),
  events: [GEvent.IMM_INFO_UPDATE, GEvent.VIP_INFO_UPDATE],
});

/** The number by which others name the page of the flames' array. */
const EMPEROR = 4;

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkActJian(array: number): boolean;
    /** Takes the master type of the arrays, and one of them. */
    checkJianItemRedPoint(master: number, array: number): boolean;
    checkJianOpenRedPoint(array: number): boolean;
    checkJianRedPoint(master: 192 | 193): boolean;
    /** Takes the master type of the arrays, a place, and the skin that stands there; 0 for nobody. */
    checkJianSonRedPoint(master: number, place: number, skin: number): boolean;
  }
}

export default defineFeature({
  rules: arrayRules,
  damage: [emperorStrike],
  tabs: {
    [UIConst.IMM_ZEDLING]: [
      {
        ...companionTabs.arrays,
        id: 'ImmJianView',
        view: () => import('./ImmJianView.ts'),
        dot: dotOf(MasterType.ZEDLING_JIAN_ARRAY),
      },
    ],
    [UIConst.IMM_FIRE]: [
      {
        ...companionTabs.arrays,
        index: EMPEROR,
        id: 'FireArrayView',
        view: () => import('./FireArrayView.ts'),
        gates: () => [...SwitchHelps.openFireFrame.gates(EMPEROR)],
        dot: dotOf(MasterType.FIRE_ARRAY),
      },
    ],
  },
  popups: {
    ImmJianPopUi: () => import('./ImmJianPopUi.ts'),
    ImmJIanSkillPopUi: () => import('./ImmJIanSkillPopUi.ts'),
  },
});
