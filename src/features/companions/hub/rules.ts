/*
 * Answers the dots of the hub's door, the zedlings and the partners' gear from the rows in
 * followers.ts and suit.ts, stopping at the first that is due.
 */
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { isAnyTabRed } from '#widgets/base/tabs';
import { FOLLOWERS, isFollowerDue } from './followers.ts';
import { isPartDue, SUIT_PARTS } from './suit.ts';

export const hubRules: Partial<RedPointRules> = {
  /** The door to all companions comes with the first pet. */
  checkImmortalRedPoint: () =>
    !!App.imm.getImmInfoByType(MasterType.PET)?.openSkinTypes.length &&
    Object.values(FOLLOWERS).some(isFollowerDue),
  // Looks at the tabs alone, without the chapter and war order that isFollowerDue considers.
  checkZedingOpen: () => FOLLOWERS.Zedling.way.isOpen() && isAnyTabRed(FOLLOWERS.Zedling.row.frame),
  checkImmortalSuitRedPoint: () => SUIT_PARTS.some(isPartDue),
};
