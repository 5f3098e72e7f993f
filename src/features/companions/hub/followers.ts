import { App } from '#core/App';
import type { Companion } from '#core/companions/Companion';
import type { opener } from '#core/gates/opener';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { waivers } from '#core/gates/waivers';
import { StaticData } from '#core/tables/StaticData';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { isAnyTabRed } from '#widgets/base/tabs';
import { flames, partners, pets, zedlings } from '../core/companions.ts';

/** A companion that walks beside the player, and the way to the frame with its pages. */
export interface FollowerRow {
  row: Companion;
  way: ReturnType<typeof opener>;
  /** The chapter from which on its dot is asked for, and whether the player has passed it by other means. */
  from?: () => boolean;
}

const chapter = () => App.playerVo.chapter;

/** By the names that their pages begin with. */
export const FOLLOWERS = {
  Pet: { row: pets, way: SwitchHelps.openPetFrame },
  Partner: {
    row: partners,
    way: SwitchHelps.openFereFrame,
    from: () => chapter() >= StaticData.IMM_FERE_CH || waivers.getImmfereAct(),
  },
  Fire: { row: flames, way: SwitchHelps.openImmFireFrame },
  Zedling: {
    row: zedlings,
    way: SwitchHelps.openImmZedlingFrame,
    from: () => chapter() > StaticData.SWORD_RAIDS_CH || waivers.getImmortalAct(),
  },
} satisfies Record<string, FollowerRow>;

/** Whether the pages of a companion have something to do, or the war order that rewards raising it. */
export function isFollowerDue({ row, way, from = () => true }: FollowerRow): boolean {
  if (!way.isOpen()) return false;
  return (from() && isAnyTabRed(row.frame)) || RedPointUtils.checkAdvanceStatusByType(row.warOrder);
}
