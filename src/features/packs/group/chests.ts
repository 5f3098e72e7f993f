import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';

/** Some offers are only for those who have recharged enough. */
export const isOpenTo = ({ p1 }: FunnyVo): boolean => (Number(p1) || 0) <= App.playerVo.allRmb;

/** The chests that the combined pack leads to, in the order of its bags. */
export function chestsNow(): FunnyVo[] {
  const { combPackVo, optionalAllList } = App.funny;
  if (!combPackVo?.isExist) return [];
  return combPackVo.bagList.flatMap(({ conditionList: [key] }) => optionalAllList[key?.value ?? 0] ?? []);
}
