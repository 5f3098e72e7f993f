/*
 * Announces the groups and the flame's gear to the rest of the program: their growth systems, red
 * point rules, the popup for groups and the tab for the gear. Views are given as functions that
 * import them, so their code loads only when asked for. Gates and dots are functions too, and read
 * the state at the time of the question.
 */
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { partsOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { flameGear, flameMaster } from './flameGear.ts';
import { treasureWeapons, treasureWings, weaponGroups, wingGroups } from './groups.ts';
import { GEAR_SWITCH, treasureRules } from './rules.ts';

/** The numbers by which others name the pages of the flames' gear and of their array, which opens both. */
const [GEAR, EMPEROR] = [3, 4];

/**
 * Merged into the shared interface, so that `treasureRules` and callers of `RedPointUtils` are
 * checked against these signatures.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkFrieEquip(subType: number): boolean;
    checkMasterGrade(): boolean;
    checkSingleTreasureWeapPoint(treasure: UpgradeTemp): boolean;
  }
}

export default defineFeature({
  growth: { treasureWeapons, treasureWings, weaponGroups, wingGroups, flameGear, flameMaster },
  rules: treasureRules,
  popups: { BaoJianPopUi: () => import('./BaoJianPopUi.ts') },
  tabs: {
    [UIConst.IMM_FIRE]: [
      {
        index: GEAR,
        id: 'ImmEmperorFireEquipView',
        label: 'companions_suit',
        view: () => import('./ImmEmperorFireEquipView.ts'),
        // The tab needs its own switch and passes the gates of the emperor's page as well.
        gates: () => [gate(() => isopen(GEAR_SWITCH)), ...SwitchHelps.openFireFrame.gates(EMPEROR)],
        dot: {
          // Lit when the master can rise or at least one piece can; the pieces are asked only if
          // the master can't.
          rule: () =>
            RedPointUtils.checkMasterGrade() ||
            partsOf(flameGear).some((piece) => RedPointUtils.checkFrieEquip(piece)),
          events: [GEvent.FIRE_EQUIP, GEvent.FIRE_EQUIP_MASTER, GEvent.GOODS_UPDATE, GEvent.IMM_INFO_UPDATE],
        },
      },
    ],
  },
});
