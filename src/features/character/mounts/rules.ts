/*
 * Decides when mounts deserve a red point and when one can be fed. The answers are worked out from
 * the player's state and goods on each call, mostly through canRaise on the growths in mounts.ts,
 * and nothing is stored in between. The task fulfilment uses mayFeed, while mountRules goes to the
 * red points.
 */
import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { standing } from '#core/gates/standing';
import { heldCount } from '#core/goods/held';
import { partsOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { membersAbove } from '#core/growth/membersAbove';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { mounts } from './mounts.ts';

const WAR_ORDER = 15;

/** A mount can eat a pill, or could if the player won it now. */
export const mayFeed = (): boolean =>
  partsOf(mounts.raise).some(
    (part) =>
      canRaise(mounts.soulPills, part) ||
      (!App.player.mountInfo[part] && heldCount(StaticData.TID_MOUNT) > 0 && canRaise(mounts.raise, part)),
  );

export const mountRules: Partial<RedPointRules> = {
  checkOneMountRedPoint: ({ tid }) => canRaise(mounts.raise, UpgradeTemplate.getSubTypeByTid(tid)),

  checkMountRedPoint() {
    const line = App.imm.getImmInfoByType(MasterType.MOUNT);
    // Before the opening chapter, or while the mounts have no line, there is no dot, whatever the
    // bag holds.
    if (standing.chapter() < StaticData.MOUNT_CH || !line) return false;
    return (
      line.skins.some(({ isAllRed }) => isAllRed) ||
      canRaise(mounts.pctPills, SHARED) ||
      RedPointUtils.checkAdvanceStatusByType(WAR_ORDER)
    );
  },

  /** A group of mounts rises when all of them stand above it. */
  mountRedHandler({ tid, p6, cost = '' }) {
    // A group already at its highest grade never asks for attention.
    if (App.goods.getgetUpgradeGradeMax(cost)) return false;
    const grade = App.player.mountGroupInfo[UpgradeTemplate.getSubTypeByTid(tid)] ?? 0;
    // A mount not yet won counts as grade 0, so it holds its group back.
    const members = parseNotation(p6, 'numbers').map((mount) => App.player.mountInfo[mount] ?? 0);
    // The first grade is free. From grade 3, say, the goods held must reach growthCurve('cost',
    // 3).
    const isPaid = !grade || heldCount(Number(cost)) >= growthCurve('cost', grade);
    return membersAbove(members, grade + 1).all && isPaid;
  },
};
