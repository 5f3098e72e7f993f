import { attributesAt, partsOf } from '#core/growth/attributes';
import { sum, times } from '#core/growth/gives';
import { boneFeeding, boneGroups, boneStages, groupBonus, membersOf } from './growth.ts';
import type { SoulBoneRecord } from './SoulBoneManager.ts';

type Numbers = Record<string, number>;

// What the bones of a player give. The fighting power stands in `p1`.

export const stageGives = (record: SoulBoneRecord, bone: number): Numbers =>
  sum(attributesAt(boneStages, bone, boneStages.grade(record, bone)));

export const gradeGives = (record: SoulBoneRecord, bone: number): Numbers =>
  sum(attributesAt(boneFeeding, bone, boneFeeding.grade(record, bone)));

/** What a group adds: something of its own, and a share of what its bones give. */
export function groupGives(record: SoulBoneRecord, group: number): Numbers {
  const grade = boneGroups.grade(record, group);
  const bones = sum(
    ...membersOf(group).flatMap((bone) => [stageGives(record, bone), gradeGives(record, bone)]),
  );
  return sum(attributesAt(boneGroups, group, grade), times(bones, groupBonus(group, grade) / 100));
}

export const allGives = (record: SoulBoneRecord): Numbers =>
  sum(
    ...partsOf(boneStages).flatMap((bone) => [stageGives(record, bone), gradeGives(record, bone)]),
    ...partsOf(boneGroups).map((group) => groupGives(record, group)),
  );
