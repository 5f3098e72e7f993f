/*
 * Decides when the mounts and their rankings show a red dot. The rules are gathered in one partial
 * set and call each other through RedPointUtils, so a check for a whole line is built from the
 * checks for a single template. Nothing is stored here: each answer is computed from the state of
 * the moment.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { GreatLook } from '#core/growth/Look';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { nineImmortals, tenMounts } from '../core/greatLooks.ts';
import { mountMedicines } from '../core/medicines.ts';
import { tenMountSkill } from '../core/talents.ts';
import { betterPiece, harnessOf, PIECES } from './harness.ts';
import { canWorship } from './worship.ts';

const SKILL = 1;

const subTypeOf = ({ tid }: { tid: number }) => UpgradeTemplate.getSubTypeByTid(tid);
/**
 * Parts without a template drop out here, so callers can test the templates without checking for
 * gaps.
 */
const templatesOf = ({ raise }: GreatLook) => partsOf(raise).flatMap((part) => templateOf(raise, part) ?? []);

/** A mount can be activated, raised or fed, or the skill of all rises. */
export const canRise = (): boolean =>
  RedPointUtils.checkTenmountSkillRp() ||
  templatesOf(tenMounts).some(
    (template) =>
      RedPointUtils.checkTenMountActive(template) ||
      RedPointUtils.checkTenMountDan(template, 1) ||
      RedPointUtils.checkTenMountDan(template, 2),
  );
export const anyHarness = (): boolean =>
  templatesOf(tenMounts).some((template) => RedPointUtils.checkTenmountEquip(template));

export const mountRules: Partial<RedPointRules> = {
  checkOneRankRedPoint(template) {
    if (!template || !RedPointUtils.checkNineCond()) return false;
    const [master, part] = [UpgradeTemplate.getMasterTypeByTid(template.tid), subTypeOf(template)];
    // While no owners are known for this look the list is empty, and the dot stays off.
    const owners = App.skinManager.rankDic(master)[part] ?? [];
    return owners.some((owner) => canWorship(master, part, owner));
  },
  checkNineRankRedPoint: (master) =>
    templatesOf(master === MasterType.MOUNT ? tenMounts : nineImmortals).some((template) =>
      RedPointUtils.checkOneRankRedPoint(template),
    ),

  checkTenMountActive: (template) =>
    !!template && App.skinManager.checkTenMounOpen() && canRaise(tenMounts.raise, subTypeOf(template)),
  // Kinds count from 1 and the medicines from 0, so kind 2 reads mountMedicines[1].
  checkTenMountDan: (template, kind) => canRaise(mountMedicines[kind - 1], subTypeOf(template)),
  checkTenmountSkillRp: () => canRaise(tenMountSkill, SKILL),
  /** Some pieces in the bag would make the mount stronger. */
  checkTenmountEquip(template) {
    const mount = template && subTypeOf(template);
    // A mount of grade 0 gets no dot, as the server refuses to put pieces on it.
    if (!mount || template.hide || !tenMounts.raise.grade(tenMounts.state(), mount)) return false;
    const worn = harnessOf(mount);
    // Worn pieces are looked up by place, counted from 1, so PIECES[0] is compared with worn[1].
    return PIECES.some((kind, index) => RedPointUtils.hadBatterTenMountEquip(kind, worn[index + 1]));
  },
  hadBatterTenMountEquip: (kind, worn) => !!betterPiece(kind, worn as Parameters<typeof betterPiece>[1]),
};
