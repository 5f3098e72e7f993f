import type { Companion } from '#core/companions/Companion';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { anyRed, type RedRule } from '#redpoint/anyRed';
import { weapons, wings } from '../core/companions.ts';

/** What is carried, and the few things in which weapons and wings differ. */
export interface Arms {
  row: Companion;
  /** The popup that raises their own level, the sign of its button, and what lights it. */
  levels: 'RefinementFrame' | 'FixsoulFrame';
  sign: string;
  canRefine: RedRule;
  /** Lights the button to their groups. */
  groupsRise: RedRule;
  /** The kind of goal of a day that is about them. */
  goal: () => number;
  /** Read in place of the pills by whoever has none of them. */
  noPills?: 'artifact8';
}

export const ARMS: Readonly<Record<'weapons' | 'wings', Arms>> = {
  weapons: {
    row: weapons,
    levels: 'RefinementFrame',
    sign: 'anvil',
    canRefine: 'checkWeaponCanUpgrade',
    groupsRise: anyRed(['allPinionRedHandler', MasterType.WEAPON_GROUP], 'treasureWeap'),
    goal: () => StaticData.GOAL_TYPE_WEAPON,
    noPills: 'artifact8',
  },
  wings: {
    row: wings,
    levels: 'FixsoulFrame',
    sign: 'feather',
    canRefine: 'checkWingCanUpgrade',
    groupsRise: anyRed(['allPinionRedHandler', MasterType.WINGS_GROUP], 'treasureWing'),
    goal: () => StaticData.GOAL_TYPE_WING,
  },
};
