/*
 * Answers whether a red dot is due for bones, groups and forges. Rules for a single template ask
 * the growths, those for a list ask the single rules through `RedPointUtils`, and those without
 * arguments cover everything but first require the frame to be open. The narrower rules do not
 * check that gate themselves.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { canForge, FORGES } from './forges.ts';
import { boneFeeding, boneGroups, boneStages, getSoulBoneGradeExp } from './growth.ts';

const { getSubTypeByTid } = UpgradeTemplate;
/**
 * Has to agree with the gain per piece in `growth.ts`, or the dot and the feeding would count
 * differently.
 */
const EXPERIENCE = 10;

/** The frame has a gate of its own, beyond that of the souls' page that leads there. */
const isOpen = () => SwitchHelps.openSoulBoneFrame.isOpen();
/**
 * A bone without a template is dropped here, so the rules below get real rows.
 */
const all = () => partsOf(boneStages).flatMap((bone) => templateOf(boneStages, bone) ?? []);

export const boneRules: Partial<RedPointRules> = {
  checkSingleSoulBoneStagePoint: ({ tid }) => canRaise(boneStages, getSubTypeByTid(tid)),
  /** Marrow for a whole grade is there. */
  checkSingleSoulBoneGradePoint({ tid }) {
    const bone = getSubTypeByTid(tid);
    const grade = boneFeeding.grade(App.soulBone, bone);
    const held = heldCount(Number(templateOf(boneFeeding, bone)?.cost));
    // Strictly more than the grade takes: if it asks for 100 experience, 10 pieces are not enough
    // and 11 are. Experience already fed into the grade is not subtracted.
    return canRaise(boneFeeding, bone) && held > getSoulBoneGradeExp(grade) / EXPERIENCE;
  },
  checkSoulBoneStagePointByQua: (bones) => bones.some(RedPointUtils.checkSingleSoulBoneStagePoint),
  checkSoulBoneGradePointByQua: (bones) => bones.some(RedPointUtils.checkSingleSoulBoneGradePoint),
  checkSoulBoneStagePoint: () => isOpen() && RedPointUtils.checkSoulBoneStagePointByQua(all()),
  checkSoulBoneGradePoint: () => isOpen() && RedPointUtils.checkSoulBoneGradePointByQua(all()),
  checkSoulBoneSingleGroup: ({ tid }) => canRaise(boneGroups, getSubTypeByTid(tid)),
  checkSoulBoneGroupPoint: () => isOpen() && partsOf(boneGroups).some((group) => canRaise(boneGroups, group)),
  // One forge that can be paid for is enough.
  checkSoulBoneStorePoint: () => isOpen() && FORGES.some(canForge),
};
