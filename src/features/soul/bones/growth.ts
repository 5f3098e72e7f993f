import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { membersAbove, type Reached } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { SoulBoneRecord } from './SoulBoneManager.ts';

const { SoulBoneMsgProxy: Ask } = Outgoing;

/** What a request asks for: one step, or all that lead to the next grade. */
export const BoneOp = { STEP: 1, GRADE: 2 } as const;
export type BoneOp = (typeof BoneOp)[keyof typeof BoneOp];

/** What a piece of marrow brings. */
const EXPERIENCE = 10;
/** More than any grade takes. */
const MOST = 10_000;

const state = (): SoulBoneRecord => App.soulBone;
const goodsOf = (growth: Growth<SoulBoneRecord>, part: number, count = 1) => ({
  tid: Number(templateOf(growth, part)?.cost) || 0,
  count,
});
const topOf = (growth: Growth<SoulBoneRecord>, part: number) => templateOf(growth, part)?.maxgrade ?? 0;

/** The stages of a bone. The first one activates it; all of them cost more of its kind. */
export const boneStages: Growth<SoulBoneRecord> = {
  master: MasterType.SOUL_BONE,
  state,
  grade: ({ soulBoneInfo }, bone) => soulBoneInfo.stepGradeDic[bone] ?? 0,
  top: (bone) => topOf(boneStages, bone),
  cost: (bone, stage) => goodsOf(boneStages, bone, growthCurve('cost', stage)),
  send: [Ask.sendSoulBoneStep, BoneOp.STEP, thePart],
  event: GEvent.SOUL_BONE_STEP_INFO,
};

/** All experience that leads up to a grade: bones ask for as much as companions do. */
const experience = (grade: number) => growthCurve('companionExperience', grade);

/** The experience from a grade to the next one. */
export const getSoulBoneGradeExp = (grade: number): number => experience(grade + 1) - experience(grade);

/** Feeds a bone, piece by piece. */
export const boneFeeding: Growth<SoulBoneRecord> = {
  master: MasterType.SOUL_BONE_GRADE,
  state,
  grade: ({ soulBoneInfo }, bone) => soulBoneInfo.gradeDic[bone] ?? 0,
  top: (bone) => topOf(boneFeeding, bone),
  cost: (bone) => goodsOf(boneFeeding, bone),
  points: {
    have: ({ soulBoneInfo: { gradeDic, gradeExpDic } }, bone) =>
      experience(gradeDic[bone] ?? 0) + (gradeExpDic[bone] ?? 0),
    total: (_bone, grade) => experience(grade),
    gain: () => EXPERIENCE,
  },
  gates: (who, bone) => [
    gate(() => boneStages.grade(who.stateOf(boneFeeding), bone) > 0, 'bones_activate_first'),
  ],
  evenly: true,
  send: [Ask.sendSoulBoneGrade, BoneOp.STEP, thePart],
  event: [GEvent.SOUL_BONE_GRADE_INFO, GEvent.SOUL_BONE_STEP_INFO],
};

/** Feeds it with all that the next grade takes, or with all that there is. */
export const boneGrades: Growth<SoulBoneRecord> = {
  ...boneFeeding,
  atOnce: MOST,
  fills: true,
  limit: (who, bone) => boneFeeding.grade(who.stateOf(boneGrades), bone) + 1,
  send: [Ask.sendSoulBoneGrade, BoneOp.GRADE, thePart],
};

/** The bones of a group. */
export const membersOf = (group: number): number[] =>
  parseNotation(templateOf(boneGroups, group)?.p5, 'numbers');

/** How many bones of a group stand above a grade of it. */
export function groupMembers(record: SoulBoneRecord, group: number, grade: number): Reached {
  const stages = membersOf(group).map((bone) => boneStages.grade(record, bone));
  return membersAbove(stages, grade + 1);
}

/** Groups rise for nothing, once all their bones stand above them. */
export const boneGroups: Growth<SoulBoneRecord> = {
  master: MasterType.SOUL_BONE_GROUP,
  state,
  grade: ({ soulBoneInfo }, group) => soulBoneInfo.groupGradeDic[group] ?? 0,
  top: (group) => topOf(boneGroups, group),
  cost: () => undefined,
  gates: (who, group, grade) => [
    gate(() => groupMembers(who.stateOf(boneGroups), group, grade).all, 'bones_behind', grade + 1),
  ],
  send: [Ask.sendSoulBoneGroup, BoneOp.STEP, thePart],
  event: [GEvent.SOUL_BONE_GROUP_INFO, GEvent.SOUL_BONE_STEP_INFO],
};

/** How much more the bones of a group give at a grade of it, in percent. */
export function groupBonus(group: number, grade: number): number {
  const { p2, p3 } = templateOf(boneGroups, group) ?? {};
  return grade > 0 ? ((Number(p2) || 0) + (Number(p3) || 0) * (grade - 1)) / 10 : 0;
}
