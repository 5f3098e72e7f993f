/*
 * Answers whether a red point is due for the groups and the flame's gear. Each rule finds the
 * growth system and the part, then leaves the decision to `canRaise`, so dots and buttons judge
 * alike.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { isopen } from '#core/gates/switches';
import { partsOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { flameGear, flameMaster } from './flameGear.ts';
import { type Groups, groupsBy, treasureWeapons, treasureWings } from './groups.ts';

/** The server's switch for what the emperor's flame wears. */
export const GEAR_SWITCH = 2013;
/**
 * Both must hold before a piece or the master can light a dot.
 */
const hasGear = () => isopen(GEAR_SWITCH) && RedPointUtils.checkEmperorOpenRedPoint();

const canAnyRise = (groups: Groups) => partsOf(groups).some((group) => canRaise(groups, group));

export const treasureRules: Partial<RedPointRules> = {
  allPinionRedHandler(master) {
    const groups = groupsBy(master);
    // A master type that belongs to no group system gives false.
    return !!groups && canAnyRise(groups);
  },
  treasureWeap: () => canAnyRise(treasureWeapons),
  treasureWing: () => canAnyRise(treasureWings),
  // The id of a template yields both the system, through its master type, and the number of the
  // group.
  checkSingleTreasureWeapPoint({ tid }) {
    const groups = groupsBy(UpgradeTemplate.getMasterTypeByTid(tid));
    return !!groups && canRaise(groups, UpgradeTemplate.getSubTypeByTid(tid));
  },
  checkFrieEquip: (piece) => hasGear() && canRaise(flameGear, piece),
  checkMasterGrade: () => hasGear() && canRaise(flameMaster, SHARED),
};
