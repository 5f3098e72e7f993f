import { App } from '#core/App';
import { ConfigConst } from '#core/tables/ConfigConst';

/** The highest grade that a player is told of: it rises with the own one. */
export function topGrade(own = App.vip.vipInfo.vipGrade): number {
  const steps = App.config.getDataByName(ConfigConst.VIP_SHOW) ?? [];
  return steps.filter(([from]) => from <= own).at(-1)?.[1] ?? 0;
}
