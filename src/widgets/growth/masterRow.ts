import { contributedTable } from '#core/contributions';
import type { Master } from '#core/growth/masterGrowth';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';

/** The masters of the forge, which is a feature, and the one that a key names. */
export function masterRow(key: string): { masters: Master | undefined; master: number } {
  const { forgeMasters } = contributedTable('growth');
  return {
    masters: forgeMasters as Master | undefined,
    master: UpgradeAttrSonType.ICON_TYPE_Obj[key] ?? 0,
  };
}
