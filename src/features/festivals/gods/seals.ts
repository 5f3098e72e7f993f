import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { neighbour } from '#core/neighbours';

const goods = neighbour('goods', { getUpgradeGrade: (_id: number): number => 0 });

/** The goods of a group, written as "[1,2]" or "1,2". */
export const membersOf = (group: number | string | undefined): number[] =>
  String(group ?? '')
    .replace('[', '')
    .replace(']', '')
    .split(',')
    .filter(Boolean)
    .map(Number);

export const groupOf = ({ bagList: [bag] }: FunnyVo): number[] => membersOf(bag?.conditionList[0]?.p8);
export const gradeOf = (tid: number): number => Math.max(0, goods.getUpgradeGrade(tid) || 0);

/** All members of a group are awake, and its reward waits. */
export function isCollected(record?: FunnyVo): boolean {
  if (!record?.isExist || !record.bagList[0] || record.bagList[0].status === BagStatus.DONE) return false;
  const group = groupOf(record);
  return group.length > 0 && group.every((tid) => gradeOf(tid) > 0);
}
