import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { canRaise, costOf } from '#core/growth/raiseState';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { UpgradeTemp } from '#core/tables/templates';
import type { Subject } from '#widgets/figure/SubjectView';
import { boneStages } from './growth.ts';

const { getSubTypeByTid, smallToLargeBySort } = UpgradeTemplate;

export const stageOf = (bone: number): number => boneStages.grade(boneStages.state(), bone);

/** The bones that belong to a part of the body: 1 to 4, from the head down. */
export const bonesAt = (place: number): UpgradeTemp[] =>
  partsOf(boneStages)
    .flatMap((bone) => templateOf(boneStages, bone) ?? [])
    .filter(({ p3 }) => Number(p3) === place)
    .sort(smallToLargeBySort);

/** Some stay a secret until the player has them, or one of their goods. */
const isKnown = ({ tid, hide, cost }: UpgradeTemp) =>
  !hide || stageOf(getSubTypeByTid(tid)) > 0 || heldCount(Number(cost)) > 0;

/** Those that a list shows: first what can be activated, then what can be raised. */
export function listedBones(place: number): number[] {
  const rankOf = (bone: number) => {
    if (!canRaise(boneStages, bone)) return 2;
    return stageOf(bone) ? 1 : 0;
  };
  return bonesAt(place)
    .filter(isKnown)
    .map(({ tid }) => getSubTypeByTid(tid))
    .sort((a, b) => rankOf(a) - rankOf(b));
}

/** The goods that a bone is made of. */
export const tokenOf = (bone: number): number => costOf(boneStages, bone, 0)[0]?.tid ?? 0;

/** Bones float as spirits do. */
export const floating = ({ p6 }: UpgradeTemp): Subject['figure'] => ({
  [AvatarConsts.PART_SOUL]: String(p6 ?? ''),
});
