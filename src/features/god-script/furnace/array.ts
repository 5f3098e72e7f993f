import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';

interface ArrayState {
  list: readonly ({ uid: number } | null | undefined)[];
  poly_count: number;
}

/** How often the array can still be joined today. */
export const joinsLeft = ({ poly_count }: Pick<ArrayState, 'poly_count'>): number =>
  Number(TemplateManager.getConfigValue('god_seat_poly_condition_count')) - poly_count || 0;

/** Who stands in the array, by their places. */
export const membersOf = ({ list }: Pick<ArrayState, 'list'>): number[] =>
  Array.from({ length: StaticData.POLY_SPIRIT_NUM }, (_, place) => list[place]?.uid ?? 0).filter(Boolean);

/** Whether the array can be joined, or what speaks against it. */
export function joinable(state: ArrayState): 'ready' | 'over' | 'vacant' {
  if (joinsLeft(state) === 0) return 'over';
  return membersOf(state).length < StaticData.POLY_SPIRIT_NUM ? 'vacant' : 'ready';
}

export const arrayTemplate = (): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.GOD_SEAT_GATHERING_ARRAY, 1, 1);
